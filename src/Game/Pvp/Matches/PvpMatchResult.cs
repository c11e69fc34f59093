using Game.Match;
using Game.Modes;
using static Game.Match.GameResult;

namespace Game.Pvp;

/// <summary>
/// What a match of the season has brought. Its defeat is booked when it begins, so a match that is left is lost; the rest is worked out
/// and booked at the decision, in one piece. The screens only show it.
/// </summary>
public sealed record PvpMatchResult
{
    /// <summary>The next streak that the season's screens show grows before the player's eyes.</summary>
    public const string FreshStreakKey = "KEY_PVP_MATCH_WON_STREAK";

    private const int Cycle = StaticGameData.mPVPWinstreakModulus;

    public required GameResult Result { get; init; }

    /// <summary>With a wager, and without a streak.</summary>
    public required bool IsChampions { get; init; }

    public required PvpSeasonData Season { get; init; }

    public required PvpSeasonMMData Rival { get; init; }

    public required MatchStats Stats { get; init; }

    /// <summary>League points won; after a defeat those that were lost.</summary>
    public required int Points { get; init; }

    public long PointsBefore { get; init; }

    public long PointsAfter => Math.Max(0, PointsBefore + (Result == LOST ? -Points : Points));

    /// <summary>Wins in a row before the match, and after it.</summary>
    public int StreakBefore { get; init; }

    public int Streak { get; private set; }

    /// <summary>The stage of the streak that the match was about.</summary>
    public int StreakSlot => (Result == WON ? Streak - 1 : StreakBefore) / Cycle + 1;

    /// <summary>How many of its steps are reached.</summary>
    public int Step => Streak - (StreakSlot - 1) * Cycle;

    /// <summary>What each of them pays.</summary>
    public List<PvpSingleWinstreakReward> Steps => PvpSeasonData.GetPvPTierWinstreakData(League, StreakSlot);

    public required int League { get; init; }

    /// <summary>What the step that he has reached has paid.</summary>
    public List<PvpSingleReward> StreakRewards { get; private set; } = [];

    public int ChampionTickets => Result == LOST || IsChampions ? 0 : Settings._PvpModeBonusChampTicketCount;

    /// <summary>Of the wager.</summary>
    public int Coins => !IsChampions ? 0 : Result switch
    {
        WON => Settings._PvpModeWagerReward[League - 1],
        TIE => Settings._PvpModeWagerBase[League - 1],
        _ => 0,
    };

    /// <summary>Gems for a streak that this defeat has broken; none when there is nothing to keep, and when no match begins any more in the round, with which every streak ends.</summary>
    public int? SecureCost => Result == LOST && !IsChampions && StreakBefore > Streak && GlobalTimer.Instance.GetCurrentDateTime() < RoundEnd - PvpSeasonData.Buffer
        ? Steps.ElementAtOrDefault(StreakBefore % Cycle)?.winstreakSecureCost
        : null;

    public required DateTime RoundEnd { get; init; }

    /// <summary>Of the match that has begun, for whoever never sees its result.</summary>
    public static IEnumerable<LocalizationKey> CostOfDefeat
    {
        get
        {
            var record = Keeper.GetPvpModeGwData();
            if (record._OpenMatch is { PointsTaken: > 0 and var points })
                yield return new("KEY_PVP_LEFT_POINTS", record._CurrentTrophy + points, record._CurrentTrophy);
            if (record._OpenMatch is { WinStreak: var streak } && streak > record._CurrentWinStreak)
                yield return new("KEY_STREAK_LOST", streak, record._CurrentWinStreak);
            if (Player.mCurrPVPGameMode == GamePVPMode.CHAMP_PVP)
                yield return new("KEY_PVP_LEFT_WAGER", Settings._PvpModeWagerBase[record._CurrentLeague - 1]);
        }
    }

    private static ProfileManager Player => ProfileManager.Instance;

    private static PvpModeGlobalData Settings => StaticGameData.Instance.mPvpModeGlobalData;

    private static PvpModeData Keeper => StaticGameData.Instance.GetPvpModeData();

    /// <summary>Books the match as lost, with all that it costs: the entry, a match of everybody who is hired, the points and the streak.</summary>
    public static void Begin(PvpSeasonData season, PvpSeasonMMData rival) => Player.Together(() =>
    {
        StaticGameData.Instance.UpdateHireCricketerCount();
        var (record, isChampions) = (Keeper.GetPvpModeGwData(), Player.mCurrPVPGameMode == GamePVPMode.CHAMP_PVP);
        var stake = Math.Min(record._CurrentTrophy, PvpPoints.Of(LOST, record._CurrentLeague, PvpTeam.Rating, rival.team_rating));
        PvpReports.PointsAreCounted(season, rival, LOST, "PRE_RESULT");
        record._OpenMatch = new() { PointsTaken = stake, WinStreak = record._CurrentWinStreak, RoundEnd = season.RoundEnd };
        if (isChampions)
            TakeWager(record);
        else
            record._IsEntryPaid = false;
        record._CurrentTrophy -= stake;
        record._CurrentMatchCount++;
        if (!isChampions)
            record._CurrentWinStreak = record._CurrentWinStreak / Cycle * Cycle;
        Keeper.SavePvpModeGwData(record, updateOnServer: true);
        PvpScorePost.Stake(season, stake);
    });

