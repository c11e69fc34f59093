namespace Game.Engine;

// Side-steps in the crease, before the ball comes.
public sealed partial class CoreBattingScript
{
    private const float StepsUpTo = 1;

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
}
