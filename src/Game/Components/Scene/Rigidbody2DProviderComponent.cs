using SceneEngine;

namespace Components;

public sealed class Rigidbody2DProviderComponent : BaseProviderComponent<Body>;
