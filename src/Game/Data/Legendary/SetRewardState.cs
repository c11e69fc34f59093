namespace Game.Data;

/// <summary>How far the reward of a legendary set has come. It only ever climbs, a step at a time.</summary>
public enum SetRewardState : byte
{
    Locked,
    CountingDown,
    Ready,
    Claimed,
}
