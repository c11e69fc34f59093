namespace Game.Tests.Rooms;

/// <summary>One of two games that meet in a room, as a test sees it. Only types of the base library, so that it may stand for the other copy.</summary>
public interface IFriend : IDisposable
{
    /// <summary>Where he is: the screen that he looks at.</summary>
    string Place { get; }

    /// <summary>How match, line and room stand, for who looks for a cause.</summary>
    string State { get; }

    /// <summary>The code that his screen shows; empty without one.</summary>
    string Code { get; }

    /// <summary>How his last match ended, as its screen said it: his own side, then the other, then the man of the match.</summary>
    string Outcome { get; }

    bool IsBatting { get; }

    /// <summary>Of so many matches he knows how they ended.</summary>
    int Matches { get; }

    /// <summary>He was away for too long.</summary>
    bool WasAway { get; }

    /// <summary>Friends tickets, as the server will have them.</summary>
    int Tickets { get; }

    /// <summary>For e-sports.</summary>
    int Energy { get; }

    /// <summary>Why he has lost, where his result says more than the scores.</summary>
    string Reason { get; }

    /// <summary>What he was last told of a match that he had left.</summary>
    string ToldAtHome { get; }

    /// <summary>He has left a match before it was decided, and hasn't heard at home yet how it ended.</summary>
    bool IsOwedResult { get; }

    /// <summary>Closing the game now loses him the match, and he is told so at the next start.</summary>
    bool LosesByClosing { get; }

    /// <summary>He has finished his innings, and the other one hasn't.</summary>
    bool IsAwaitingResult { get; }

    /// <summary>Leaves the other one to his innings.</summary>
    void GoHome();

    /// <summary>He only looks on, and presses nothing.</summary>
    void SetIdle(bool isIdle);

    void Tick();

    /// <summary>What went wrong since the last call.</summary>
    string[] TakeFaults();

    void Host();

    void Join(string code);

    /// <summary>Leaves a room to which nobody comes.</summary>
    void StopWaiting();

    /// <summary>Plays for the e-sports boards, against whoever is waiting.</summary>
    void PlayAnybody();

    /// <summary>Pulls the plug, or puts it back.</summary>
    void SetPlugged(bool isPlugged);

    /// <summary>His line is back, and lost again before his game has looked.</summary>
    void ComeBackForAMoment();
}
