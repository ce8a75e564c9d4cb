using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Zelt", "Returns an entity's scene object, or its position or rotation")]
public static class ComponentsHelper
{
    public static SceneObject GetTransform(this Entity entity) => entity.GetComponent<EngineTransformComponent>().Transform;

    public static Vector3 GetPosition(this Entity entity) => entity.GetTransform().Position;

    public static Quaternion GetRotation(this Entity entity) => entity.GetTransform().Rotation;
}
