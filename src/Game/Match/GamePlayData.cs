using Game.Engine;

namespace Game.Match;

/// <summary>Holds the tuning of matches for the whole run.</summary>
public sealed class GamePlayData : Singleton<GamePlayData>
{
    public GamePlayParams _GamePlayParams =
        JsonHelper.RecordFromJson<GamePlayParams>(File.ReadAllText(ContentFolder.PathOf("tuning/match.json")))!;

    /// <summary>The directions in which practice and historical matches ask for a shot are not those of the others.</summary>
    public ShotSelectionData GetShotData() =>
        ProfileManager.Instance.mCurrGameMode is GameMode.LEGEND or GameMode.PRACTICE
            ? _GamePlayParams._RavloShotData
            : _GamePlayParams._OtherShotData;
}
