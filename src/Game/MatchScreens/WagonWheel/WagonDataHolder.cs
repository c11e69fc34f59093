/*
 * Follows the ball after a hit and turns a scoring one into a WagonData for the controller.
 * BAT_HIT_BALL starts the measuring, Tick keeps the farthest place and the greatest height while
 * the ball is fielded, and OnScore stores the shot and ends the measuring. The three private
 * fields hold one ball at a time.
 */
using System.Numerics;
using Game.Engine;
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.MatchScreens;

/// <summary>Sits on the ball and notes how far a hit goes. If it brings runs, it goes into the wagon wheel.</summary>
public sealed class WagonDataHolder : Component
{
    private const float LowestSix = 30;
    private const float HeightOfFour = 2;

    private bool mIsBatBallHitSuccess;
    private Vector3 farthest;
    private float highest;

    private CoreEngineInterfaceScript Engine => field ??= GetComponent<ballphysicsScript>()!.coreEngineInterfaceScriptRef;

    protected override void Enabled()
    {
        GamePlayEventBroadcasting.RegisterGamePlayEventCallback(OnEvent);
        ScoreCard.RegisterScoreUpdateCallBack(OnScore);
    }

    protected override void Disabled()
    {
        GamePlayEventBroadcasting.UnRegisterGamePlayEventCallback(OnEvent);
        ScoreCard.UnRegisterScoreUpdateCallBack(OnScore);
    }

    protected override void Tick()
    {
        if (!mIsBatBallHitSuccess || Engine.currGameState != CEI_GAMESTATE.INFIELDING)
            return;
        var ball = Transform.Position;
        highest = MathF.Max(highest, ball.Y);
        // The farthest place is kept, not the last one, because the ball may be thrown back while
        // it is still being followed.
        if (Carry(ball) > Carry(farthest))
            farthest = ball;
    }

    private static float Carry(Vector3 place) => MathUtils.GetDistanceExcludingYAxis(place, WagonArc.mStartPoint);

    private void OnEvent(GamePlayEventBroadcasting.Event happened)
    {
        // Starting from the crease makes the first carry 0, so any place away from it replaces the
        // start.
        if (happened == GamePlayEventBroadcasting.Event.BAT_HIT_BALL)
            (mIsBatBallHitSuccess, farthest, highest) = (true, WagonArc.mStartPoint, 0);
    }

    private void OnScore(ScoreCard card)
    {
        if (mIsBatBallHitSuccess && card.mSavedBallList is [.., var last] && card.mCurrBallResultParameter._Run is > 0 and var runs)
        {
            // The height is for drawing and only partly measured: a six that rose to 12 is stored
            // as 30 and one that rose to 45 stays 45, while a four gets 2 and the rest run flat.
            var height = runs switch { 6 => MathF.Max(highest, LowestSix), 4 => HeightOfFour, _ => 0 };
            WagonWheelController.Instance?.AddWheelData(last._BatsmanId, new()
            {
                _Run = runs,
                _EndPointX = farthest.X,
                _EndPointZ = farthest.Z,
                _YHighestPoint = height,
                _Ball = card.mSavedBallList.Count,
            });
        }
        // Reset also when nothing was stored, or a later score without a hit would be booked with
        // this ball's path.
        mIsBatBallHitSuccess = false;
    }
}
