using System.Diagnostics.CodeAnalysis;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Weapon", "What a weapon looks like at each of its levels")]
public sealed class WeaponViewReferenceGameObjectComponent : BaseComponent
{
    [Stored] private LevelToWeaponView[] levelToWeaponViews = [];

    public bool TryGetView(int level, [NotNullWhen(true)] out ObjectTemplate? view)
    {
        view = Array.Find(levelToWeaponViews, pair => pair.Level == level)?.ViewReference;
        return view is not null;
    }
}

public sealed class LevelToWeaponView
{
    public int Level;
    public ObjectTemplate ViewReference = null!;
}
