/*
 * Plays staged hits in whole simulated matches and checks who fields them, whether they are
 * caught, and how the men, umpires and replay behave. A StagedHit gives direction, speed and
 * upward speed; FieldWatch waits for the bat, releases the hit and records it until play is over.
 * Against clears the ground down to one placed man first, so that a case depends on few positions.
 * Tests that need more than the record go on ticking the same match and read the engine directly.
 */
using System.Numerics;
using Framework;
using Framework.Animation;
using Game.Engine;
using Game.Fielding;
using Game.Match;
using Game.Modes;
using Game.Tests.Modes;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Fielding;

public class FieldingTests
{
    /// <summary>
    /// Negative, so that no role can be mistaken for an index into the fielders. Nobody is also the
    /// value the engine itself reports; IdOf translates the others.
    /// </summary>
    private const int Nobody = -1;
    private const int Bowler = -2;
    private const int Keeper = -3;
    private const int TheMan = -4;

    [Fact]
    public void Whatever_is_hit_is_seen_as_it_is_scored_and_ends_by_itself()
    {
        var (chance, seen) = (new RandomSource(seed: 5), new List<FieldWatch>());
        for (ulong seed = 1; seen.Count < 2000; seed++)
        {
            using var match = FieldWatch.Match(new Friendly { Overs = 50, First = seed % 3 == 0 ? TossDecision.BOWL : TossDecision.BAT }, seed);
            // Stops well short of ten wickets and of the 300 balls in 50 overs, so the innings
            // doesn't run out in mid-loop. The total may therefore pass 2000, as the last match is
            // played to its limit.
            while (match.Score is { mWicket: < 7, mBall: < 200 })
            {
                var hit = FieldWatch.Of(match, AnyHit(chance));
                seen.Add(hit);
                Assert.True(hit.EndedByItself, $"stuck: {hit}");
                Assert.True(hit.CrossedRope == (hit.Runs is CEI_RUNSTATE.FOURRUNS or CEI_RUNSTATE.SIXRUNS), $"{hit.Runs}: {hit}");
                Assert.True(hit.ClearedRope == (hit.Runs == CEI_RUNSTATE.SIXRUNS), $"{hit.Runs}: {hit}");
                Assert.True(hit.TakenOnTheFull != true || hit.WasChance, $"a catch that wasn't given: {hit}");
                Assert.True(hit.Out != CEI_OUTSTATE.OUTCATCH || hit.TakenOnTheFull == true, $"out on the bounce: {hit}");
                // The gap stays 0 when nobody takes the ball in hand, so boundaries pass here.
                Assert.True(hit.GapToHand < 0.3f, $"{hit.GapToHand} from the hand: {hit}");
                Assert.True(hit.Fastest < 14, $"somebody moved at {hit.Fastest}: {hit}");
                Assert.True(hit.Closest > 0.6f, $"two were {hit.Closest} apart: {hit}");
                Assert.True(hit.Furthest < Pitch.Rope, $"over the rope: {hit}");
            }
        }
        Assert.InRange(seen.Where(hit => hit.WasChance).Select(hit => CatchKind.Of(hit.CatchAnimId)).Distinct().Count(), 14, 15);
        // The first set is the required part: these four pick-ups must turn up, and others may.
        Assert.Superset(new HashSet<int> { 0, 1, 2, 4 }, seen.Where(hit => hit.WasThrown).Select(hit => hit.PickUpId).ToHashSet());
    }

    /// <summary>
    /// Direction 0 runs towards the bowler, 180 towards the keeper and 90 along positive X. The
    /// pairs differ mainly in speed: the bowler stops 25 but 40 goes past him for four, and a
    /// dribble of 0.3 is left to the keeper.
    /// </summary>
    [Theory]
    [InlineData(90, 24, 34, -12, TheMan)]
    [InlineData(90, 40, 34, 6, Nobody)]
    [InlineData(0, 25, 60, 0, Bowler)]
    [InlineData(0, 40, 60, 0, Nobody)]
    [InlineData(180, 8, 60, 0, Keeper)]
    [InlineData(180, 30, 60, 0, Nobody)]
    [InlineData(90, 0.3f, 60, 0, Keeper)]
    public void The_first_to_the_ball_fields_it_unless_it_is_too_hot_for_him(float direction, float speed, float x, float z, int expected)
    {
        using var match = FieldWatch.Match();
        var hit = Against(match, new StagedHit(direction, speed, 0), x, z);

        Assert.Equal(IdOf(match, expected), hit.FielderId);
        Assert.Equal(expected == Nobody, hit.Runs == CEI_RUNSTATE.FOURRUNS);
        // Whoever leaves his stumps can't take the throw there, so the keeper's goes to the
        // bowler's end and the bowler's to the other.
        if (expected is Bowler or Keeper)
            Assert.Equal(expected == Keeper, hit.ToBowlersEnd);
    }

