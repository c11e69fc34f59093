using Game.Engine;

namespace Game.Match;

/// <summary>The tuning that all matches share.</summary>
public sealed class GamePlayParams
{
    /// <summary>Beyond these a running batsman is home; along the pitch, as all the following.</summary>
    public float _WicketKeeperEndSafeZ = Pitch.StrikerZ;
    public float _NonStrikerEndSafeZ = 13.2f;

    /// <summary>Between these it is too close to call, and the third umpire looks.</summary>
    public float _WicketKeeperEndThridUmpireMinZ = -12.7f;
    public float _WicketKeeperEndThridUmpireMaxZ = -11.5f;
    public float _NonStrikerEndThridUmpireMinZ = 12.6f;
    public float _NonStrikerEndThridUmpireMaxZ = 13.8f;
}
