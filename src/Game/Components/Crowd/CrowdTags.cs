using ZeltFramework.Core;

namespace Components;

/// <summary>The unit is above whatever carries it.</summary>
public sealed class FallingInProgressTagComponent : BaseComponent;

/// <summary>The crowd moves the unit from side to side, no longer its own velocity.</summary>
public sealed class MovingHorizontalByCrowdTagComponent : BaseComponent;

/// <summary>The unit slides out from under another one, so that both find room on the road.</summary>
public sealed class FirstRowShiftTagComponent : BaseComponent;
