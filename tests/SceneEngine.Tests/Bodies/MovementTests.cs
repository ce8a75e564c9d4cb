using System.Numerics;

namespace SceneEngine.Tests.Bodies;

public sealed class MovementTests : IDisposable
{
    private readonly Yard yard = new();

    public void Dispose() => yard.Dispose();

    [Fact]
    public void A_body_moves_on_by_its_velocity_but_never_along_a_frozen_axis()
    {
        var (body, _, _) = yard.Add("cart", 0, 0, Yard.Box());
        body.Velocity = new Vector2(2, 3);
        body.FreezeY = true;
        yard.Run(60);
        Assert.Equal((2, 0), (MathF.Round(body.Host.Position.X, 3), body.Host.Position.Y));

        yard.Engine.Clock.Scale = 0;
        yard.Run(60);
        Assert.Equal(2, body.Host.Position.X, 3);
    }

    [Fact]
    public void Forces_and_weight_change_the_velocity_of_all_but_kinematic_bodies()
    {
        var (heavy, _, _) = yard.Add("heavy", 0, 0, Yard.Box());
        var (kinematic, _, _) = yard.Add("kinematic", 0, 0, Yard.Box());
        heavy.Mass = 2;
        kinematic.IsKinematic = true;
        foreach (var body in (Body[])[heavy, kinematic])
        {
            body.Gravity = 0.5f;
            body.AddForce(new Vector2(12, 0));
            body.AddImpulse(new Vector2(1, 0));
        }
        yard.Run(60);
        Assert.Equal(0.6f, heavy.Velocity.X, 3);
        Assert.Equal(-4.905f, heavy.Velocity.Y, 3);
        Assert.Equal(Vector2.Zero, kinematic.Velocity);
    }

    [Fact]
    public void Walkers_stop_at_a_heavy_tower_which_pushes_them_along()
    {
        var (tower, _, _) = yard.Add("tower", 0, 0, Yard.SolidBox(2, 20), Yard.Wall);
        tower.Mass = 1000;
        var walkers = new List<Body>();
        for (var i = 0; i < 20; i++)
        {
            var (walker, _, _) = yard.Add("w", 3, 1, Yard.SolidBox(0.9f, 1), Yard.Walker);
            walker.Velocity = new Vector2(-1.5f, 0);
            walkers.Add(walker);
        }
        yard.Run(200);
        Assert.All(walkers, walker => Assert.Equal(1.45f, walker.Host.Position.X, 0.03f));
        Assert.Equal(0, tower.Host.Position.X);

        tower.Velocity = new Vector2(0.5f, 0);
        yard.Run(120);
        Assert.All(walkers, walker => Assert.Equal(2.45f, walker.Host.Position.X, 0.03f));
        Assert.All(walkers, walker => Assert.Equal(-1.5f, walker.Velocity.X)); // each goes on as soon as the way is free

        tower.Velocity = default;
        tower.Host.Position = new Vector3(2, 0, 0);
        yard.Run();
        Assert.All(walkers, walker => Assert.Equal(3.45f, walker.Host.Position.X, 0.03f));

        foreach (var fallen in walkers)
            fallen.IsKinematic = true;
        tower.Velocity = new Vector2(0.5f, 0);
        yard.Run(120);
        Assert.Equal(3, tower.Host.Position.X, 0.001f);
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(0.9f, 0)]
    public void A_grenade_meets_the_ground_once_and_comes_to_rest_by_friction(float friction, float speed)
    {
        var ground = yard.Engine.Scene.Create("ground");
        ground.Layer = Yard.Wall;
        ground.Add(Yard.SolidBox(200, 2));
        var (grenade, _, _) = yard.Add("grenade", 0, 3, new CircleCollider2D { Radius = 0.3f }, Yard.Walker);
        (grenade.Gravity, grenade.Bounce, grenade.Friction) = (1, 0.1f, friction);
        grenade.Velocity = new Vector2(3, 0);
        Assert.Equal("grenade+ground", yard.Run(200));
        Assert.Equal(1.3f, grenade.Host.Position.Y, 0.02f);
        Assert.Equal(speed, grenade.Velocity.X, 0.001f);
    }
}
