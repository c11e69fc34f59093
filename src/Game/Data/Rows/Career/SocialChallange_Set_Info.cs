namespace Game.Data;

public sealed class SocialChallange_Set_Info
{
    public int SetID;

    /// <summary>"A" for a set in use.</summary>
    public string Status = "";
}
