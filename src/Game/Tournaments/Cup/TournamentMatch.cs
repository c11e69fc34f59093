/*
 * Carries the player's next tournament fixture into a match, either fresh or resumed. A new one
 * goes through SetUp, then Keep is called with each side's eleven, and the opponent's marks the
 * match as active. A resumed one skips the picking and reuses the squads stored in the tournament
 * data. Both paths share Configure, which writes the settings to the profile and the match's entry
 * config.
 */
using Game.App.Screens;
using Game.Match;
using Game.Modes;
using Game.Services;

namespace Game.Tournaments;

/// <summary>The player's next fixture, on its way into the match scene.</summary>
public sealed class TournamentMatch(TournamentScheduler scheduler, Fixture fixture) : ComingMatch(GameMode.TOURNAMENTS)
{
    private readonly TournamentPrefs cup = scheduler.data;

    public override int OpenedFrom => UiScreenID.SCREEN_TOURNAMENT_MAINMENU_SCREEN;

    /// <summary>
    /// Needs both the mark set by Keep and a match index of zero or more in the slot.
    /// </summary>
    public bool CanBeResumed => cup.isMatchActive && scheduler.Slot.MatchIndex >= 0;

    protected override string ElevenKey => "TM";

    private TournamentType Type => scheduler.tournamentType;

    /// <summary>None when he has no fixture left.</summary>
    public static TournamentMatch? Next() =>
        TournamentScheduler.Instance is var scheduler && scheduler.HasTournamentStarted() && scheduler.GetMatchDataToPlay() is { } fixture ? new(scheduler, fixture) : null;

    /// <summary>Forgets the match that was played before. The elevens are picked next.</summary>
    public void SetUp()
    {
        // Stays false until the opponent's eleven is kept, so a game closed during the picking has
        // no match to resume.
        cup.isMatchActive = false;
        GameEntryConfig.DeleteDataFile(scheduler.GetTournamentKey());
        Configure(isNew: true);
    }

    public void Resume()
    {
        Configure(isNew: false);
        // A resumed match never passes through Keep, so the start event is sent here.
        FireMatchStartEvent();
        QuickMatchEntry.Enter();
    }

    protected override int TeamId(bool isOwn) => isOwn ? cup.userTeam : fixture.OpponentOf(cup.userTeam);

    /// <summary>
    /// Stores the picked places for one side and saves after each. Only the opponent's eleven makes
    /// the match active and sends the start event.
    /// </summary>
    protected override void Keep(bool isOwn, List<int> places, string[] names)
    {
        if (isOwn)
        {
            cup.userSquadIndices = places;
            AnalyticsEvent.QMSquadEvent(false, (int)Type, hasContinued: true, names);
        }
        else
        {
            (cup.oppSquadIndices, cup.isMatchActive) = (places, true);
            FireMatchStartEvent();
        }
        scheduler.SaveData();
    }

    private void Configure(bool isNew)
    {
        // The match and its reward read these two, which all tournaments share.
        var settings = cup.tournamentSettings;
        ProfileManager.Instance.SetGameDifficulty((GameDifficulty)settings.Difficulty, Mode);
        // The profile takes the position in kOvers, not the number of overs, so the setting has to
        // be one from that list.
        ProfileManager.Instance.SetQMTGameOvers(QuickMatchEntry.kOvers.ToList().IndexOf(settings.Overs), Mode);
        // A new match passes null squads because they are not picked yet; a resumed one passes
        // copies, so the entry config doesn't share the tournament's lists.
        GameEntryConfig.SetGameEntryConfig(
            isNew, Mode, GamePlayMode.BOTH, OfflineModeProfileData.ProfileDataFor.eForTournaments, scheduler.GetTournamentKey(),
            TeamId(isOwn: true), TeamId(isOwn: false), settings.Overs, (int)Type, (StadiumName)settings.StadiumId, (StadiumMode)settings.StadiumMode,
            isNew ? null : [.. cup.userSquadIndices], isNew ? null : [.. cup.oppSquadIndices]);
    }

    private void FireMatchStartEvent() => AnalyticsEvent.QMTournamentMatchStartEvent(
        Type.GetJourneyType(), "", $"{Type}", (int)Type, $"{StaticGameData.Instance.pIsTossDecision}",
        CupWords.Name(Team(isOwn: true)), CupWords.Name(Team(isOwn: false)), $"{(GameDifficulty)cup.tournamentSettings.Difficulty}");
}
