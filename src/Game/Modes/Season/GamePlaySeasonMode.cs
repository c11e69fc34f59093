/*
 * Runs a season fixture as a full match, with the season's own slot, screens and challenges.
 * Challenge progress is followed during play, saved along with the match, handed over when a first
 * innings ends, and entered in the season together with the result. The rules end an innings
 * through DeleteSavedMatch, so the first innings is kept from there. Booking and closing each take
 * effect once, whichever way the match ends.
 */
using Game.Fielding;
using Game.Match;
using static Game.App.Screens.UiScreenID;

namespace Game.Modes;

/// <summary>A fixture of a series or of the live season: the player bats, bowls or does both, and has challenges to meet.</summary>
public sealed class GamePlaySeasonMode : GamePlayFullMatch
{
    private bool isBooked;
    private bool isClosed;

    /// <summary>
    /// Looked up on first use and then held, so the whole match works on the same season object
    /// even if the slot moves on.
    /// </summary>
    public SeasonModeData Season => field ??= SeasonSlot.Season;

    /// <summary>
    /// Needs the match data to be set, and of the season's type; otherwise the cast or the access
    /// throws.
    /// </summary>
    public int FixtureIndex => ((SeasonModeMatchData)pCurrMatchData)._MatchIndexInFixture;

    public FixtureDetails Fixture => Season.FixtureDetails[FixtureIndex];

    protected override FieldPresetData Fields => GamePlayData.Instance._GamePlayParams._FieldPresets;

    /// <summary>
    /// Built on first use, since it takes the fixture index from the match data.
    /// </summary>
    private MatchChallenges Challenges => field ??= new MatchChallenges(Season, FixtureIndex);

    private GamePlayMode Side => pCurrMatchData._currentGamePlayMode;

    /// <summary>
    /// Any screen without a line of its own opens the innings-complete screen, so a new MatchScreen
    /// value needs an entry here.
    /// </summary>
    public override int IdOf(MatchScreen screen) => screen switch
    {
        MatchScreen.Toss => SCREEN_SEASON_MODE_TOSS_SELECTION,
        MatchScreen.BatOrBowl => SCREEN_SEASON_MODE_MATCH_ACTION_SELECTION,
        MatchScreen.Elevens => SCREEN_SEASON_MODE_CRICKETER_INFO,
        MatchScreen.BatsmanSelection => SCREEN_SEASON_MODE_BATSMAN_SELECTION,
        MatchScreen.BowlerSelection => SCREEN_SEASON_MODE_BOWLING_SELECTION,
        MatchScreen.ScoreBoard => SCREEN_SEASON_MODE_SCORE_BOARD,
        MatchScreen.BattingCard => SCREEN_SEASON_MODE_BATTING_SCORE_CARD,
        MatchScreen.BowlingCard => SCREEN_SEASON_MODE_BOWLING_SCORE_CARD,
        MatchScreen.Partnerships => SCREEN_SEASON_MODE_PARTNERSHIP,
        MatchScreen.Manhattan => SCREEN_SEASON_MODE_MANHATTAN_SCREEN,
        _ => SCREEN_SEASON_MODE_INNING_COMPLETE,
    };

    public override string GetUniqueMatchID() => $"{Slot.MatchIndex}";

    public override List<SocialChallange_ChallangesFetch> GetChallengesData() => Challenges.All;

    public override void ClearIncompleteChallengesProgression(List<SocialChallange_ChallangesFetch> aLstChallenges) =>
        MatchChallenges.ClearIncomplete(aLstChallenges, Side);

    public void UpdateChallengesDuringMatchProgression() => Challenges.Follow(mScoreCard, Side);

    /// <summary>
    /// Once the game is over the challenges are no longer saved here; Book enters them in the
    /// season.
    /// </summary>
    public override void SaveMatch()
    {
        base.SaveMatch();
        if (!mGameOverFlag)
            Challenges.SaveIfFurther();
    }

    public override void DeleteSavedMatch()
    {
        // The rules set mGameResult before they call this, which is how the end of a first innings
        // is told from the end of the match. Its challenges and totals are taken before the saved
        // match goes.
        if (mGameResult == GameResult.INNING_COMPLETE)
        {
            Challenges.EndFirstInnings(mScoreCard, Side);
            SeasonTotals.KeepFirstInnings(Season, mScoreCard, playerBats: Side == GamePlayMode.BATTING);
        }
        base.DeleteSavedMatch();
    }

    /// <summary>Enters the result in the season, once, and in the tick in which the saved match goes: no kill can come between the two.</summary>
    internal void Book(bool hasWon)
    {
        if (isBooked)
            return;
        // Set before the updates, so that a call arriving while they run can't book the match
        // twice.
        isBooked = true;
        UpdateChallengesAfterMatchFinish(hasWon);
        Season.UpdateAfterMatchResult(hasWon, mScoreCard);
    }

    protected override void Created()
    {
        mGameMode = GameMode.SEASON;
        RegisterStates(
            new SMStateInitiateGame((int)GamePlayState.STATE_INITATE_GAME, this),
            new SMStateApplyGameRule((int)GamePlayState.STATE_APPLY_GAME_RULE, this));
    }

    protected override MatchSlot MakeSlot() => SeasonSlot.Current;

    // A match that the rules haven't booked was given up.
    protected override void MatchIsClosed()
    {
        if (isClosed)
            return;
        isClosed = true;
        // Changes nothing when the rules have booked the result already; only a match without one
        // becomes a loss.
        Book(hasWon: false);
        SeasonSlot.ForgetExtras(FixtureIndex);
        // The ground is drawn anew the next time this fixture asks for it.
        FixtureGround.Forget(Season, FixtureIndex);
    }

    private void UpdateChallengesAfterMatchFinish(bool hasWon)
    {
        // Works on a copy, so that clearing the incomplete challenges leaves the list that
        // GetChallengesData hands out as it was.
        var challenges = ObjectCopier.Clone(Challenges.All)!;
        ClearIncompleteChallengesProgression(challenges);
        Season.UpdateChallengeProgression(hasWon, mScoreCard, challenges, Side, FixtureIndex);
    }
}
