using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "GameLogic", "The actor goes on for a while after the entity's death")]
public sealed class AfterLifeTagComponent : BaseComponent, IAfterLife;

[Documentation("Tag", "GameLogic", "The actor has nothing left to do after the entity's death")]
public sealed class AfterLifeCompleteTagComponent : BaseComponent, IAfterLife;
