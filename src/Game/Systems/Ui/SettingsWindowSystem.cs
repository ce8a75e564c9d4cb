using Components;

namespace Systems;

public sealed class SettingsWindowSystem : BaseOptionsWindowSystem<SettingsWindowMonoComponent>;
