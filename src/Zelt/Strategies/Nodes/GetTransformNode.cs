using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

[Documentation("Strategy", "Zelt", "UniversalNodes", "The scene object of an entity")]
public sealed class GetTransformNode : GenericNode<SceneObject>
{
    public GenericNode<Entity>? AdditionalEntity;

    public override SceneObject Value(Entity entity) => AdditionalEntity.Get(entity).GetTransform();

    public Vector3 Position(Entity entity) => Value(entity).Position;
}