    [Fact]
    public void A_ball_into_an_empty_half_of_the_ground_is_fetched_however_long_that_takes()
    {
        using var match = FieldWatch.Match();
        // All nine outfielders stand beyond X = -70 while the ball runs to positive X, so somebody
        // has to cross the whole ground.
        var hit = Against(match, new StagedHit(100, 23, 0), -74, -10);

        Assert.True(hit is { WasThrown: true, EndedByItself: true, MetAt.X: > 55 }, $"{hit} at {hit.MetAt}");
    }

    [Fact]
    public void A_stroke_that_would_carry_to_a_man_without_being_a_chance_falls_short_of_him()
    {
        using var match = FieldWatch.Match(new Friendly { First = TossDecision.BOWL });
        var hit = Against(match, new StagedHit(90, 30, 4), 26, -6);

        Assert.True(hit is { WasChance: false, TakenOnTheFull: false }, hit.ToString());
        // Direction 90 puts all the ground speed of 30 into X. It must read no more than 25.5, yet
        // at least 5, so the ball is slowed but not stopped dead.
        Assert.InRange(match.Engine.ballPhysicsScriptRef.prevVelocity.X, 5, 30 * 0.85f);
    }

    /// <summary>
    /// The same loft to a man at 62 is a chance unmarked when the player bats, but needs the mark
    /// when he bowls. The mark alone isn't enough: a hit of 34, or one of 2 straight back, is no
    /// chance in spite of it.
    /// </summary>
    [Theory]
    [InlineData(TossDecision.BAT, 90, 22, false, 62, true)]
    [InlineData(TossDecision.BOWL, 90, 22, false, 62, false)]
    [InlineData(TossDecision.BOWL, 90, 22, true, 62, true)]
    [InlineData(TossDecision.BAT, 90, 34, true, 74, false)]
    [InlineData(TossDecision.BAT, 180, 2, true, 62, false)]
    public void A_loft_is_a_chance_by_where_it_comes_down(TossDecision player, float direction, float speed, bool isMeantAsOne, float manAt, bool isChance)
    {
        using var match = FieldWatch.Match(new Friendly { First = player });
        var hit = Against(match, new StagedHit(direction, speed, 17) { IsChance = isMeantAsOne }, manAt, -12);

        Assert.Equal(isChance, hit.WasChance);
    }

    /// <summary>
    /// When the player bowls, his press decides, even against a hit marked as dropped. When he
    /// bats, the mark decides and the press counts for nothing. On a free hit a held ball is thrown
    /// in instead of being out.
    /// </summary>
    [Theory]
    [InlineData(TossDecision.BOWL, true, false, true, CatchStage.SUCCESS)]
    [InlineData(TossDecision.BOWL, false, false, false, CatchStage.DROP)]
    [InlineData(TossDecision.BOWL, false, true, true, CatchStage.SUCCESS_THROW)]
    [InlineData(TossDecision.BAT, true, false, true, CatchStage.DROP)]
    public void A_chance_is_held_or_spilt_and_only_a_fair_catch_is_out(TossDecision player, bool isMarked, bool isFreeHit, bool presses, CatchStage outcome)
    {
        using var match = FieldWatch.Match(new Friendly { First = player });
        var field = match.Engine.coreFieldingScriptRef;
        match.Watch = () => field.UserCatchDecision = presses;
        // The free hit is set while the ball lies on the bat, before the tick that sends it off.
        var hit = FieldWatch.Of(match, new StagedHit(80, 22, 17) { IsChance = true, IsDropped = isMarked }, () => match.Engine.freeHitOn = isFreeHit);

        Assert.Equal(outcome, CatchKind.StageOf(hit.CatchAnimId));
        Assert.Equal(outcome == CatchStage.SUCCESS, hit.Out == CEI_OUTSTATE.OUTCATCH);
        Assert.Equal(outcome != CatchStage.SUCCESS, hit.WasThrown);
        Assert.Equal(outcome == CatchStage.DROP, hit.Bounced);
    }

