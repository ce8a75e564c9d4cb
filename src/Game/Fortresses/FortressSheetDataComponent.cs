using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Fortress", "Enemy", "The health of the fortresses by location, where it differs from that of their templates")]
public sealed class FortressSheetDataComponent : BaseComponent, IWorldSingleComponent
{
    [Stored] private List<FortressesData> defaultData = [];

    /// <summary>Starts as the default, which the balance tables may replace.</summary>
    [NonSerialized] public List<FortressesData> Data = [];

    public override void Init() => Data = [.. defaultData];

    public bool TryGetFortressData(int location, int fortressOrder, out FortressesData data)
    {
        foreach (var entry in Data)
        {
            if (entry.Location != location || entry.Order != fortressOrder)
                continue;

            data = entry;
            return true;
        }

        data = default;
        return false;
    }
}

public struct FortressesData
{
    public int Location;

    /// <summary>The fortress's place among those of its location, counted from 0.</summary>
    public int Order;

    public int Hp;
}
