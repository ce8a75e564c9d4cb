using ZeltFramework.Core;

namespace Systems;

[Documentation("Timers", "Resumes what awaits on the main thread, in the default update of its world")]
public sealed class AwaitersUpdateSystem : BaseSystem, IUpdatable, IOnThreadStartInit
{
    private AwaiterProcessor? awaiterProcessor;

    public override void InitSystem()
    {
    }

    public void OnThreadStartInit() => awaiterProcessor = AwaitersService.RegisterThreadHandler();

    public void UpdateLocal() => awaiterProcessor?.Update();
}
