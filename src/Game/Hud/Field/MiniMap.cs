using System.Numerics;
using Framework.Ui;
using Game.Engine;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Hud;

/// <summary>The ground from above, as the bowler has it before him: a dot for each of the fielding side, and one for the ball.</summary>
public sealed class MiniMap : HudPart
{
    /// <summary>Points. Somebody who only shifts his weight isn't worth drawing the map again.</summary>
    private const float LeastMove = 0.5f;

    /// <summary>Reaches from rope to rope.</summary>
    public Panel _Ground = null!;
    public UiTemplate _PfMinimapIcon = null!;
    public Widget BallIcon = null!;
    public SlideAway _Slide = null!;

    private readonly List<Widget> rectImageIconList = [];

    internal void Follow()
    {
        if (!IsActive)
            return;
        var fielders = Engine.coreFieldingScriptRef.fielders;
        while (rectImageIconList.Count < fielders.Length)
            rectImageIconList.Add(_PfMinimapIcon.Create<Widget>(_Ground.Object));
        for (var fielder = 0; fielder < fielders.Length; fielder++)
            Place(rectImageIconList[fielder], fielders[fielder].Transform.Position);
        BallIcon.Object.IsActive = Engine.currGameState is not (CEI_GAMESTATE.WAITFORSTARTBOWLING or CEI_GAMESTATE.USER_CONTROL_ON);
        if (BallIcon.IsActive)
            Place(BallIcon, Engine.GetBallPos().Position);
    }

    // What has gone over the rope stays on it.
    private void Place(Widget dot, Vector3 onGround)
    {
        var place = -new Vector2(onGround.X, onGround.Z) / Pitch.Rope;
        place *= _Ground.Width.Value / 2 / MathF.Max(1, place.Length());
        if (Vector2.Distance(place, dot.Offset) >= LeastMove)
            dot.Offset = place;
    }
}
