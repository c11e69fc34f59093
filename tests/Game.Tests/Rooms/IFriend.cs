namespace Game.Tests.Rooms;

/// <summary>One of two games that meet in a room, as a test sees it. Only types of the base library, so that it may stand for the other copy.</summary>
public interface IFriend : IDisposable
{
    void Tick();

    /// <summary>What went wrong since the last call.</summary>
    string[] TakeFaults();

    /// <returns>The code that the other needs.</returns>
    string Host();

    void Join(string code);

    /// <summary>Pulls the plug, or puts it back.</summary>
    void SetPlugged(bool isPlugged);

    void Bat(int runs, int balls, int wickets);

    /// <summary>Runs, wickets and balls of the other, as known here.</summary>
    string OpponentScore();
}
