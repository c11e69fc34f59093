/*
 * Stands in for match screens that have not been built, by making the calls on the match that a
 * finished screen would make. Answer is an iterator: nothing in it runs until it is advanced, and
 * after one tick it picks the action for the screen and runs it. Toss, choice, bowler and innings
 * end need data set first and have helpers; the others only report that they are over.
 */
using Game.Match;
using Game.Modes;

namespace Game.MatchScreens;

/// <summary>A screen that isn't there answers a tick later, as a player would who only presses Enter.</summary>
internal static class MissingScreens
{
    public static IEnumerator<Wait> Answer(MatchScreen screen, GamePlayFullMatch match)
    {
        Unbuilt.Here();
        yield return Wait.NextTick;
        Action answer = screen switch
        {
            MatchScreen.Toss => () => CallHeads(match),
            MatchScreen.BatOrBowl => () => BatOrBowl(match),
            MatchScreen.Elevens => match.TeamInfoScreenOver,
            MatchScreen.BatsmanSelection => match.BatsmanSelectionOver,
            MatchScreen.BowlerSelection => () => ChooseBowler(match),
            MatchScreen.ScoreBoard => match.ScoreBoardViewOver,
            MatchScreen.BattingCard => match.BattingScoreCardScreenOver,
            MatchScreen.BowlingCard => match.BowlingScoreCardScreenOver,
            MatchScreen.Partnerships => match.PartnerShipScreenOver,
            MatchScreen.Manhattan => match.ManhattanScreenOver,
            _ => () => CloseInnings(match),
        };
        answer();
    }

    private static void CallHeads(GamePlayFullMatch match)
    {
        var data = StaticGameData.Instance;
        data.pTossFace = (TossFace)RandomSource.Play.Range(0, 2);
        // The call is taken to be heads, so the player wins exactly when the coin shows HEAD.
        data.pUserTossWon = data.pTossFace == TossFace.HEAD;
        match.TossSelectionOver();
    }

    private static void BatOrBowl(GamePlayFullMatch match)
    {
        var data = StaticGameData.Instance;
        // The decision is stored from the player's side: BAT after a won toss, a random one after
        // a lost toss. BOWL then needs BowlFirst before the match goes on.
        match.Slot.Toss = data.pIsTossDecision = data.pUserTossWon ? TossDecision.BAT : (TossDecision)RandomSource.Play.Range(0, 2);
        if (data.pIsTossDecision == TossDecision.BOWL)
            ((TwoInningsMatchData)match.pCurrMatchData).BowlFirst();
        match.MatchActionScreenOver();
    }

    private static void ChooseBowler(GamePlayFullMatch match)
    {
        // While mBall is 0 there is no last bowler to pass on, hence -1.
        match._SelectedBowlerIndex = BowlerChoice.Best(match.mBowlingLineup, last: match.mScoreCard.mScore.mBall == 0 ? -1 : match.Slot.CurrentBowler);
        match.LoadNextBowlerByPlayer(match._SelectedBowlerIndex);
        match.BowlingSelectionOver();
    }

    private static void CloseInnings(GamePlayFullMatch match)
    {
        match.InningCompleteScreenOver();
        // The result is read after the innings is closed; any value but INNING_COMPLETE starts no
        // second innings.
        if (match.pResult == GameResult.INNING_COMPLETE)
            match.BeginSecondInnings();
    }
}
