using Commands;
using Components;
using Game.Tests.Content;
using Game.Tests.Start;
using ZeltFramework.Core;

namespace Game.Tests.Flow;

/// <summary>The whole game with its real content, and what it went through.</summary>
internal sealed class FlowGame : IDisposable
{
    private const int MostFrames = 300;

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("flow-");
    private readonly StartedGame game = new(ContentTests.Load());

    public FlowGame()
    {
        game.Engine.Platform.DataFolder = data.FullName;
        game.Frames(1);
        Hear<TransitionGameStateCommand>(command => States.Add(command.To));
    }

    public SceneEngine.Engine Engine => game.Engine;

    /// <summary>Warnings and errors.</summary>
    public List<string> Complaints => game.Complaints;

    /// <summary>Every state that was entered after the first frame.</summary>
    public List<int> States { get; } = [];

    public int State => Single<GameStateComponent>().CurrentState;

    public static T Single<T>() where T : class, IComponent, IWorldSingleComponent => EntityManager.Default.GetSingleComponent<T>()!;

    public static void Send<T>(T command) where T : struct, IGlobalCommand => EntityManager.Command(command);

    public static void Hear<T>(Action<T> action) where T : struct, IGlobalCommand =>
        GlobalCommandListener<T>.AddListener(0, new Ear<T>(action) { Owner = Entity.Get("ear").Init() });

    public FlowGame Frames(int count)
    {
        game.Frames(count);
        return this;
    }

    /// <summary>Goes there by force.</summary>
    public FlowGame Enter(int state)
    {
        Send(new ForceGameStateTransitionGlobalCommand { GameState = state });
        return Frames(1);
    }

    /// <summary>Goes on until the game gets there by itself.</summary>
    public FlowGame Until(int state)
    {
        for (var i = 0; State != state; i++)
        {
            Assert.True(i < MostFrames, $"the game stays in {IdentifierToStringMap.IntToString[State]}");
            Frames(1);
        }

        return this;
    }

    public void Dispose()
    {
        game.Dispose();
        data.Delete(recursive: true);
    }

    private sealed class Ear<T>(Action<T> action) : IReactGlobalCommand<T> where T : struct, IGlobalCommand
    {
        public Entity Owner { get; set; } = null!;

        public void CommandGlobalReact(T command) => action(command);
    }
}
