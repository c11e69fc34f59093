using Game.Match;

namespace Game.Data;

/// <summary>
/// A quick match as it was set up, from the choice of sides until it ends. The live tournament keeps one of its own,
/// so both can wait to be resumed at the same time.
/// </summary>
[StoredRecord]
public sealed class QuickMatchPrefs
{
    public int UserTeamId;
    public int OpponentTeamId;

    /// <summary>The number of overs an innings.</summary>
    public int Overs;
    public int GameDifficulty;

    /// <summary>Both elevens are picked and the match hasn't ended: it can be resumed.</summary>
    public bool IsMatchActive;
    public int StadiumId;
    public int StadiumMode;

    /// <summary>Places in the squads, in batting order.</summary>
    public List<int> UserPlayingXIIndices = [];
    public List<int> OpponentPlayingXIIndices = [];

    public static QuickMatchPrefs? Load(GameMode mode) => ObjectPrefsManager.Instance.Load<QuickMatchPrefs>(FileOf(mode));

    public static void Delete(GameMode mode) => ObjectPrefsManager.Instance.Delete<QuickMatchPrefs>(FileOf(mode));

    public void Save(GameMode mode) => ObjectPrefsManager.Instance.Save(this, FileOf(mode));

    private static string FileOf(GameMode mode) => mode == GameMode.LIVETOURNAMENT_EVENT ? "LiveQMGamePrefs" : "";
}
