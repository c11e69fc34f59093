/*
 * Plays a staged race twice and demands that the second run allocates nothing on this thread while
 * a ball is in play.
 */
using Framework;
using Game.Launch;
using Game.Match;

namespace Game.Tests.Modes;

public class RaceGarbageTests
{
    /// <summary>The rival's balls come while the player's own are in play. The first match teaches the runtime.</summary>
    [Fact]
    public void A_race_makes_no_garbage_while_a_ball_is_in_play()
    {
        Play();
        Assert.Equal(0, Play());
    }

    private static long Play()
    {
        using var match = new ModelMatch(new StagedRace());
        match.Player.IsEnabled = false;
        match.World.Tick(10 * World.TicksPerSecond);
        match.Player.IsEnabled = true;
        var (bytes, before, wasInPlay) = (0L, 0L, false);
        match.Watch = () =>
        {
            var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            var isInPlay = match.Playing.mCurrGamePlayState == GamePlayState.STATE_IN_CORE_LOOP;
            // A span counts only if both its ends lie in play, so the one that enters or leaves a
            // ball is dropped. The new starting count is read last, which keeps the callback's own
            // work out of the next span.
            if (wasInPlay && isInPlay)
                bytes += allocated;
            (wasInPlay, before) = (isInPlay, GC.GetAllocatedBytesForCurrentThread());
        };
        match.PlayMatch();
        return bytes;
    }
}
