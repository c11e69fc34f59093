namespace Game.Data;

/// <summary>Pictures and addresses that the home screen shows.</summary>
public sealed partial class GlobalData
{
    /// <summary>1: shown; 2: shown but not open yet; else the premier league stands in its place.</summary>
    public int _ShowESportsTile;
    public string _eSports_HomeTile = "";
    public string _eSports_RegistrationTile = "";
    public string _chatURL = "";
    public string _photosURL = "";
    public string _videosURL = "";

    /// <summary>Where the live counter starts; empty means 2500.</summary>
    public string _BaseValueLiveCount = "";
    public string _eLiveEventTileImageLink = "";
    public string _eLiveEventRewardImageLink = "";
    public string _eLiveEventRewardPopupImageLink = "";

    /// <summary>1: the live tournament asks for an update of the game first.</summary>
    public int _harLuneUpdate;

    /// <summary>The game's page in the shop, for updates and ratings.</summary>
    public string _URLForUpdate = "";
}
