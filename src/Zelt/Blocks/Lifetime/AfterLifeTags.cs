using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "GameLogic", "The actor is still needed for a while after its entity was destroyed; no code reads it")]
public sealed class AfterLifeTagComponent : BaseComponent, IAfterLife;

[Documentation("Tag", "GameLogic", "The actor is no longer needed after its entity was destroyed; no code reads it")]
public sealed class AfterLifeCompleteTagComponent : BaseComponent, IAfterLife;
