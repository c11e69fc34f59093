using Game.Modes;
using Game.Services;

namespace Game.Tournaments;

/// <summary>The tournament that the player is looking at or playing. Each of the others waits in a file of its own.</summary>
public sealed partial class TournamentScheduler : PlayerSingleton<TournamentScheduler>
{
    public TournamentType tournamentType { get; private set; }

    /// <summary>There once a type is chosen.</summary>
    public TournamentPrefs data { get; private set; } = null!;

    public PointsTables Tables => new(data);

    /// <summary>Where its unfinished match waits.</summary>
    public MatchSlot Slot => new(OfflineModeProfileData.ProfileDataFor.eForTournaments, GetTournamentKey());

    private static ObjectPrefsManager Files => ObjectPrefsManager.Instance;

    /// <summary>Takes up what is saved of it. Without that it is a new one, of which nothing is saved until it starts.</summary>
    public void SetTournamentType(TournamentType type)
    {
        StaticGameData.Instance.FetchTournamentQMRelatedData();
        var row = StaticGameData.Instance.mList_TournamentConfig.Single(row => row.ID == type);
        tournamentType = type;
        data = Files.Load<TournamentPrefs>(row.PersistentFile) ?? TournamentPrefs.Of(row);
        (data.PersistentFile, data.trophyImageName) = (row.PersistentFile, row.TrophyImageName);
        if (!HasTournamentStarted())
            ActiveTournaments.Remove(type);
    }

    public bool HasTournamentStarted() => data is { fixtures.Count: > 0 };

    /// <summary>Draws the fixtures of a new tournament; in any, plays the others' matches up to the player's next one.</summary>
    public void StartTournament()
    {
        if (!HasTournamentStarted())
            FixtureDraw.Make(data);
        new TournamentResults(data).DecideNonUserWinner();
        ActiveTournaments.Add(tournamentType);
        SaveData();

        // The file is written first: a game killed in between takes the fee at the next opening, and never twice.
        if (data.entryFee > 0)
            ProfileManager.Instance.PayOnce($"cup-{data.entryId}-fee", () => ProfileManager.Instance.ConsumeTournamentTickets(data.entryFee, aTag: SyncPoint.TAG_WALLET));
    }

    public void SaveData() => Files.Save(data, data.PersistentFile);

    /// <summary>Throws it away with its unfinished match, and leaves a new one of the same type.</summary>
    public void DeleteOldTournamnet()
    {
        Slot.Close();
        GameEntryConfig.DeleteDataFile(GetTournamentKey());
        Files.Delete<TournamentPrefs>(data.PersistentFile);
        SetTournamentType(tournamentType);
    }

    public string GetTournamentKey() => $"Tournaments{tournamentType}";

    public string GetTrophyTexturePath() => "pictures/trophies/" + data.trophyImageName;

    public bool HasSuperSeries() => data.standingsSuperSeries.Count > 0;

    /// <summary>The player's next match; none when he is out, or his next opponent isn't known yet.</summary>
    public Fixture? GetMatchDataToPlay() => data.fixtures.Find(match => match.Has(data.userTeam) && match is { IsOutOfGamePlay: false, HasTeams: true });

    public List<Fixture> GetFixturesOfGroup(int group) => data.fixtures.FindAll(match => match.Group == group);

    public List<Fixture> GetFixturesOfKnockoutStage() => data.fixtures.FindAll(static match => match.StageType == TournamentStage.KnockOut);

    /// <summary>Some fixture of that stage has both its teams.</summary>
    public bool HasReached(TournamentStage stage) => data.fixtures.Exists(match => match.StageType == stage && match.HasTeams);

    public int GetTotalMatchesPlayed(int team) => data.fixtures.Count(match => match.Has(team) && match.IsDecided);

    public int GetTotalMatchesWon(int team) => data.fixtures.Count(match => match.Winner == team);

    public int GetTotalMatchesTied(int team) => data.fixtures.Count(match => match.Has(team) && match.Winner == MATCH_TIE);

    public int GetTotalMatchesLost(int team) => GetTotalMatchesPlayed(team) - GetTotalMatchesWon(team) - GetTotalMatchesTied(team);

    protected override void Created()
    {
        base.Created();
        QMTStateApplyGameRule.OnTournamentMatchDecided.Add(Book);
        GamePlayQuickPlayMode.OnTournamentMatchClosed.Add(BookForfeit);
        ModeFacts.Now.Tournament = () => (tournamentType, tournamentType.GetJourneyType());
        ModeFacts.Now.TournamentStanding = () =>
            HasTournamentStarted() && Tables.GetTeamPerformance(data.userTeam) is var row ? ($"{row.points}", PointsTables.Text(row.NetRunRate)) : ("", "");
    }

    private void Book(PlayedMatch played) => Book(played.Winner, played.Loser, played.IsTie, played.BattedFirst.TeamId);

    // A match that is closed without having been decided was given up.
    private void BookForfeit()
    {
        if (HasTournamentStarted() && GetMatchDataToPlay() is { } match)
            Book(new(match.OpponentOf(data.userTeam), 0, 0, 0), new(data.userTeam, 0, 0, 0), isTie: false, battedFirst: null);
    }

    private void Book(PlayedMatch.Side winner, PlayedMatch.Side loser, bool isTie, int? battedFirst)
    {
        if (data is not { isMatchActive: true } || GetMatchDataToPlay() is not { } match)
            return;
        data.isMatchActive = false;
        new TournamentResults(data).SetMatchWinner(match, winner, loser, isTie, battedFirst);
        SaveData();
    }
}
