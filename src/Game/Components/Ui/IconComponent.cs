using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>The picture that stands for the entity on buttons and maps.</summary>
public sealed class IconComponent : BaseComponent
{
    public Sprite Icon = null!;
}
