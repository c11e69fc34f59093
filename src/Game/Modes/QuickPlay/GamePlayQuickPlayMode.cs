using Game.Fielding;
using Game.Match;
using Game.Services;
using static Game.App.Screens.UiScreenID;
using static Game.Data.OfflineModeProfileData;

namespace Game.Modes;

/// <summary>A quick match, or a match of a tournament or live tournament. They differ in where they are kept.</summary>
public sealed class GamePlayQuickPlayMode : GamePlayFullMatch
{
    /// <summary>A match of a tournament can't be resumed any more: it was decided, or given up.</summary>
    public static readonly Signal OnTournamentMatchClosed = new();

    /// <summary>What the match has paid; nothing until it is decided or given up.</summary>
    public MatchReward? Reward { get; private set; }

    /// <summary>What a match of the live tournament has brought to the player's club.</summary>
    public int ClubPoints { get; private set; }

    /// <summary>The day of the live tournament ended before its match did, so it has brought nothing.</summary>
    public bool IsLate { get; private set; }

    protected override FieldPresetData Fields => GamePlayData.Instance._GamePlayParams._FieldPresets_QMT;

    /// <summary>Some of its overs were played by the computer, so it pays less.</summary>
    public bool IsAutoplayed => PlayerPrefsPlus.GetBool("KEY_IS_SEASON_MODE_MATCH_AUTOPLAYED" + Slot.Id);

    private static ProfileManager Player => ProfileManager.Instance;

    private LiveStake? Stake => mGameMode == GameMode.LIVETOURNAMENT_EVENT ? LiveStake.Load() ?? new() : null;

    public override int IdOf(MatchScreen screen) => screen switch
    {
        MatchScreen.Toss => SCREEN_QMT_MODE_TOSS_SELECTION,
        MatchScreen.BatOrBowl => SCREEN_QMT_MODE_MATCH_ACTION_SELECTION,
        MatchScreen.Elevens => SCREEN_QMT_MODE_CRICKETER_INFO,
        MatchScreen.BatsmanSelection => SCREEN_QMT_MODE_BATSMAN_SELECTION,
        MatchScreen.BowlerSelection => SCREEN_QMT_MODE_BOWLING_SELECTION,
        MatchScreen.ScoreBoard => SCREEN_QMT_MODE_SCORE_BOARD,
        MatchScreen.BattingCard => SCREEN_QMT_MODE_BATTING_SCORE_CARD,
        MatchScreen.BowlingCard => SCREEN_QMT_MODE_BOWLING_SCORE_CARD,
        MatchScreen.Partnerships => SCREEN_QMT_MODE_PARTNERSHIP,
        MatchScreen.Manhattan => SCREEN_QMT_MODE_MANHATTAN_SCREEN,
        _ => SCREEN_QMT_MODE_INNING_COMPLETE,
    };

    /// <summary>What the match will have paid if it ends so.</summary>
    public Earnings RewardIf(bool isWon, bool isAutoplayed) => RewardFor(Stake, isWon, isAutoplayed, isGivenUp: false).Total;

    protected override void Created()
    {
        mGameMode = GameManager.pGameMode;
        RegisterStates(
            new QMTStateInitiateGame((int)GamePlayState.STATE_INITATE_GAME, this),
            new QMTStateApplyGameRule((int)GamePlayState.STATE_APPLY_GAME_RULE, this));
    }

    protected override MatchSlot MakeSlot() =>
        new(mGameMode == GameMode.TOURNAMENTS ? ProfileDataFor.eForTournaments : ProfileDataFor.eForQuickMatch, ((QMTModeMatchData)pCurrMatchData)._SeasonID);

    // It is paid in the tick in which it can no longer be resumed, so the game may end before the reward is shown.
    protected override void MatchIsClosed() => Player.Together(() =>
    {
        if (Reward == null)
            Pay();
        if (Slot.Id is GameEntryConfig.QuickMatchSlot or GameEntryConfig.LiveTournamentSlot)
            QuickMatchPrefs.Delete(mGameMode);
        else if (mGameMode == GameMode.TOURNAMENTS)
            OnTournamentMatchClosed.Raise();
        OfflineModeProfileData.Instance.DeleteQMTReviveKeys(Slot.Id);
    });

    private void Pay()
    {
        var (stake, isWon) = (Stake, mGameResult == GameResult.WON);
        var reward = RewardFor(stake, isWon, IsAutoplayed, isGivenUp: loseReason == LOSE_REASON_FORFEITED);
        (Reward, IsLate) = (reward, stake is { IsOver: true });
        reward.Total.Book();
        if (stake == null)
            CountInARow();
        else
            ClubPoints = stake.Settle(reward.IsForNothing ? null : isWon);
    }

    // A tie neither adds to a run of wins or defeats nor ends one.
    private void CountInARow()
    {
        if (mGameResult == GameResult.WON)
            GameSocialAdapter.Instance.OnMatchWin();
        else if (mGameResult != GameResult.TIE)
            GameSocialAdapter.Instance.OnMatchLost();
    }

    private MatchReward RewardFor(LiveStake? stake, bool isWon, bool isAutoplayed, bool isGivenUp)
    {
        if (stake is { IsOver: true })
            return default;
        var reward = MatchReward.Of(
            stake?.Rewards ?? TournamentEconomyHandler.Instance.QMTMatchRewards, isWon,
            Player.GetGameDifficulty(mGameMode), (GameOvers)Player.GetQMTGameOvers(mGameMode), isAutoplayed);
        if (isGivenUp)
            reward = reward.GivenUp(pCurrMatchData._matchInning == Inning.FIRST);
        return reward.Within(Player.GetTournamentTickets());
    }
}
