namespace Game.Pvp;

/// <summary>Where a season stands in time.</summary>
public enum SeasonTypeEnum
{
    eCurrent,
    ePast,
    eFuture,
}