    [Theory]
    [InlineData(80, 22, 17, true)]
    [InlineData(120, 48, 1, false)]
    public void A_replay_shows_the_same_catch_or_the_same_four(float direction, float speed, float up, bool isChance)
    {
        using var match = FieldWatch.Match(seed: 3);
        var hit = new StagedHit(direction, speed, up) { IsChance = isChance };
        var live = isChance ? FieldWatch.Of(match, hit) : Against(match, hit, -40, 0);
        var (engine, field) = (match.Engine, match.Engine.coreFieldingScriptRef);
        // The live ball is already over here, so this waits for the replay to reach its own
        // fielding phase before comparing.
        match.Until(() => engine.isReplayOn && engine.currGameState == CEI_GAMESTATE.INFIELDING);

        Assert.Equal((live.FielderId, live.MetAt, !isChance), (field.fielderId, field.ballEndPos, field.isFourOn));
        if (!isChance)
            return;
        // The catch animation isn't compared until the replay gets to the catch itself.
        match.Until(() => engine.currGameState == CEI_GAMESTATE.BALLCATCHOUT);
        Assert.Equal(live.CatchAnimId, field.currentCatchAnimId);
    }

    [Fact]
    public void A_spinner_keeps_moving_after_his_follow_through_and_still_reacts_at_once()
    {
        using var match = FieldWatch.Match(new Friendly { Overs = 10, First = TossDecision.BOWL }, seed: 2);
        var engine = match.Engine;
        while (engine.bowlerIdType.Pace() != BowlerPace.Spin)
            match.PlayBall();
        var figure = engine.mCoreBowlingScript.bowlerObj!.GetComponent<Animator>()!;
        match.Until(() => engine.currGameState == CEI_GAMESTATE.BALLRELEASE);
        // A normalized time of 1 means that the clip has run out; the extra tick below lets a
        // looping one take over.
        match.Until(() => engine.currGameState == CEI_GAMESTATE.BALLRELEASE && figure.NormalizedTime >= 1);
        match.World.Tick();
        Assert.True(figure.IsLooping, $"he stands frozen in {figure.State}");

        engine.mCoreBowlingScript.setRegretBool();
        // A single tick is allowed, so the reaction has to cut into the loop rather than wait for
        // it to end.
        match.World.Tick();
        Assert.Equal("regret", figure.State);
    }

    [Fact]
    public void The_ring_walks_in_with_the_bowler_and_somebody_backs_up_the_throw()
    {
        using var match = FieldWatch.Match();
        var (engine, field) = (match.Engine, match.Engine.coreFieldingScriptRef);
        var set = Outfielders(match).Select(man => man.Transform.Position).ToArray();
        var hit = new StagedHit(90, 26, 0);
        match.Until(() => hit.Stage(engine));
        foreach (var (man, place) in Outfielders(match).Zip(set))
        {
            // Positive when the man has come closer to the striker since the field was set. Men in
            // the cordon must stay put to within 0.01, the rest must have come in by 1 to 3 units.
            var nearer = Turf.Between(place, Turf.Striker) - Turf.Between(man.Transform.Position, Turf.Striker);
            Assert.InRange(nearer, Turf.IsInCordon(place) ? -0.01f : 1, Turf.IsInCordon(place) ? 0.01f : 3);
        }

        match.Until(() => field.stopMovingBall);
        var stumps = new Vector3(0, 0, engine.mWicketKeeperScript.atBowlerEnd ? Pitch.StumpsZ : -Pitch.StumpsZ);
        // A point 13 units past the stumps, on the line of the throw, where a wild one would run.
        var behind = stumps + Turf.Towards(field.ballEndPos, stumps) * 13;
        var before = NearestTo(behind);
        match.World.Tick(2 * World.TicksPerSecond);
        // Somebody must be 6 units nearer after two seconds, or within 1 if he began close: from
        // 20 he must reach 14, from 5 he must reach 1.
        Assert.InRange(NearestTo(behind), 0, MathF.Max(before - 6, 1));

        float NearestTo(Vector3 place) => Outfielders(match).Min(man => Turf.Between(man.Transform.Position, place));
    }

