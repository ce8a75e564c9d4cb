using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Visual", "Fortress", "The picture that stands for a fallen fortress on the battle's progress bar")]
public sealed class RuinIconComponent : BaseComponent
{
    public Sprite Icon = null!;
}
