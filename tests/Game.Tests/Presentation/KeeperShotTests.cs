/*
 * Checks, for throws from all round at either end, that the keeper's camera has the stumps in the
 * middle and that neither the man taking the ball nor the umpire covers them.
 */
using System.Numerics;
using Framework;
using Game.Engine;
using Game.Fielding;
using Game.Presentation.Cameras;

namespace Game.Tests.Presentation;

public sealed class KeeperShotTests
{
    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void Wherever_a_throw_comes_from_nobody_hides_the_stumps(int end)
    {
        var (stumps, umpire) = (new Vector3(0, 0, end * Pitch.StumpsZ), new Vector3(0, 0, 17));
        for (var yaw = 0; yaw < 360; yaw += 5)
        {
            var ball = stumps + Vector3.Transform(new Vector3(0, 0, 30), Transform.Turn(0, yaw, 0));
            var taker = StumpSpot.For(end, ball).Place;
            var shot = KeeperShot.Of(ball, atKeepersEnd: end < 0, taker, umpire);
            var toStumps = stumps + Vector3.UnitY / 2 - shot.Position;
            // A cosine of 0.98 allows about eleven degrees off the middle.
            Assert.True(Vector3.Dot(Vector3.Normalize(toStumps), Vector3.Transform(Vector3.UnitZ, shot.Turn)) > 0.98f, $"From {yaw} they aren't in the middle");
            // Walks along the line of sight, seen from above, and keeps 0.6 metres from each man.
            for (var share = 0f; share < 1; share += 0.01f)
                foreach (var man in (Vector3[])[taker, umpire])
                    Assert.True(Vector3.Distance((shot.Position + toStumps * share) with { Y = 0 }, man) > 0.6f, $"From {yaw} the man at {man} hides them");
        }
    }
}
