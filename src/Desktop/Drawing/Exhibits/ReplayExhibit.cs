/*
 * Plays a friendly match with a model player, tick by tick, until a wanted moment has come, and
 * leaves the world there. Open waits for the staged event, repeats that for a later one, and stops
 * shortly before the ball's release; OpenWagonWheel waits for a score, then pauses the match and
 * opens the screen. Both wait through Until, which gives up after an hour of the world's time.
 */
using Framework;
using Game.Engine;
using Game.Launch;
using Game.Match;
using Game.MatchScreens;
using Game.Modes;

namespace Desktop.Drawing;

/// <summary>
/// The replay of the first "four", "six", "bowled", "lbw", "caught", "stumped" or "runout" of a match, from the release on.
/// "runout/3" is that of the third.
/// </summary>
internal static class ReplayExhibit
{
    private const int LongestWait = 3600 * World.TicksPerSecond;

    public static void Open(World world, string name)
    {
        var words = name.Split('/');
        if (!StagedReplay.Kinds.TryGetValue(words[0], out var replay))
            throw new ArgumentException($"there are {string.Join(", ", StagedReplay.Kinds.Keys)}");
        GameScenes.Open(new Friendly { Overs = 50 });
        replay.Player.TakeControls();
        Until(world, replay.Stage);
        // "runout/3" makes two more rounds after the first. Without a readable number, or with one
        // below 2, there are none.
        for (var left = words is [_, var word] && int.TryParse(word, out var number) ? number : 1; left > 1; left--)
        {
            // The replay must be over and the next run-up begun, or the same event would be
            // counted twice.
            Until(world, static engine => !engine.isReplayOn && engine.currGameState == CoreEngineInterfaceScript.CEI_GAMESTATE.BOWLERRUN);
            Until(world, replay.Stage);
        }
        Until(world, static engine => engine.mCoreBowlingScript.SecondsToRelease < 0.5f);
    }

    /// <summary>The wagon wheel of an innings of five overs: the "choice" of a batsman, the whole "side", or the "striker".</summary>
    public static void OpenWagonWheel(World world, string name)
    {
        GameScenes.Open(new Friendly { Overs = 20 });
        var model = new ModelPlayer { LoftShare = 0.2f, FindsGaps = false }.TakeControls();
        Until(world, static engine => engine.CEI_GetGamePlayBase() is { mScoreCard.mScore.mBall: >= 29, mCurrGamePlayState: GamePlayState.STATE_WAIT_FOR_USER_INPUT });
        model.Destroy();
        var match = world.Scenes.FindFirst<GamePlayFullMatch>()!;
        // The model player is gone by now; the pause keeps the match still behind the screen.
        match.pGameManagerRef.mCoreEngineRef.CEI_setPauseStatus(true);
        var choice = world.Scenes.FindFirst<WagonWheelSelectionScreen>(includeInactive: true)!;
        world.Scenes.FindFirst<UIGameQMT>()!.ShowChildScreen(choice.pID);
        // "choice" leaves the selection open, "side" passes 0, and any other word means the
        // striker.
        if (name != "choice")
            choice.View(name == "side" ? 0 : match.mBattingLineup._BatsManOnStrike.mAssignedCricketer._CricketerId);
    }

    /// <summary>
    /// Each call begins without an engine, so at least one tick passes before the condition is
    /// asked. An engine that is no longer alive is looked up again, so the condition sees only
    /// living ones.
    /// </summary>
    private static void Until(World world, Func<CoreEngineInterfaceScript, bool> isThere)
    {
        CoreEngineInterfaceScript? engine = null;
        for (var tick = 0; engine is not { IsAlive: true } || !isThere(engine); tick++)
        {
            if (tick > LongestWait)
                throw new ArgumentException("it doesn't come to that with this seed");
            world.Tick();
            if (engine is not { IsAlive: true })
                engine = world.Scenes.FindFirst<CoreEngineInterfaceScript>();
        }
    }
}
