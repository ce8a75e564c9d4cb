using System.Numerics;
using BenchmarkDotNet.Attributes;
using Desktop;
using SceneEngine;

namespace Benchmarks;

/// <summary>
/// A frame of 500 satyrs that walk and strike, with seven parts and an event in each strike, up to the point where they are drawn.
/// </summary>
public class Skeletons
{
    private const int Count = 500, Parts = 7;

    private readonly Matrix3x2[] places = new Matrix3x2[Count * Parts];
    private readonly Onlooker onlooker = new();
    private GameEngine engine = null!;

    [GlobalSetup]
    public void Setup()
    {
        engine = new GameEngine(1, null, Content.Load());
        var skeleton = engine.Assets.Get<Skeleton>("Satyr");
        for (var i = 0; i < Count; i++)
        {
            var satyr = engine.Scene.Create("Satyr").Add(new SkeletonRenderer { Skeleton = skeleton, SortingOrder = i });
            satyr.Passed += onlooker.Hear;
            satyr.Play(0, skeleton.FindAnimation("Walk")!, loop: true);
            satyr.Play(1, skeleton.FindAnimation("Attack")!, loop: true);
            satyr.Speed = engine.Chance.Between(0.8f, 1.2f);
        }
        engine.Step();
    }

    /// <summary>What the parts' matrices alone would cost: a rotation about a joint and two products for each.</summary>
    [Benchmark(Baseline = true)]
    public void TurnsAlone()
    {
        var place = Matrix3x2.CreateScale(2);
        for (var i = 0; i < places.Length; i++)
            places[i] = Matrix3x2.CreateRotation(i, new Vector2(i, 1)) * place * place;
    }

    [Benchmark]
    public void MoveAndPose()
    {
        engine.Step();
        engine.Painting.Paint(onlooker, engine.Camera);
    }
}
