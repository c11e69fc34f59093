namespace Game.Data;

/// <summary>Where the player stands in one season of his career. A new record is one with the defaults.</summary>
[StoredRecord]
public sealed class SeasonModeGWData
{
    public string _UserSeasonEndDateTime = "";
    public string _MilestoneRewardEndDateTime = "";
    public string _CurrentSeasonID = "";
    public int _CurrentUserTeamID = -1;
    public int _LastUnlockMacthIndex = -1;
    public int _TotalMatchPlayCount;
    public int _TotalEarnedGrindCurrency;
    public int _TotalEarnedPremiumCurrency;
    public int _TotalTourParticipationCount;
    public int _TotalTourWinCount;
    public int _TotalTourMacthWinCount;
    public int _TotalEarnedXP;
    public int _TotalSixes;
    public int _TotalFours;
    public int _TotalRuns;
    public int _TotalWickets;
    public bool _TourComplete;
    public bool _TourReplay;
    public bool _IsFlagFirstEntry = true;
    public SeriesCompleteUserGWData _SeriesCompleteUserData = new();

    /// <summary>How often the player has had to begin with the first fixture: at his entry, after a trophy, with another club.</summary>
    public int RunsBegun;

    /// <summary>Of the runs of the season before this one, for the profile. So are the next two.</summary>
    public int EarlierRuns;
    public int EarlierFours;
    public int EarlierSixes;

    /// <summary>Forgets what is counted anew in every run of a season.</summary>
    public void ForgetFiguresOfRun()
    {
        (EarlierRuns, EarlierFours, EarlierSixes) = (EarlierRuns + _TotalRuns, EarlierFours + _TotalFours, EarlierSixes + _TotalSixes);
        (_TotalRuns, _TotalWickets, _TotalFours, _TotalSixes, _SeriesCompleteUserData) = (0, 0, 0, 0, new());
    }
}

/// <summary>The best players of a series that is over.</summary>
[StoredRecord]
public sealed class SeriesCompleteUserGWData
{
    public List<BestBatsmanData> mBatsmanData = [];
    public List<BestBowlerData> mBowlerData = [];
}
