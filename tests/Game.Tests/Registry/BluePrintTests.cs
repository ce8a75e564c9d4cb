using System.Numerics;
using Game.Tests.Core;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Game.Tests.Registry;

public sealed class BluePrintTests
{
    private readonly TimetableComponentBluePrint bluePrint = new();

    private TimetableComponent Held => (TimetableComponent)bluePrint.GetZeltComponent;

    [Fact]
    public void Stored_values_are_copied_and_everything_else_is_left_alone()
    {
        Held.Length = 7;
        Held.Delay = 1.5f;
        Held.Place = new Vector2(1, 2);
        Held.First = new Wagon { Load = "coal", Towed = [new Wagon { Load = "salt" }] };
        Held.Tickets = [new Ticket { Price = 3, Zones = [1, 2] }];
        Held.Stops = 9;

        var passengers = new Dictionary<int, string> { [1] = "Ann" };
        var live = new TimetableComponent { Passengers = passengers, Stops = 4 };
        bluePrint.LoadFromData(live);

        Assert.Equal((7, 1.5f, new Vector2(1, 2), 4), (live.Length, live.Delay, live.Place, live.Stops));
        Assert.Same(passengers, live.Passengers);
        Assert.Equal("salt", live.First!.Towed.Single().Load);

        live.First.Towed.Clear();
        live.Tickets[0].Zones[0] = 5;
        Assert.Single(Held.First.Towed);
        Assert.Equal([1, 2], Held.Tickets[0].Zones);
    }

    [Fact]
    public void The_values_of_the_first_use_count_until_they_are_reset()
    {
        var live = new TimetableComponent();
        Held.Delay = 1;
        bluePrint.LoadFromData(live);
        Held.Delay = 2;
        bluePrint.LoadFromData(live);
        Assert.Equal(1, live.Delay);

        bluePrint.ResetDataReady();
        bluePrint.LoadFromData(live);
        Assert.Equal(2, live.Delay);
    }

    [Fact]
    public void Blueprints_of_one_component_type_are_equal()
    {
        Held.Delay = 1;
        Assert.Equal<ComponentBluePrint>(bluePrint, new TimetableComponentBluePrint());
        Assert.NotEqual<ComponentBluePrint>(bluePrint, new EngineComponentBluePrint());
    }
}
