namespace Game.Services;

/// <summary>A reminder that the device may show while the game is closed.</summary>
public sealed class NotificationsInfo
{
    public int _ID;
    public string _TriggerPoint = "";
    public string _Title = "";
    public string _Body = "";
    public int _Time;
    public string _Priority = "";
}
