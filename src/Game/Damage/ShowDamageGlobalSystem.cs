using System.Numerics;
using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Damage", "Global", "Shows the damage numbers. Each adds up what is lost near it; one for each hit would be a swarm.")]
public sealed class ShowDamageGlobalSystem : BaseSystem, ILateStart, ILateUpdatable, IReactGlobalCommand<ShowDamageCommand>
{
    [Required] public DamagePrefabProviderComponent DamagePrefabProviderComponent = null!;
    [Required] public DamageVisualizationHolderComponent DamageVisualizationHolderComponent = null!;

    private readonly List<DamageUIMonoComponent> damageUIMonocomponents = new(64);

    private SceneObject? damageCanvasTransform;

    public override void InitSystem()
    {
    }

    public void LateStart()
    {
        damageCanvasTransform = AdditionalCanvasTagComponent.Find(AdditionalCanvasIdentifierMap.DamageCanvas)?.GetTransform();
        if (damageCanvasTransform is not null)
            DamagePrefabProviderComponent.WarmUP(damageCanvasTransform);
    }

    public void CommandGlobalReact(ShowDamageCommand command)
    {
        if (damageCanvasTransform is null)
            return;

        var value = command.IsLoss ? -command.Value : command.Value;
        var place = GameEngine.Current.Camera.WorldToScreen(command.Position.AsVector2());
        foreach (var shown in damageUIMonocomponents)
            if (shown.TryAdd(value, place))
                return;

        var number = DamagePrefabProviderComponent.GetDamageUiFromPool(damageCanvasTransform);
        number.Host.Position = new(place, 0);
        DamageVisualizationHolderComponent.TryGetDamageTypeColor(command.DamageType, out var colour);
        number.EnableAnimation(value, colour);
        damageUIMonocomponents.Add(number);
    }

    public void UpdateLateLocal()
    {
        for (var i = damageUIMonocomponents.Count - 1; i >= 0; i--)
        {
            var number = damageUIMonocomponents[i];
            number.UpdateAnimation();
            if (number.Progress < 1)
                continue;

            number.ReturnToPool();
            damageUIMonocomponents.RemoveAt(i);
        }
    }
}
