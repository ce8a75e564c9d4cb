using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Provider", "FX", "The places of the entity's view at which effects appear")]
public sealed class FxPointsProviderComponent : BaseComponent, IHaveActor, IInitAfterView
{
    private IFxPoint[] fxPoints = [];

    public Actor? Actor { get; set; }

    public override void Init() => Actor!.TryGetComponents(out fxPoints);

    public void InitAfterView() => Init();

    public void Reset() => fxPoints = [];

    public bool TryGetPointByFxId(int fxId, out Vector3 point)
    {
        foreach (var candidate in fxPoints)
        {
            if (candidate.FxId != fxId)
                continue;

            point = candidate.Position;
            return true;
        }

        point = default;
        return false;
    }
}

public interface IFxPoint
{
    int FxId { get; }
    Vector3 Position { get; }
}

/// <summary>Marks where one kind of effect appears.</summary>
public sealed class FxPointMonoComponent : Script, IFxPoint
{
    [Stored] private FXIdentifier fxIdentifier = null!;

    public int FxId => fxIdentifier.Id;

    public Vector3 Position => Host.Position;
}
