namespace Game.Services;

/// <summary>An analytics event that stays out of the second sink.</summary>
public sealed class FirebaseEvents
{
    public string _EventsName = "";
}
