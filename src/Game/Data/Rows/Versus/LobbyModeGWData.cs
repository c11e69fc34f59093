namespace Game.Data;

/// <summary>The eleven that the player meets his friends with, and how far he is in their challenges.</summary>
public sealed class LobbyModeGWData
{
    /// <summary>Cricketer ids in batting order.</summary>
    public int[] _LineUp = TeamDataContainer.EmptyEleven();
    public int MY_TEAM_ID = 1;

    /// <summary>He has confirmed an eleven at least once.</summary>
    public bool MY_TEAM_SELECT;
    public int _BattingPower;
    public int _BowlingPower;
    public List<SocialChallange_ChallangesFetch> mSocialChallanges = [];

    /// <summary>When the next challenges come.</summary>
    public string _SocialChallegeTimerKey = "";
    public int version;
}
