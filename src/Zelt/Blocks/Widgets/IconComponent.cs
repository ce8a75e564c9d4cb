using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Visual", "The picture that stands for the entity on buttons and maps")]
public sealed class IconComponent : BaseComponent
{
    public Sprite Icon = null!;
}