    [Theory]
    [InlineData(-96, 20)]
    [InlineData(0, 45)]
    public void An_umpire_gets_out_of_the_way_of_ball_and_fielder(float direction, float speed)
    {
        using var match = FieldWatch.Match();
        var (umpires, closest) = (match.Engine.umpireScriptRef, float.PositiveInfinity);
        match.Watch = () =>
        {
            if (match.Engine.currGameState is not (CEI_GAMESTATE.INFIELDING or CEI_GAMESTATE.FIELDERPICKUPBALL))
                return;
            // The smallest distance over the whole play is kept, from the ball and each outfielder
            // to either umpire.
            foreach (var place in Outfielders(match).Select(man => man.Transform.Position).Append(match.Engine.GetBallPos().Position))
                closest = MathF.Min(closest, MathF.Min(Turf.Between(place, umpires.umpireObj!.Transform.Position), Turf.Between(place, umpires.legUmpireObj!.Transform.Position)));
        };
        Against(match, new StagedHit(direction, speed, 0), -21, -21);

        // The upper bound proves that something did come near an umpire; without it, a play that
        // never troubled one would pass.
        Assert.InRange(closest, 0.8f, 5);
    }

    [Fact]
    public void Fielding_makes_no_garbage_ball_after_ball()
    {
        using var match = FieldWatch.Match(new Friendly { Overs = 50 });
        var (chance, engine, field) = (new RandomSource(seed: 2), match.Engine, match.Engine.coreFieldingScriptRef);
        var littered = new List<string>();
        for (var pair = 0; pair < 80 && match.Score.mWicket < 9; pair++)
        {
            // Each hit comes twice: one of them may fill what is kept for later balls.
            var hit = AnyHit(chance) with { IsChance = false, IsDropped = pair % 8 == 0 };
            var bytes = Math.Min(Garbage(hit), Garbage(hit));
            // The first 20 pairs may still allocate while lasting buffers fill up.
            if (bytes > 0 && pair >= 20)
                littered.Add($"{bytes} bytes on pair {pair}, {hit}, fielder {field.fielderId}");
        }

        // Wickets can end the loop early, and an almost empty run would otherwise pass.
        Assert.True(match.Score.mBall > 100, $"only {match.Score.mBall} balls");
        Assert.Empty(littered);

        long Garbage(StagedHit hit)
        {
            match.Until(() => hit.Stage(engine));
            // Counts this thread alone, and starts after staging, so the wait for the bat isn't
            // measured. The first tick always counts, as the state is checked after it.
            var before = GC.GetAllocatedBytesForCurrentThread();
            do
                match.World.Tick();
            while (engine.currGameState is CEI_GAMESTATE.INFIELDING or CEI_GAMESTATE.FIELDERPICKUPBALL && Turf.FromCentre(field.ballPos) < Pitch.Rope);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    /// <summary>
    /// Kinds below 2 are soft taps, 2 to 6 are strokes along or near the ground, and the rest are
    /// lofts, with 9 marked as a chance. Kind 4, for instance, gets a speed of 8 to 40 and a lift
    /// of 0 to 6.
    /// </summary>
    private static StagedHit AnyHit(RandomSource chance) => (chance.Range(-180f, 180), chance.Range(0, 10)) switch
    {
        (var direction, < 2) => new StagedHit(direction, chance.Range(0f, 10), chance.Range(0f, 4)),
        (var direction, < 7) => new StagedHit(direction, chance.Range(8f, 40), chance.Range(0f, 6)),
        var (direction, kind) => new StagedHit(direction, chance.Range(3f, 32), chance.Range(7f, 21)) { IsChance = kind == 9 },
    };

    /// <summary>
    /// Keeps the order of the fielders, but a place in this array is not a fielder's id. The bowler
    /// and keeper are looked up afresh on each call, as the bowler changes between overs.
    /// </summary>
    private static SceneObject[] Outfielders(ModelMatch match) =>
        [.. match.Engine.coreFieldingScriptRef.fielders.Where((_, id) => id != match.Engine.bowlerId && id != match.Engine.wicketKeeperId)];

    /// <summary>One man stands there; the other eight are out of the way on the leg-side boundary.</summary>
    private static FieldWatch Against(ModelMatch match, StagedHit hit, float x, float z) => FieldWatch.Of(match, hit, () =>
    {
        // Runs as the ball lies on the bat, so the men have no time to walk back. Slots 1 to 8
        // stand at Z 3 to 24, three units apart.
        foreach (var (slot, man) in Outfielders(match).Index())
            man.Transform.Position = slot == 0 ? new Vector3(x, 0, z) : new Vector3(-72, 0, 3 * slot);
    });

    /// <summary>
    /// TheMan is the first outfielder, the same one that Against puts in slot 0.
    /// </summary>
    private static int IdOf(ModelMatch match, int role) => role switch
    {
        Bowler => match.Engine.bowlerId,
        Keeper => match.Engine.wicketKeeperId,
        TheMan => Array.IndexOf(match.Engine.coreFieldingScriptRef.fielders, Outfielders(match)[0]),
        _ => Nobody,
    };
}
