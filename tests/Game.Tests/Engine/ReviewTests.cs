/*
 * Covers leg-before reviews from the bare ruling of LbwFinding to the pictures drawn in a running
 * ModelMatch. The match tests wait for a ball in flight, switch the model player off so that he
 * doesn't interfere, drop the delivery and set the pad flags, which makes the umpire decide as the
 * test wants. The review panel is then answered or left alone, and score, remaining reviews and
 * drawn lines are compared with path.Finding. The last test looks at the tracking shown after a
 * full over, which uses the same lines without a review.
 */
using System.Numerics;
using Framework;
using Framework.Animation;
using Framework.Graphics;
using Framework.Input;
using Game.App.Lifetime;
using Game.Data;
using Game.Engine;
using Game.Hud;
using Game.Match;
using Game.Modes;
using Game.Presentation.CutScenes;
using Game.Tests.Modes;
using static Game.Engine.eDrsPitchingState;
using static Game.Engine.eDrsStumpHittingState;

namespace Game.Tests.Engine;

public class ReviewTests
{
    /// <summary>
    /// The rows sit on both sides of the limits: pitching at -0.16 is in line and at -0.17 outside
    /// leg; passing at 0.13 is hitting and at 0.14 is left to the umpire. A review is kept when the
    /// decision changes or the wickets are the umpire's call, and lost when the finding confirms
    /// him.
    /// </summary>
    [Theory]
    [InlineData(-0.16f, 0, true, false, InLine, Hitting, true, true)]
    [InlineData(0, 0.13f, true, true, InLine, Hitting, true, false)]
    [InlineData(-0.17f, 0, true, true, OutsideLegStump, eDrsStumpHittingState.None, false, true)]
    [InlineData(-0.17f, 0, true, false, OutsideLegStump, eDrsStumpHittingState.None, false, false)]
    [InlineData(0.17f, -0.14f, true, true, OutsideOff, UmpireDecision, true, true)]
    [InlineData(0, 0.14f, true, false, InLine, UmpireDecision, false, true)]
    [InlineData(0, 0, false, true, InLine, Missing, false, true)]
    public void The_tracking_overturns_only_what_was_clearly_wrong(
        float pitched, float passes, bool hits, bool wasGivenOut, eDrsPitchingState pitching, eDrsStumpHittingState wickets, bool isOut, bool isRetained)
    {
        var finding = LbwFinding.Of(new BallAtStumps(hits, pitched, passes));
        Assert.Equal((pitching, wickets, isOut, isRetained), (finding.Pitching, finding.Wickets, finding.IsOut(wasGivenOut), finding.IsRetained(wasGivenOut)));
    }

    /// <summary>
    /// In line but without a verdict on the wickets, the finding must hand back whatever was
    /// decided, out or not.
    /// </summary>
    [Fact]
    public void Where_the_tracking_has_no_verdict_the_umpires_decision_stands() =>
        Assert.All([true, false], wasGivenOut => Assert.Equal(wasGivenOut, new LbwFinding(InLine, eDrsStumpHittingState.None).IsOut(wasGivenOut)));

