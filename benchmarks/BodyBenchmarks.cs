using System.Numerics;
using BenchmarkDotNet.Attributes;
using Desktop;
using SceneEngine;

namespace Benchmarks;

/// <summary>A frame of a battle at its thickest: 150 enemies heaped up before the tower, 60 shots flying into them.</summary>
public class HeapOfBodies
{
    private const int Enemies = 150, Shots = 60, InRow = 25;
    private const float Width = 0.9f, Height = 1.1f;

    private GameEngine engine = null!;
    private readonly SceneObject[] heap = new SceneObject[Enemies];
    private readonly SceneObject[] shots = new SceneObject[Shots];
    private readonly Vector3[] places = new Vector3[Enemies];
    private int frame;

    [GlobalSetup]
    public void Setup()
    {
        engine = new GameEngine(1, null, Content.Load());
        var tower = Add("Tower", new Vector3(-1.2f, -6.5f, 0), "TowerFront", new Vector2(2.4f, 16), isTrigger: true);
        tower.Get<Body>()!.Mass = 1000;
        AddSolid(tower, "TowerWall", new Vector2(2.4f, 16));
        for (var i = 0; i < Enemies; i++)
        {
            places[i] = new Vector3(i % InRow * Width + Width / 2, -6.5f + i / InRow * Height, 0);
            heap[i] = Add("Enemy", places[i], "Line2", new Vector2(Width, Height), isTrigger: true);
            AddSolid(heap[i], "Walker", new Vector2(Width, Height));
        }
        for (var i = 0; i < Shots; i++)
        {
            shots[i] = Add("Shot", new Vector3(i * 0.3f, -6 + i % 10 * 0.6f, 0), "PlayerShot", new Vector2(0.24f), isTrigger: true);
            shots[i].Get<Body>()!.Velocity = new Vector2(14, -1);
        }
        engine.Step();
    }

    [GlobalCleanup]
    public void Cleanup() => engine.Dispose();

    /// <summary>Moves the crowd and reads all positions, which every frame does anyway.</summary>
    [Benchmark(Baseline = true)]
    public float PlacesAlone()
    {
        Move();
        float sum = 0;
        foreach (var enemy in heap)
            sum += enemy.ToWorld.M41;
        foreach (var shot in shots)
            sum += shot.ToWorld.M41;
        return sum;
    }

    [Benchmark]
    public void Step()
    {
        Move();
        engine.Step();
    }

    private void Move()
    {
        var sway = 0.02f * MathF.Sin(frame++ * 0.1f);
        for (var i = 0; i < Enemies; i++)
            heap[i].Position = places[i] + new Vector3(sway, 0, 0);
        foreach (var shot in shots)
            if (shot.Position.X > InRow * Width)
                shot.Position = new Vector3(0, -6 + frame % 10 * 0.6f, 0);
    }

    private SceneObject Add(string name, Vector3 place, string layer, Vector2 size, bool isTrigger)
    {
        var made = engine.Scene.Create(name);
        made.Position = place;
        made.Layer = Array.IndexOf(engine.Assets.Settings.PhysicsLayers, layer);
        made.Add<Body>();
        made.Add(new BoxCollider2D { Size = size, Offset = new Vector2(0, size.Y / 2), IsTrigger = isTrigger });
        made.Add<Listener>();
        return made;
    }

    private void AddSolid(SceneObject parent, string layer, Vector2 size)
    {
        var solid = engine.Scene.Create("Solid", parent);
        solid.Layer = Array.IndexOf(engine.Assets.Settings.PhysicsLayers, layer);
        solid.Add(new BoxCollider2D { Size = size, Offset = new Vector2(0, size.Y / 2) });
    }

    private sealed class Listener : Script, IContactListener<Collision2D>
    {
        public int Contacts { get; private set; }

        public void ContactBegan(Collision2D contact) => Contacts++;
        public void ContactEnded(Collision2D contact) => Contacts--;
    }
}
