namespace Game.Services;

/// <summary>An analytics event that stays out of the second sink.</summary>
public sealed class AppServicesEvents
{
    public string _EventsName = "";
}
