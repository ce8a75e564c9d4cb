using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("UI", "The settings window of the lobby")]
public sealed class SettingsWindowSystem : BaseOptionsWindowSystem<SettingsWindowMonoComponent>;
