using Game.Backend;
using Game.Match;
using Game.Modes;
using Game.Services;
using Game.Tournaments;

namespace Game.Events;

/// <summary>The day's match between two clubs, as one of the players sees it.</summary>
internal sealed class LiveMatch(EventData of)
{
    private const GameMode Mode = GameMode.LIVETOURNAMENT_EVENT;

    public EventData Event => of;

    public LiveTournamentEventData Rules => of.Config.liveTournamentEventData;

    /// <summary>Two, unless the tables don't know the clubs.</summary>
    public IReadOnlyList<TeamDataContainer> Sides { get; } = [.. of.Config.mEventDetailData._TeamIds.Select(FindClub).OfType<TeamDataContainer>()];

    /// <summary>The club that the player has taken for the day; none until then.</summary>
    public TeamDataContainer? Taken => Sides.FirstOrDefault(club => club._TeamId == of.Progress._selectedTeamID);

    /// <summary>The lengths that may be played, as numbers of overs.</summary>
    public IReadOnlyList<int> Lengths { get; } = [.. of.Config.mEventDetailData._OverLimits.Where(QuickMatchEntry.kOvers.Contains)];

    public StadiumName Ground => Enum.TryParse<StadiumName>(of.Config.mEventDetailData._StadiumNames.FirstOrDefault(), out var ground) ? ground : default;

    public PaidEntry Entry { get; } = new(of.mEventId);

    /// <summary>So many more matches of today are free; none where all are.</summary>
    public int? FreeLeft => Rules.NoOFFreeEntry < 0 ? null : Math.Max(0, Rules.NoOFFreeEntry - of.Progress._noOfMatchPlayed);

    /// <summary>Later ones are paid for one by one.</summary>
    public bool IsEntryDue => FreeLeft == 0 && !Entry.IsPaid;

    public Cost Price => EventDoor.PriceOf(new() { _Type = Rules.entryCostType, _Value = Rules.entryCostValue }) ?? default;

    /// <summary>A match waits to be resumed. It may be that of an earlier day.</summary>
    public static bool IsUnderWay => QuickMatchPrefs.Load(Mode) is { IsMatchActive: true };

    public static TeamDataContainer? FindClub(int id) => StaticGameData.Instance.GetTeamInfo(id, GameMode.QUICK_MATCH);

    public TeamDataContainer OpponentOf(TeamDataContainer club) => Sides.First(other => other != club);

    /// <summary>Keeps the choice of a club. It holds until the day is over.</summary>
    public void Take(TeamDataContainer club) =>
        ProfileManager.Instance.SaveEventProgression(of.Progress with { _selectedTeamID = club._TeamId }, updateOnServer: true);

    /// <summary>Makes a match of it the one that is played next.</summary>
    /// <param name="overs">One of its lengths.</param>
    public void SetUp(TeamDataContainer own, int overs)
    {
        var (player, other) = (ProfileManager.Instance, OpponentOf(own));
        var length = (GameOvers)QuickMatchEntry.kOvers.ToList().IndexOf(overs);
        var light = QuickMatchEntry.TimeOfDay(Ground, Rules.teamType);
        player.SetGameDifficulty(Rules.gameDifficulty, Mode);
        player.SetQMTGameOvers((int)length, Mode);
        player.SetQMTStadium((int)Ground, Mode);
        new LiveStake
        {
            EventId = of.mEventId,
            End = GlobalTimer.Instance.GetCurrentDateTime() + of.TimeLeft,
            Side = own._TeamId,
            FeeKind = Price.Kind,
            Fee = Entry.Fee,
            WinPoints = Rules.GetMatchPoint(length, isMatchWin: true),
            LosePoints = Rules.GetMatchPoint(length, isMatchWin: false),
            Rewards = of.Config.m_LiveTournamantMatchRewards,
        }.Save();

        // The server takes points only from a match of which it knows.
        if (player.mUserProfile is { pUser: var user })
            GWManager.LiveTournament_SubmittScoreForMatch(of.mEventId, user, own._TeamId, 0, null);
        QuickMatchEntry.SetUp(new()
        {
            UserTeamId = own._TeamId,
            OpponentTeamId = other._TeamId,
            Overs = overs,
            GameDifficulty = (int)Rules.gameDifficulty,
            StadiumId = (int)Ground,
            StadiumMode = (int)light,
        }, Mode);
        AnalyticsEvent.LiveTournament_TeamSelectEvent(
            I2Utility.GetTermValue(own._DisplayName), I2Utility.GetTermValue(other._DisplayName), overs, $"{Rules.gameDifficulty}", $"{Ground}.{light}");
    }
}
