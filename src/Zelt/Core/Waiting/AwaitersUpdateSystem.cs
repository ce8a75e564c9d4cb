using ZeltFramework.Core;

namespace Systems;

[Documentation("Timers", "Checks the main thread's awaiters in every update, and continues the code that awaits completed ones")]
public sealed class AwaitersUpdateSystem : BaseSystem, IUpdatable, IOnThreadStartInit
{
    private AwaiterProcessor? awaiterProcessor;

    public override void InitSystem()
    {
    }

    public void OnThreadStartInit() => awaiterProcessor = AwaitersService.RegisterThreadHandler();

    public void UpdateLocal() => awaiterProcessor?.Update();
}
