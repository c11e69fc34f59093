using Framework.Input;
using Game.App.Screens;
using Game.Hud;
using Game.Match;
using Game.MatchScreens;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Modes;

/// <summary>The model player in front of the game: he looks at how it stands after each tick, and does what is due.</summary>
internal sealed class ModelAtControls(ModelPlayer player) : Component
{
    /// <summary>He looks at a screen for so many ticks before he presses its key, or does again.</summary>
    private const int TicksToRead = 12;
    private const int TicksToReadStory = 5 * World.TicksPerSecond;

    // Given the seed of the match, he must not draw the same numbers as it does.
    private readonly RandomSource chance = new(~player.Seed);
    private Innings? innings;
    private int idleTicks;

    protected override void AfterTick()
    {
        if (innings is not { Match.IsAlive: true } && (innings = Join()) == null)
            return;
        var match = innings.Match;
        var engine = match.pGameManagerRef.mCoreEngineRef;
        if (match.pGameManagerRef.pCurrGameManagerState == GameManagerStates.LOADING)
        {
            Nudge(Key.Enter, TicksToReadStory);
        }
        else if (ModelPupil.AskedKey(innings.Hud) is { } asked)
        {
            Nudge(asked);
        }
        else if (match is IAwaitsScreens { AwaitedScreen: not null } || engine.isPaused || UiScreenManager.pInstance!.GetDialog())
        {
            World.Current.Input.ReleaseAll();

            // He plays the match as it comes.
            if (UiScreenManager.pInstance!.pCurrentScreen is RevivePopup)
                World.Current.Scenes.FindFirst<ReviveOffer>()?.Decline();
            Nudge(innings.Hud.Pause.Popup is { IsAlive: true } ? Key.Escape : Key.Enter);
        }
        else if (engine.isReplayOn || engine._TimeLineManager.CanBeSkipped || innings.Hud.Path.IsTracking || engine.ballPhysicsScriptRef.IsSettled
            || engine.currGameState is CEI_GAMESTATE.UMPIRE_STATE or CEI_GAMESTATE.THIRD_UMPIRE_STATE or CEI_GAMESTATE.USER_CONTROL_ON)
        {
            if (player.IsInAHurry)
                Nudge(Key.Space);
        }
        else if (match.mCurrGamePlayState is GamePlayState.STATE_WAIT_FOR_USER_INPUT or GamePlayState.STATE_IN_CORE_LOOP)
        {
            Play(innings);
        }
    }

    private Innings? Join() => World.Current.Scenes.FindFirst<MatchHud>(includeInactive: true) is { _RefGamePlayAdapter: { } match } hud
        ? new Innings(match, hud, new(player, match, chance), new(hud, chance), new(player, match, chance), new(player, hud, chance))
        : null;

    private void Play(Innings now)
    {
        if (now.Hud.UserBats)
        {
            now.Batting.Tick();
            now.Running.Tick();
            if (now.Hud.WaitsForPlayer)
                Nudge(Key.Space);
        }
        else
        {
            now.Bowling.Tick();
            now.Catching.Tick();
        }
    }

    private void Nudge(Key key, int ticks = TicksToRead)
    {
        if (++idleTicks % ticks == 0)
            Hands.Tap(key);
    }

    private sealed record Innings(
        GamePlayBase Match, MatchHud Hud, ModelBatting Batting, ModelRunning Running, ModelBowling Bowling, ModelCatching Catching);
}