    [Theory]
    [InlineData(TossDecision.BOWL, true)]
    [InlineData(TossDecision.BOWL, false)]
    [InlineData(TossDecision.BAT, true)]
    [InlineData(TossDecision.BAT, true, 5)]
    [InlineData(TossDecision.BAT, false)]
    public void A_review_draws_the_ball_that_was_bowled_and_the_card_has_what_it_found(TossDecision player, bool challenges, ulong seed = 3)
    {
        using var match = new ModelMatch(new Friendly { First = player }, seed);
        // The decision goes against the player: when he bats he is given out, when he bowls the
        // appeal is turned down.
        var (path, wasGivenOut) = (match.Engine.ballPhysicsScriptRef.mBallPathController, player == TossDecision.BAT);
        var panel = match.World.Scenes.FindFirst<UIDrsHud>()!;
        var reviews = ReviewsLeft();

        // It listens again after it was away.
        panel.IsEnabled = false;
        panel.IsEnabled = true;
        match.Until(() => path.mIsActualBallStart);
        match.Player.IsEnabled = false;

        // Whatever the ball does, the umpire sees it hit the pad, and decides against the player.
        path.DropDelivery();
        (path.ballPhysics.mIsLbwOutForAI, path.ballPhysics.willhitStumps) = (true, wasGivenOut);
        match.Until(() => panel._ChallengeDecisionPanel.IsActive);
        Assert.Equal(wasGivenOut ? ("Out, lbw. Challenge it?", "Walk") : ("Not out. Challenge it?", "Play on"), (panel._ChallengeTxt.Text, panel._DeclineTxt.Text));

        // Who looks elsewhere isn't rushed.
        InterruptHandler.Instance.IsPaused = true;
        // Thirty seconds pass while the game is paused, and the offer must still be open.
        match.World.Tick(30 * World.TicksPerSecond);
        Assert.True(panel._ChallengeDecisionPanel.IsActive);
        InterruptHandler.Instance.IsPaused = false;
        // Taken after the pause, so the time limits at the end don't include it.
        var offeredAt = match.World.TickCount;
        if (challenges)
        {
            match.World.Tick(World.TicksPerSecond);
            match.World.Input.Press(Key.R);
            match.Until(() => panel._ReviewDecisionPanel.IsActive);
            // The review is deducted as soon as it is taken; a retained one is given back by the
            // time the ball is over.
            Assert.Equal(reviews - 1, ReviewsLeft());
            var drawn = match.World.Drawn.Of<Polyline>().SelectMany(line => line.Points).ToArray();
            Assert.Contains(path.mActualPointerPos, drawn);
            // A ball pitched outside leg gets no verdict on the wickets, so the point at the
            // stumps is looked for only in the other cases. The pitching point has to be there in
            // each.
            if (path.Finding.Pitching != OutsideLegStump)
                Assert.Contains(drawn, point => (point - path.mStumpPoint).Length() < 0.02f);
        }
        match.Until(() => match.Card.mSavedBallList.Count == 1);

        // A challenge puts the finding in place of the umpire's decision; without one, his own
        // stands.
        Assert.Equal(challenges ? path.Finding.IsOut(wasGivenOut) : wasGivenOut, match.Score.mWicket == 1);
        Assert.Equal(challenges && !path.Finding.IsRetained(wasGivenOut) ? reviews - 1 : reviews, ReviewsLeft());
        // From the offer to the saved ball takes 10 to 40 seconds, also when nobody answers and
        // the offer has to run out.
        Assert.InRange(match.World.TickCount - offeredAt, 10 * World.TicksPerSecond, 40 * World.TicksPerSecond);
        match.Player.IsEnabled = true;

        // What a review has shown isn't shown once more after the walk-off.
        var isShownLater = false;
        match.Watch = () => isShownLater |= path.IsTracking;
        match.PlayBall();
        // Only a dismissal that went unchallenged is still tracked later; a challenged one has
        // been seen, and a not out has no walk-off.
        Assert.Equal(!challenges && wasGivenOut, isShownLater);

        // The player's side is batting when he was given out and fielding otherwise, so the count
        // is read from that team.
        int ReviewsLeft() => wasGivenOut ? match.Match.mDrs_Count_BattingTeam : match.Match.mDrs_Count_FieldingTeam;
    }

