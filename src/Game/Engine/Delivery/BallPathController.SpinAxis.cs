using System.Numerics;
using Framework;
using Game.Data;
using Game.Match;

namespace Game.Engine;

public sealed partial class BallPathController
{
    /// <summary>The axis that the bowler spun the ball about: backwards for pace, sideways for spin.</summary>
    public Vector3 SpinAxis => DeliveryDial.Of(mBowlingUIController.CurrentDelivery) is { Kind: DialKind.Spin, IsSet: true } dial
        ? new Vector3(-0.6f, 0, dial.Side)
        : new Vector3(1, 0, -SwingValue);
}
