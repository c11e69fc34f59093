using Game.Match;
using Game.Modes;
using Game.Services;

namespace Game.Tournaments;

/// <summary>The match whose elevens are being picked: a quick match, or one of the live tournament.</summary>
public sealed class ComingMatch(GameMode mode, QuickMatchPrefs prefs)
{
    /// <summary>The screen before the elevens.</summary>
    public int OpenedFrom => QuickMatchEntry.TeamSelectionOf(mode);

    private bool IsLive => mode == GameMode.LIVETOURNAMENT_EVENT;

    /// <summary>None when its settings couldn't be stored.</summary>
    public static ComingMatch? Of(GameMode mode) => QuickMatchPrefs.Load(mode) is { } prefs ? new(mode, prefs) : null;

    public TeamDataContainer Team(bool isOwn) => StaticGameData.Instance.GetTeamInfo(isOwn ? prefs.UserTeamId : prefs.OpponentTeamId, mode)!;

    public SavedEleven Saved(bool isOwn) => new(isOwn ? $"QM_U_{prefs.UserTeamId}" : $"QM_O_{prefs.OpponentTeamId}");

    /// <summary>False when the player can't.</summary>
    public bool Pay() => IsLive || EntryPrice.OfChosenMatch().Pay();

    /// <summary>With the opponent's eleven the match is complete, and can be resumed from now on.</summary>
    public void Keep(bool isOwn, IReadOnlyList<Cricketer> eleven)
    {
        List<int> places = [.. eleven.Select(player => StaticGameData.Instance.GetIndexInCricketerDataById(player._CricketerId, mode, isOwn))];
        Team(isOwn).SetCustomCricketerList([.. places]);
        if (isOwn)
            prefs.UserPlayingXIIndices = places;
        else
            (prefs.OpponentPlayingXIIndices, prefs.IsMatchActive) = (places, true);
        prefs.Save(mode);

        string[] names = [.. eleven.Select(static player => player._Name)];
        if (IsLive)
            AnalyticsEvent.LiveTournament_SquadEvent(!isOwn, hasContinued: true, names);
        else
            AnalyticsEvent.QMSquadEvent(!isOwn, GameEntryConfig.QuickMatchIndex, hasContinued: true, names);
    }

    public void Start()
    {
        var player = ProfileManager.Instance;
        AnalyticsCheck.Instance.LogEvent($"{player.GetGameDifficulty(mode)}_{(GameOvers)player.GetQMTGameOvers(mode)}".ToUpperInvariant(), []);
        if (IsLive && ModeFacts.Now.PlayingEvent() is { } live)
            PlayerPrefsPlus.SetInt("isEnter" + live.Id, 0);
        QuickMatchEntry.Enter(isFresh: true);
    }
}
