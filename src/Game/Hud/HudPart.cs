using Game.Engine;
using Game.Match;

namespace Game.Hud;

/// <summary>One thing on the HUD, with a template of its own. It does nothing by itself: the HUD above it says when.</summary>
public abstract class HudPart : Component
{
    protected MatchHud Hud => field ??= Object.GetComponentInParents<MatchHud>()!;

    protected BallPathController Path => Hud.Path;

    protected CoreEngineInterfaceScript Engine => Hud.Engine;

    protected GamePlayBase GamePlay => Hud.GamePlay;
}
