using Components;
using Helpers;
using ZeltFramework.Core;

namespace Systems;

[Documentation("OnAnimatorMoveUpdate", "Animation",
    "Updates the entity's IUpdateOnAnimatorMove systems in every frame in which the view's animator runs")]
[Feature("OnAnimatorMoveUpdate")]
public sealed class InjectAnimatorMoveUpdateSystem : BaseViewSystem
{
    public override void InitSystem()
    {
    }

    public override void Dispose()
    {
        base.Dispose();
        Forget();
    }

    protected override void InitAfterViewLocal()
    {
        if (!Owner.TryGetComponent(out ViewReadyTagComponent? view))
            return;

        var updatables = new List<IUpdateOnAnimatorMove>();
        foreach (var system in Owner.Systems)
        {
            if (system is IUpdateOnAnimatorMove updatable)
                updatables.Add(updatable);
        }

        if (updatables.Count == 0)
            return;

        var provider = view.View.GetOrAddMonoComponent<OnAnimatorMoveUpdateProviderMonoComponent>();
        provider.OnAnimatorMoveUpdatables = [.. updatables];
        Owner.GetOrAddComponent<InjectMoveAnimatorUpdateContextComponent>().OnAnimatorMoveUpdateProviderMonoComponent = provider;
    }

    protected override void ResetLocal() => Forget();

    private void Forget()
    {
        if (Owner.TryGetComponent(out InjectMoveAnimatorUpdateContextComponent? context))
            context.OnAnimatorMoveUpdateProviderMonoComponent?.OnAnimatorMoveUpdatables = [];
    }
}
