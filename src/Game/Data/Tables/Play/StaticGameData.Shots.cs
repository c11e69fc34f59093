using Game.Engine;

namespace Game.Data;

/// <summary>The shots of the batsmen, and what becomes of the ball.</summary>
public sealed partial class StaticGameData
{
    public TimingDataHolder mTimingDataHolder = new();
    public TimingDataHolder mTimingDataHolderQMT = new();

    private BattingShotMeta mBattingShotMeta = new();
    private BattingShotOutputHolder? mBattingShotOutputHolderRemote;

    /// <summary>The batting tuning in force: the one set from afar, else the game's own.</summary>
    public BattingShotOutputHolder GetBattingShotOutputHolderObj() => mBattingShotOutputHolderRemote ?? BattingTuning.BuiltIn;

    /// <summary>The name of a shot; an unknown one counts as the first.</summary>
    public string GetShotClipName(int shotIndex)
    {
        var shots = GetBattingShotOutputHolderObj()._ListBattingForceDataHolder;
        return shots[shotIndex >= 0 && shotIndex < shots.Count ? shotIndex : 0]._ShotName;
    }

    /// <summary>The shots of a type into a direction that a player may choose from.</summary>
    public ShotInformation GetShotInformation(int shotType, int shotDirection)
    {
        var information = new ShotInformation();
        foreach (var shot in mBattingShotMeta.shotMetaData)
            if (shot.ShotType == shotType && shot.ShotDirection == shotDirection && shot.ShotIndex != BattingAIDataHolder.NoShot)
                (shot.FootType == 0 ? information.FrontFootShotInfo : information.BackFootShotInfo).Add(
                    new ShotInformation.ShotData { ShotName = shot.ShotDisplayName, ShotIndex = shot.ShotIndex, IsPremium = shot.IsPremium });
        return information;
    }
}
