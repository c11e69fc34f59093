using Game.Match;
using Game.Services;

namespace Game.Tournaments;

/// <summary>The match whose elevens are being picked.</summary>
public abstract class ComingMatch(GameMode mode)
{
    /// <summary>The screen before the elevens.</summary>
    public abstract int OpenedFrom { get; }

    /// <summary>False where others have a stake in the result: there the opponent bats in his own order.</summary>
    public virtual bool PicksOpponent => true;

    protected GameMode Mode => mode;

    /// <summary>Begins the keys under which its elevens are remembered.</summary>
    protected abstract string ElevenKey { get; }

    /// <summary>None when its settings couldn't be stored.</summary>
    public static ComingMatch? Of(GameMode mode) =>
        mode == GameMode.TOURNAMENTS ? TournamentMatch.Next()
        : QuickMatchPrefs.Load(mode) is { } prefs ? new ComingQuickMatch(mode, prefs)
        : null;

    public TeamDataContainer Team(bool isOwn) => StaticGameData.Instance.GetTeamInfo(TeamId(isOwn), mode)!;

    /// <summary>The star's one match has an eleven of its own.</summary>
    public SavedEleven Saved(bool isOwn) =>
        new($"{ElevenKey}_{(isOwn ? 'U' : 'O')}_{TeamId(isOwn)}{(isOwn && StarOffer.HasJoined(Team(isOwn)) ? "_STAR" : "")}");

    /// <summary>False when the player can't.</summary>
    public virtual bool Pay() => true;

    /// <summary>With the opponent's eleven the match is complete, and can be resumed from now on.</summary>
    public void Keep(bool isOwn, IReadOnlyList<Cricketer> eleven)
    {
        List<int> places = [.. eleven.Select(player => StaticGameData.Instance.GetIndexInCricketerDataById(player._CricketerId, mode, isOwn))];
        Team(isOwn).SetCustomCricketerList([.. places]);
        Keep(isOwn, places, [.. eleven.Select(static player => player._Name)]);
    }

    public virtual void Start()
    {
        var player = ProfileManager.Instance;
        AnalyticsCheck.Instance.LogEvent($"{player.GetGameDifficulty(mode)}_{(GameOvers)player.GetQMTGameOvers(mode)}".ToUpperInvariant(), []);
        QuickMatchEntry.Enter();
    }

    protected abstract int TeamId(bool isOwn);

    protected abstract void Keep(bool isOwn, List<int> places, string[] names);
}
