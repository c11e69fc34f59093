namespace Game.Match;

/// <summary>One state of a <see cref="StateController"/>.</summary>
public interface IState
{
    int pStateId { get; }

    void Entry();

    void Exit();

    void Update();
}
