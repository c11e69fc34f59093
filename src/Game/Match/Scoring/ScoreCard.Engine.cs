/*
 * Reads the engine's state once a ball has ended, packs it into one ball result and scores that;
 * the partnerships read the same state again to take a ball back.
 */
using Game.Engine;

namespace Game.Match;

/// <summary>Taking the score of the match being played.</summary>
public partial class ScoreCard
{
    /// <summary>
    /// Needs a match: with no gamePlay this throws.
    /// </summary>
    private CoreEngineInterfaceScript Engine => gamePlay!.pGameManagerRef.mCoreEngineRef;

    /// <summary>Enters the ball that has just ended on the field.</summary>
    public void UpdateScore()
    {
        var ball = BallOfEngine();
        // Cleared only after BallOfEngine has copied it, or the ball would be scored as if the
        // batsmen had not crossed.
        Engine.IsBatsmanCrossed = false;
        UpdateScore(ball);
    }

    private BallResultParameterStruct BallOfEngine()
    {
        var ball = default(BallResultParameterStruct);
        ball.UpdateResult(
            Engine.getThisBallRuns(),
            Engine.currRunState,
            Engine.currOutState,
            Engine.IsPowerShot,
            !Engine._BallHitTheBatFlag,
            Engine.currExtraRunState,
            Engine.boosterMultiplierVal,
            Engine.bonusBallOn,
            Engine.freeHitOn);
        ball._FielderId = Engine.fielderId;
        ball._IsOutAtBowlerEnd = Engine.playerOutBowlerEnd;
        ball._IsBatsmanCrossed = Engine.IsBatsmanCrossed;
        return ball;
    }
}