    [Theory]
    [InlineData("review")]
    [InlineData("lost")]
    public void Each_verdict_is_given_with_its_place_in_the_picture_and_also_when_the_scene_is_missing(string scene)
    {
        using var match = new ModelMatch(new Friendly { First = TossDecision.BOWL }, seed: 3);
        var path = match.Engine.ballPhysicsScriptRef.mBallPathController;
        // Leaves a single scene name to choose from, so the case decides which one the review asks
        // for.
        StaticGameData.Instance.mTimelineDBRef!._InGameTimelineDbHolderList.Find(entry => entry._TimelineType == TimelineType.eDrs)!._TimelineObjectsList = [scene];
        match.Until(() => path.mIsActualBallStart);
        // Passes over balls until one could hit the stumps and pitches near enough to the middle,
        // so that both the pitching and the stump verdict are due.
        while (!path.mIsBowledOutPossible || MathF.Abs(path.mActualPointerPos.X) >= Dismissals.DrsPitchThrashHoldVal)
        {
            // The current ball must end before the next start is awaited, or the same ball would
            // be tested again.
            match.Until(() => !path.mIsActualBallStart);
            match.Until(() => path.mIsActualBallStart);
        }
        match.Player.IsEnabled = false;
        path.DropDelivery();
        (path.ballPhysics.mIsLbwOutForAI, path.ballPhysics.willhitStumps) = (true, false);
        var panel = match.World.Scenes.FindFirst<UIDrsHud>()!;
        match.Until(() => panel._ChallengeDecisionPanel.IsActive);
        var seen = new List<Vector3>();
        // The place is projected at the moment the verdict is announced, since the camera may
        // stand elsewhere later.
        path.RegisterDrsPitching(_ => Look(path.mActualPointerPos));
        path.RegisterDrsStumpHitEvent(_ => Look(path.mStumpPoint));
        panel.ChallengeDecisionAgreed();
        // For the missing scene this wait is the whole test: both verdicts must arrive, the ball
        // be saved and the tracking end.
        match.Until(() => match.Card.mSavedBallList.Count > 0 && seen.Count == 2 && !path.IsTracking);

        // Viewport coordinates run from 0 to 1 across the picture, so the spot must lie near the
        // middle, 5 to 12 units from the camera.
        if (scene == "review")
            Assert.All(seen, place => Assert.True(place is { X: > 0.3f and < 0.7f, Y: > 0.2f and < 0.8f, Z: > 5 and < 12 }, $"{place}"));

        // Several cameras may be drawn; the one with the highest order is used.
        void Look(Vector3 place) => seen.Add(match.World.Drawn.Of<Camera>().MaxBy(camera => camera.Order)!.WorldToViewport(place));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_the_players_over_each_of_its_balls_is_drawn_and_then_everybody_is_back(bool skips)
    {
        using var match = new ModelMatch(new Friendly { First = TossDecision.BOWL }, player: new ModelPlayer { IsInAHurry = skips });
        var path = match.Engine.ballPhysicsScriptRef.mBallPathController;
        // Counted before play, to compare with the crowd of figures once the tracking is gone.
        var figures = match.World.Drawn.Of<SkinnedModel>().Count;
        while (match.Score.mBall < 6)
            match.PlayBall();
        match.Until(() => path.mIsHowkEyeReadyToSkip);
        var shownAt = match.World.TickCount;
        // Compared with the saved balls and not with 6, because a wide is saved without counting
        // towards the over.
        Assert.Equal(match.Card.mSavedBallList.Count, match.World.Drawn.Of<Polyline>().Count);
        Assert.Empty(match.World.Drawn.Of<SkinnedModel>());

        match.Until(() => !path.IsTracking);
        // Measured from the moment skipping is allowed: a player in a hurry ends it at once,
        // otherwise it runs 25 seconds, give or take half a second.
        Assert.Equal(skips ? 0 : 25, (match.World.TickCount - shownAt) / (double)World.TicksPerSecond, tolerance: 0.5);
        Assert.Empty(match.World.Drawn.Of<Polyline>());
        // The stored balls must be emptied too, or they would be drawn again after a later over.
        Assert.Empty(StaticGameData.Instance.GetHawkeyeDataHolder()._HawkeyeSingleBallData);
        match.PlayBall();
        // A tenth either way is allowed, as the number of figures need not be exactly the same at
        // another moment.
        Assert.InRange(match.World.Drawn.Of<SkinnedModel>().Count, figures * 0.9, figures * 1.1);
    }
}
