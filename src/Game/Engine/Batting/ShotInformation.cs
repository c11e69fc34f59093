namespace Game.Engine;

/// <summary>The shots that a player may choose from for one direction.</summary>
public sealed class ShotInformation
{
    public List<ShotData> FrontFootShotInfo = [];
    public List<ShotData> BackFootShotInfo = [];

    public sealed class ShotData
    {
        public string ShotName = "";
        public int ShotIndex;
        public bool IsPremium;
    }
}
