namespace ZeltFramework.Engine;

/// <summary>The system of the game logic's entity that is called first when everything has started.</summary>
public interface IStartSystem
{
    void StartGame();
}
