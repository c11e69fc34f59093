/*
 * Sorts events by stage and by kind, and tells a booster's states apart.
 */
namespace Game.Events;

public enum EventTypeEnum
{
    eCurrent,
    ePast,
    eFuture,
    eNone,
}

public enum EventCatagory
{
    LEAGUES_EVENT,
    TOURNAMENT_EVENT,
}

public enum BoosterState
{
    NOT_ACTIVATED,
    ACTIVATED,
    COOLDOWNTIME,
}
