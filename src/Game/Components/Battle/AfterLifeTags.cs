using ZeltFramework.Core;

namespace Components;

/// <summary>The actor goes on for a while after the entity's death.</summary>
public sealed class AfterLifeTagComponent : BaseComponent, IAfterLife;

/// <summary>The actor has nothing left to do after the entity's death.</summary>
public sealed class AfterLifeCompleteTagComponent : BaseComponent, IAfterLife;
