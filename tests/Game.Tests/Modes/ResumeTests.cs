/*
 * Checks that a match can be taken up again from what the disk holds. One test copies the save
 * folder at many moments of a running match and resumes each copy, as after a kill; the match must
 * then stand at the start of the over. The others set InterruptHandler's IsPaused before closing,
 * and must go on with the very next ball, the same bowler, field and side. Standing and AtCrease
 * turn the state of a match into values that can be compared before and after.
 */
using Framework;
using Framework.Stores;
using Game.App.Lifetime;
using Game.Data;
using Game.Hud;
using Game.Match;
using Game.MatchScreens;
using Game.Modes;
using static Game.Engine.CoreEngineInterfaceScript.BowlingSideType;

namespace Game.Tests.Modes;

public sealed class ResumeTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("ravlo-resume-").FullName;

    public void Dispose()
    {
        // Writes may still be under way; they must end before the folder is deleted, or they would
        // hit files that are going away.
        BackgroundWriter.Finish();
        Directory.Delete(root, recursive: true);
    }

    [Theory]
    [InlineData(TossDecision.BAT)]
    [InlineData(TossDecision.BOWL)]
    public void KilledAtAnyMomentTheMatchGoesOnFromTheStartOfThatOver(TossDecision first)
    {
        var friendly = new Friendly { First = first, Overs = 2 };
        var moments = PlayAndCopyDisk(friendly);

        // Makes sure that the copies include one from the second innings with at least one over
        // done; without it the loop could pass on easier moments alone.
        Assert.Contains(moments, static moment => moment.Due.Target > 0 && moment.Due.Balls > 0);
        foreach (var (folder, due) in moments)
        {
            using var resumed = new ModelMatch(friendly, seed: 5, dataFolder: folder, isResumed: true);
            // A standing with no balls carries an empty card, so the resumed card is blanked in
            // the same way before the two are compared.
            Assert.Equal(due, Standing.Of(resumed.Match) with { Card = due.Balls == 0 ? "" : WholeCard.Of(resumed.Card) });
            // The wagon wheel must be restored along with the card: one entry for each ball with
            // runs off it.
            Assert.Equal(HitsOnCard(resumed), WagonWheelController.Instance!.GetWagonDatOfCricketer(0).Count);
            var last = resumed.Card.mSavedBallList.LastOrDefault()._BowlerId;
            resumed.PlayBall();
            // The match resumes at the start of an over, so the next ball must come from another
            // bowler than the last one on the card.
            Assert.NotEqual(last, resumed.Card.mSavedBallList[^1]._BowlerId);
        }
    }

    [Theory]
    [InlineData(TossDecision.BAT)]
    [InlineData(TossDecision.BOWL)]
    public void LeftInTheMiddleOfAnOverItGoesOnWithTheVeryNextBall(TossDecision first)
    {
        var friendly = new Friendly { First = first };
        Standing left;
        string atCrease;
        using (var match = new ModelMatch(friendly, dataFolder: root))
        {
            // Nine balls are one over and three balls, so the match is left in the middle of the
            // second.
            while (match.Score.mBall < 9)
                match.PlayBall();
            match.AwaitBall();
            (left, atCrease) = (Standing.Of(match.Match), AtCrease(match.Match));
            InterruptHandler.Instance.IsPaused = true;
        }

        using var resumed = new ModelMatch(friendly, dataFolder: root, isResumed: true);

        Assert.Equal((left, atCrease), (Standing.Of(resumed.Match), AtCrease(resumed.Match)));
    }

    [Fact]
    public void Whoever_began_an_over_with_a_wide_goes_on_bowling_it()
    {
        string atCrease;
        using (var match = new DictatedMatch(new ModelMatch(new Friendly(), dataFolder: root)))
        {
            // The wide opens the second over without counting as a ball, so the count still says
            // 6. A resume that went by the count alone could take the over as not begun and change
            // the bowler.
            match.Enter(". . . . . . wide");
            match.Game.AwaitBall();
            atCrease = AtCrease(match.Game.Match);
            InterruptHandler.Instance.IsPaused = true;
        }

        using var resumed = new ModelMatch(new Friendly(), dataFolder: root, isResumed: true);
        Assert.Equal(atCrease, AtCrease(resumed.Match));
    }

    [Theory]
    [InlineData(8, 7)]
    [InlineData(14, 2)]
    [InlineData(14, 8)]
    public void The_player_bowls_on_from_his_side_and_to_the_field_that_he_has_chosen(int balls, int field)
    {
        using (var match = new DictatedMatch(new ModelMatch(new Friendly { First = TossDecision.BOWL }, dataFolder: root)))
        {
            // Both 8 and 14 lie two balls into an over, the second and the third.
            match.Enter(string.Join(' ', Enumerable.Repeat(".", balls)));
            match.Game.AwaitBall();
            UIQMTModeHud.Instance!._FieldChange.Fields.Choose(field);
            match.Game.Engine.SetBowlingSideType(eSideRoundtheWicket);
            InterruptHandler.Instance.IsPaused = true;
        }

        using var resumed = new ModelMatch(new Friendly { First = TossDecision.BOWL }, dataFolder: root, isResumed: true);
        Assert.Equal((field, eSideRoundtheWicket, true), (ProfileManager.Instance.GetCurrentManualFieldingIndex(), resumed.Engine.mCurrentBowlingSideType, resumed.Engine.bowlerSideChange));
    }

    private static int HitsOnCard(ModelMatch match) => match.Card.mSavedBallList.Count(static ball => ball.ToBall()._Run > 0);

    private static string AtCrease(GamePlayBase match) =>
        $"{match.mBowlingLineup.GetAssignedCricketerForCurrBowler()._Name} to {match.mBattingLineup._BatsManOnStrike.mAssignedCricketer._Name}";

    // What is on the disk between two ticks is what a killed game leaves. It is copied whenever anything moves on.
    private List<(string Folder, Standing Due)> PlayAndCopyDisk(Friendly friendly)
    {
        // The live match writes to its own folder, and each copy gets a numbered one beside it.
        // The returned list pairs each copy with the standing it must resume to.
        var (moments, live) = (new List<(string, Standing)>(), Path.Combine(root, "live"));
        using var match = new ModelMatch(friendly, dataFolder: live);
        var (due, seen) = (Standing.Of(match.Match) with { Card = "" }, default(object));
        match.Watch = () =>
        {
            if (match.Match is not { mGameLoading: false, pResult: GameResult.IN_PROGRESS or GameResult.INNING_COMPLETE } now)
                return;
            var score = match.Score;
            // At the end of the first innings the target becomes the runs plus one, 18 for 17, the
            // balls go back to 0 and the sides swap. The check for target 0 lets this happen once.
            // Within an innings the standing moves on only at a completed over whose last ball can
            // not be taken back any more.
            if (now.pResult == GameResult.INNING_COMPLETE && due.Target == 0)
                due = new Standing(score.mRun + 1, Balls: 0, Card: "", due.Fielding, due.Batting);
            else if (now.pResult == GameResult.IN_PROGRESS && score.mBall > due.Balls && score.GetCurrentOver().IsComplete && !MayTakeBallBack())
                due = Standing.Of(now);
            // Whole division groups the balls by three, so 0 to 2 give 0 and 3 to 5 give 1. An
            // over is thus copied at its start and its middle, and again whenever the awaited
            // screen or the due standing changes.
            if (Equals(seen, (score.mBall / 3, now.AwaitedScreen, due)))
                return;
            seen = (score.mBall / 3, now.AwaitedScreen, due);
            moments.Add((Copy(live, Path.Combine(root, $"{moments.Count}")), due));
        };
        match.PlayMatch();
        return moments;
    }

    /// <summary>While a revive is offered, the last ball of an over may still be bowled again.</summary>
    private static bool MayTakeBallBack() => World.Current.Scenes.FindFirst<ReviveOffer>() is { IsAlive: true };

    private static string Copy(string from, string to)
    {
        // Queued writes are finished first, so the copy holds whole files rather than one in the
        // making.
        BackgroundWriter.Finish();
        Directory.CreateDirectory(to);
        foreach (var file in Directory.GetFiles(from))
            File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
        return to;
    }

    /// <summary>
    /// As a record it is compared by content, both in the asserts and against the last copied
    /// moment. The sides are joined into text because lists would be compared by reference.
    /// </summary>
    private sealed record Standing(int Target, int Balls, string Card, string Batting, string Fielding)
    {
        public static Standing Of(GamePlayBase match) => new(
            match.pCurrMatchData._TargetScore,
            match.mScoreCard.mScore.mBall,
            WholeCard.Of(match.mScoreCard),
            string.Join(", ", match.mScoreCard.BattingSide),
            string.Join(", ", match.mScoreCard.FieldingSide));
    }
}
