using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Tower", "Gives systems the point on which the tower's lowest block stands")]
public sealed class BlockBottomPointMonoComponentProviderComponent : BaseProviderComponent<BlockBottomPointMonoComponent>;

/// <summary>On the tower: the point on which its lowest block stands.</summary>
public sealed class BlockBottomPointMonoComponent : Script;
