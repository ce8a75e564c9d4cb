using SceneEngine;

namespace DevTools;

/// <summary>From a press on its start button on, drops a walker every few seconds, each on a random one of the layers.</summary>
public sealed class Spawner : Script
{
    public ObjectTemplate view = null!;
    [Carrying(typeof(TestMove))] public ObjectTemplate walkerTemplate = null!;
    public float spawnTime = 3;
    [PhysicsLayer] public int[] layers = [];
    public Button startButton = null!;
    public Button stopButton = null!;
    public Button ResetButton = null!;
    public Label countText = null!;

    private readonly List<SceneObject> spawnedObjects = [];
    private float currentTime;
    private bool isSpawning;

    protected override void Awake()
    {
        startButton.Clicked += StartReact;
        stopButton.Clicked += StopReact;
        ResetButton.Clicked += ResetReact;
    }

    protected override void Update()
    {
        if (!isSpawning)
            return;

        if (currentTime < spawnTime)
        {
            currentTime += Engine.Clock.Delta;
            return;
        }

        Spawn();
        currentTime = 0;
    }

    public void Spawn()
    {
        if (layers.Length == 0)
            return;

        var layer = layers[Engine.Chance.Below(layers.Length)];
        var walker = walkerTemplate.Instantiate(Engine, Host.Position, Host.Rotation);
        walker.Get<TestMove>()!.SetLayer(layer);
        spawnedObjects.Add(walker);
        countText.Text = $"Count: {spawnedObjects.Count}";
    }

    /// <summary>Spawns a walker inside a view of its own.</summary>
    public void SpawnViewRef() => walkerTemplate.Instantiate(Engine, view.Instantiate(Engine, Host.Position, Host.Rotation));

    private void StartReact() => isSpawning = true;

    private void StopReact() => isSpawning = false;

    private void ResetReact()
    {
        isSpawning = false;
        foreach (var walker in spawnedObjects)
            walker.Destroy();
        spawnedObjects.Clear();
    }
}
