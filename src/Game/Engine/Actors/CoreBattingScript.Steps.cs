using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// Side-steps in the crease, before the ball comes.
public sealed partial class CoreBattingScript
{
    private const float StepsUpTo = 1;

    // How far a right-hander can be dragged, and how fast for each point that the pointer is from where it went down.
    private const float _BatsmanMaxOffSide = 0.5f;
    private const float _BatsmanMaxLegSide = -0.7f;
    private const float DragPerSecond = -0.06f;

    /// <summary>Dragging during the run-up moves the striker across. Off, so that a swipe may begin early.</summary>
    public bool _AllowBatsmanMovement;

    private float mDragStart;

    /// <summary>Steps across, as long as he isn't beyond his place already.</summary>
    public void MoveBatsman(bool isOnSide, bool isLongStrife)
    {
        var striker = GetStrikerBatsman();
        var across = striker.Transform.Position.X;
        if (isOnSide ? across < -StepsUpTo : across > StepsUpTo)
            return;
        AnimatorOf(striker).Play(
            (isOnSide, isLongStrife, Engine.isBatsmanLefty) switch
            {
                (true, false, false) => "OnSideMoveRHB",
                (true, true, false) => "OnSideLongMove",
                (false, false, false) => "OffSideMoveRHB",
                (false, true, false) => "OffSideLongMove",
                (true, false, true) => "OffSideMoveRHBLefty",
                (true, true, true) => "OffSideLongMoveLefty",
                (false, false, true) => "OnSideMoveRHBLefty",
                (false, true, true) => "OnSideLongMoveLefty",
            },
            startTime: 0);
    }

    private void FollowDrag()
    {
        var input = World.Current.Input;
        if (input.PointerWentDown)
            mDragStart = input.Pointer.X;
        if (!_AllowBatsmanMovement || !input.IsPointerHeld || Engine.currGameState != CEI_GAMESTATE.BOWLERRUN)
            return;
        var (least, most) = Engine.isBatsmanLefty ? (-_BatsmanMaxOffSide, -_BatsmanMaxLegSide) : (_BatsmanMaxLegSide, _BatsmanMaxOffSide);
        var striker = GetStrikerBatsman().Transform;
        var across = striker.Position.X + ((input.Pointer.X - mDragStart) * DragPerSecond * Clocks.Match.Delta);
        striker.Position = striker.Position with { X = Math.Clamp(across, least, most) };
    }
}
