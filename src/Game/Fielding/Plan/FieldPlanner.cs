/*
 * Turns a hit into one outcome and starts the play that shows it. CalculateFielderIdNew clears the
 * last ball, then tries a catch, a six and a pick-up in that order, and falls back on a four. The
 * branch that fits writes the shared flags of field and engine and begins its play. Live results
 * are kept in lastCatch, prevDeliveryFour and lastStyle; a replay reads them instead of deciding
 * again, so the live pass has to come first.
 */
using Game.Engine;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Fielding;

/// <summary>Settles in the tick of the hit what becomes of it: a catch, a six, a pick-up or a four. A replay gets the same again.</summary>
internal sealed class FieldPlanner(CoreFieldingScript field, FieldingSide side, FieldPlay play, CoreEngineInterfaceScript engine)
{
    private const int MostRecomputes = 8;

    // By how many percent a hit is weakened that would carry to a man who isn't meant to catch it.
    private const float WeakenedInRing = 16;
    private const float WeakenedInDeep = 12;

    /// <summary>
    /// Raised only around the call that weakens a hit, so MostRecomputes limits how deep such calls
    /// can nest, not how many there are in a match.
    /// </summary>
    private int recomputes;
    private CatchPlan? lastCatch;
    private bool prevDeliveryFour;
    private FieldingAnim lastStyle;

    public FielderChoice Choice { get; } = new(side);

    public CatchChance Chance { get; } = new(side, engine);

    public void CalculateFielderIdNew(Candidate chosen)
    {
        play.Reset();
        Assign(null);
        (field.catchFielderId, field.ballCanBeCaught, field.isSixOn, field.isFourOn) = (-1, false, false, false);
        (field.fieldingTimeCounter, field.timeRequiredToField) = (0, CoreFieldingScript.NobodyCanField);
        if (!engine.isReplayOn)
        {
            (lastCatch, prevDeliveryFour) = (CalculateCatchParameters(), false);
            play.Throw.DrawEnd();
        }

        // Tested before the six, because a boundary rider may catch a ball whose landing lies past
        // the rope.
        if (lastCatch is { } plan)
            SendCatcher(plan);
        else if (Chance.Landing.Length() > Pitch.Rope)
            WatchSix();
        else if (chosen.Id < 0 || prevDeliveryFour || !SendFielder(chosen))
            ChaseFour();
    }

    /// <summary>Nobody stops this one.</summary>
    public void ChaseFour()
    {
        Assign(null);
        // prevDeliveryFour makes the replay skip SendFielder, even when a fielder was chosen.
        field.isFourOn = engine.isFour = prevDeliveryFour = true;
        Comment(TriggerCommentaryType.BOUNDARY_FOUR);
        play.Boundary.Begin(field.ballInitialPos, field.ballDirection, Chance.Landing);
    }

    private CatchPlan? CalculateCatchParameters() => engine.compulsaryCatch && Chance.Catcher is { } catcher
        ? CatchPlan.For(side, catcher, Chance.Landing, field.ballInitialPos, field.SwipeAngle, engine.edgeCatch)
        : null;

    private void SendCatcher(in CatchPlan plan)
    {
        Assign(plan.Catcher);
        (field.catchFielderId, field.ballCanBeCaught, field.currentCatchAnimId) = (plan.Catcher.Id, true, (int)plan.Kind.Id);
        (field.predictedBallEndPos, field.ballEndPos) = (plan.Hands, Turf.Under(plan.Hands));
        field.totalBallTime = field.timeRequiredToField = plan.Seconds;
        play.Catch.Begin(plan);
        if (!engine.freeHitOn)
            Comment(TriggerCommentaryType.CATCH_TRIGGERED);
    }

    private void WatchSix()
    {
        field.isSixOn = engine.isSix = true;
        Comment(TriggerCommentaryType.BOUNDARY_SIX);
        play.Boundary.Begin(field.ballInitialPos, field.ballDirection, landing: null);
    }

    /// <returns>False when the ball will be over the rope before he has it.</returns>
    private bool SendFielder(Candidate chosen)
    {
        var man = side.All[chosen.Id];
        var meeting = Meeting.Of(chosen, man.Place, new BallMotion(field.ballInitialPos, field.ballVelocity, engine.dampFactor));
        if (meeting.WasOnTheFull && ShouldFallShort(man))
        {
            // Whatever this call settles has to stand: nothing is written after it but the
            // counter, and true keeps the caller from making a four of the ball.
            recomputes++;
            engine.ballPhysicsScriptRef.BallReactionFromBat(aIsForRecalculate: true, Turf.FromCentre(man.Place) > Meeting.Deep ? WeakenedInDeep : WeakenedInRing);
            recomputes--;
            return true;
        }
        if (Turf.FromCentre(meeting.Place) >= Pitch.Rope)
            return false;
        // Choose draws at random, so a replay has to take the stored style.
        if (!engine.isReplayOn)
            lastStyle = PickUpStyle.Choose(man.Id, man.Place, meeting);
        Assign(man);
        (field.fieldingAnimId, field.ballEndPos, field.timeRequiredToField) = ((int)lastStyle, Turf.Under(meeting.Place), meeting.Time);
        // If he stands no further from the bat than the meeting place, the point is mirrored
        // beyond it: a man at z 20 who meets the ball at z 50 gets z 80. Otherwise it is the bat.
        var comesFrom = Turf.Between(man.Place, field.ballInitialPos) > Turf.Between(meeting.Place, field.ballInitialPos) ? field.ballInitialPos : 2 * meeting.Place - man.Place;
        play.Ground.Begin(man, lastStyle, meeting.Place, meeting.Time, comesFrom);
        return true;
    }

    /// <summary>
    /// On false he takes the ball after its bounce. That is so in a replay, with eight recomputes
    /// nested, and for a lofted ball that has nobody near it or goes to bowler or keeper.
    /// </summary>
    private bool ShouldFallShort(Fielder man) =>
        !engine.isReplayOn && recomputes < MostRecomputes
        && (!engine.ballPhysicsScriptRef.mBallPathController.mLoftStatusForBatting || (Chance.IsNearSomebody && man != side.Bowler && man != side.Keeper));

    private void Assign(Fielder? man)
    {
        field.fielderId = man?.Id ?? -1;
        (field.fielderIsBowler, field.fielderIsWicketKeeper) = (man == side.Bowler, man == side.Keeper);
        if (man == null)
            return;
        engine.fielderId = man.Id;
        man.TakeOver();
        if (man == side.Bowler || man == side.Keeper)
            man.Act(Fielder.Ready);
    }

    private void Comment(TriggerCommentaryType what)
    {
        if (!engine.isReplayOn)
            engine.AskForCommentary(what);
    }
}
