using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Provider", "Character", "Gives systems the physics body that moves the entity")]
public sealed class Rigidbody2DProviderComponent : BaseProviderComponent<Body>;
