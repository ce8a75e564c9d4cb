using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("UI", "The window in which the player chooses what to hear")]
public sealed class SettingsWindowSystem : BaseOptionsWindowSystem<SettingsWindowMonoComponent>;
