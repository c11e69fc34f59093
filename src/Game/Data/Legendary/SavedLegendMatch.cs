using Game.App.Screens;
using static Game.Match.ScoreCard;

namespace Game.Data;

/// <summary>The one legendary match that was left unfinished. No other can begin until it is played out or given up.</summary>
public static class SavedLegendMatch
{
    /// <summary>The object file with its balls. Without the id it counts for nothing.</summary>
    public const string BallsFile = "KEY_LAST_SAVED_LEGEND_MATCH_DATA";

    /// <summary>What the player pays when he begins a match.</summary>
    public const int Energy = 1;

    private const string IdKey = "KEY_LAST_SAVED_LEGEND_MATCH_ID";
    private const string TargetKey = "KEY_MATCH_DATA_LEGENDARYMODE";

    /// <summary>The <see cref="LegendaryPlace.Key"/> of the match; empty when there is none.</summary>
    public static string Id
    {
        get => PlayerPrefsPlus.GetString(IdKey);
        set => PlayerPrefsPlus.SetString(IdKey, value);
    }

    /// <summary>Where it stands on the timeline. One that is no longer there, or asks for another target by now, is forgotten, and its energy is back.</summary>
    public static LegendaryPlace? Find()
    {
        if (Id.Length == 0)
            return null;
        if (LegendaryPlace.FromKey(Id) is { IsMatch: true } place)
        {
            if (PlayerPrefsPlus.GetString(TargetKey).Length == 0)
                NoteTarget(place);
            if (PlayerPrefsPlus.GetString(TargetKey) == place.Match.TargetText)
                return place;
        }
        Delete();
        ProfileManager.Instance.AddEnergy(Energy);
        ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_STORY_MATCH_CHANGED"));
        return null;
    }

    /// <summary>Remembers what the match asks for as it begins.</summary>
    public static void NoteTarget(LegendaryPlace place) => PlayerPrefsPlus.SetString(TargetKey, place.Match.TargetText);

    /// <summary>The id is stored only when the balls are.</summary>
    public static void Save(string id, List<BallResultData> balls)
    {
        if (ObjectPrefsManager.Instance.Save(new Innings { Id = id, Balls = balls }, BallsFile))
            Id = id;
    }

    /// <summary>The balls played so far; none unless it is the match that was saved.</summary>
    public static List<BallResultData> BallsOf(string id) =>
        Id == id && ObjectPrefsManager.Instance.Load<Innings>(BallsFile) is { } saved && saved.Id == id ? saved.Balls : [];

    public static void Delete()
    {
        PlayerPrefsPlus.DeleteKey(IdKey);
        PlayerPrefsPlus.DeleteKey(TargetKey);
    }

    [StoredRecord]
    private sealed class Innings
    {
        public string Id = "";
        public List<BallResultData> Balls = [];
    }
}
