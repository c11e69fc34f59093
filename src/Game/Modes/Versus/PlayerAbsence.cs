using Game.Match;

namespace Game.Modes;

/// <summary>
/// A race goes on without the player. Time in which the game stood still is made up for at once; time with the window
/// minimised is not lost, but counts as well. Who is away for too long in all has lost.
/// </summary>
internal sealed class PlayerAbsence(GamePlayVersusMode match, RivalPlayback rival) : Component
{
    /// <summary>A shorter stall is the computer's, not his.</summary>
    private const double ShortestAbsence = 5;

    private double lastTick;

    /// <summary>Seconds in all.</summary>
    internal double Away { get; private set; }

    private static int Allowed => GameManager.pGameMode == GameMode.PVP
        ? StaticGameData.Instance.mPvpModeGlobalData._PvpModeInactiveTimeAllowed
        : StaticGameData.Instance.mLobbyModeGlobalData._LobbyModeInterruptWaitTimeInGame;

    /// <param name="seconds">In which nothing ran.</param>
    internal void StoodStill(double seconds)
    {
        rival.FastForward(seconds);
        Count(seconds);
    }

    protected override void Tick()
    {
        var (before, now) = (lastTick, Clocks.Real);
        lastTick = now;
        if (before == 0 || match.mGameLoading || match.IsDecided)
            return;
        if (now - before > ShortestAbsence)
            StoodStill(now - before);
        else if (InterruptHandler.Instance.IsMinimised)
            Count(now - before);
    }

    private void Count(double seconds)
    {
        Away += seconds;
        if (Away > Allowed && !match.IsDecided)
            match.Decide(GameResult.LOST, GamePlayBase.LOSE_REASON_INACTIVITY);
    }
}