    /// <summary>None for a match that no season knows of, and for one that is booked.</summary>
    internal static PvpMatchResult? Book(GamePlayVersusMode match, PvpSeasonData season, PvpSeasonMMData rival)
    {
        var record = Keeper.GetPvpModeGwData();
        if (record._OpenMatch is not { } open)
            return null;
        var isChampions = Player.mCurrPVPGameMode == GamePVPMode.CHAMP_PVP;
        var points = PvpPoints.Of(match.pResult, record._CurrentLeague, PvpTeam.Rating, rival.team_rating);
        var result = new PvpMatchResult
        {
            Result = match.pResult,
            IsChampions = isChampions,
            Season = season,
            Rival = rival,
            Stats = StatsOf(match),
            RoundEnd = open.RoundEnd,
            League = record._CurrentLeague,
            PointsBefore = record._CurrentTrophy + open.PointsTaken,
            Points = match.pResult == LOST ? (int)open.PointsTaken
                : isChampions ? (int)Math.Round((float)Settings._PvpModeLpMultiplier[record._CurrentLeague - 1] * points)
                : points,
            StreakBefore = open.WinStreak,
            Streak = match.pResult == LOST ? record._CurrentWinStreak : open.WinStreak + (match.pResult == WON && !isChampions ? 1 : 0),
        };
        Player.Together(() => result.Book(match.mScoreCard.mScore, season, open));
        return result;
    }

    /// <summary>Buys the broken streak back.</summary>
    /// <returns>False, and nothing has changed, when he hasn't so many gems.</returns>
    public bool Secure()
    {
        var isPaid = false;
        Player.Together(() =>
        {
            if (SecureCost is not { } cost || !new Cost(RewardTypeEnum.ePremium, cost).TryPay())
                return;
            isPaid = true;
            Streak = StreakBefore;
            var record = Keeper.GetPvpModeGwData();
            record._CurrentWinStreak = Streak;
            Keeper.SavePvpModeGwData(record, updateOnServer: true);
        });
        return isPaid;
    }

    // He may have paid in a higher league.
    private static void TakeWager(PvpModeGWData record)
    {
        if (record._WagerPaid - Settings._PvpModeWagerBase[record._CurrentLeague - 1] is > 0 and var tooMuch)
            Player.AddGrindCurrency(tooMuch);
        record._WagerPaid = 0;
    }

    private static MatchStats StatsOf(GamePlayVersusMode match)
    {
        var taken = match.Boosters;
        var (balls, scores, hits) = (taken.TakenOf(eBoosterType.BONUS_BALL), taken.TakenOf(eBoosterType.DOUBLE_SCORE), taken.TakenOf(eBoosterType.FREE_HIT));
        return new(match.mScoreCard, balls, scores, hits, balls + scores + hits);
    }

    private void Book(Matchscore innings, PvpSeasonData season, PvpOpenMatch open)
    {
        var record = Keeper.GetPvpModeGwData();
        record._OpenMatch = null;
        (record._CurrentTrophy, record._CurrentWinStreak) = (PointsAfter, Streak);
        (record._CurrentBallPlay, record._CurrentRun, record._CurrentWicket) = (innings.mBall, innings.mRun, innings.mWicket);
        PvpForm.Enter(record, Result == LOST ? 0 : Points);
        Keeper.SavePvpModeGwData(record, updateOnServer: true);
        PvpScorePost.Result(season, record, Rival, Result == LOST ? 0 : open.PointsTaken + Points, Result == LOST ? 0 : Points);
        if (Result == WON && !IsChampions && Steps.ElementAtOrDefault(Step - 1) is { } step)
            StreakRewards = [.. step.lstPvpRewards.Where(static reward => reward.iRewardCnt > 0).Select(Gifts.Due)];
        foreach (var reward in StreakRewards)
            Gifts.Give(reward.iRewardId, reward.iRewardCnt);
        if (ChampionTickets > 0)
            Gifts.Give(StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForChampionTicket, ChampionTickets);
        if (Coins > 0)
            Player.AddGrindCurrency(Coins, aTag: SyncPoint.TAG_WALLET);
        PvpTutorial.FinishMatch();
        if (Result == WON && !IsChampions)
            PlayerPrefsPlus.SetBool(FreshStreakKey, true);
    }
}
