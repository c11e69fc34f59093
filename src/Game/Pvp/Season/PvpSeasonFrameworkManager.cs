using Game.Backend;
using Game.Economy;
using Game.Match;
using Game.Modes;
using Game.Services;
using Hub = Game.Backend.Events.PvpSeason;

namespace Game.Pvp;

/// <summary>
/// The season against others: fetches it with its leagues, brings the player to his board, and calls him back from wherever he is
/// in it when a round or the season ends. Every question is answered once, unless the asker is gone or hidden by then.
/// </summary>
public sealed class PvpSeasonFrameworkManager : PlayerSingleton<PvpSeasonFrameworkManager>
{
    private const string SeasonTag = "SEASON";
    private const string AllSeasonsTag = "SEASONS";
    private const string DetailTag = "SEASON_DETAIL";
    private const string JoinTag = "SEASON_JOIN";
    private const string BoardTag = "SEASON_LB";
    private const string StatusTag = "SEASON_USER_STATUS";
    private const string HallTag = "TAG_SEASON_HOF";

    /// <summary>The server's refusal of a board on which the player has no place.</summary>
    private const int NotOnBoard = 1400008;

    /// <summary>A round has ended: all who play in it change to their new leagues.</summary>
    public readonly Signal AdvancementStarted = new();

    public readonly Signal SeasonEnded = new();

    private readonly PvPCardPackData cardPacks = new();
    private readonly SharedQuestion<ResponseTypeEnum> question = new();
    private DateTime? roundEnd;

    /// <summary>The season of the match that has begun.</summary>
    private PvpSeasonData? playing;

    /// <summary>The running season; none before it is fetched, and after it has ended.</summary>
    public PvpSeasonData? mPlayingSeason { get; private set; }

    /// <summary>Its leagues from the lowest up. They outlast it: the player is still to hear what he has won in his.</summary>
    public IReadOnlyList<PvpSeasonDetailData> mSeasonDetailList { get; private set; } = [];

    public PvpMatchMaking Opponents { get; private set; } = null!;

    /// <summary>The league in which the player stands; none before the season is fetched.</summary>
    public PvpSeasonDetailData? League => GetTierData(Record._CurrentLeague);

    /// <summary>What the last match has brought; the result screens show it.</summary>
    public PvpMatchResult? LastResult { get; private set; }

    /// <summary>The match that is being played belongs to a season.</summary>
    public static bool IsPlaying => Record._OpenMatch != null;

    private static PvpModeGWData Record => StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData();

    private static GWUser? User => InternetReachabilityVerifier.IsVerified ? ProfileManager.Instance.mUserProfile?.pUser : null;

    /// <param name="tier">1 is the lowest.</param>
    public PvpSeasonDetailData? GetTierData(int tier) => mSeasonDetailList.ElementAtOrDefault(tier - 1);

    /// <summary>No match may begin any more: the round is about to end.</summary>
    public bool GetBufferTimeFlag() => mPlayingSeason is { IsRoundClosing: true };

    /// <summary>Fetches the season and its leagues, if they aren't there. Answers eSuccess, eNoSeason or eNoInternet, perhaps before it returns.</summary>
    public void RequestForSeason(Component asker, Action<ResponseTypeEnum> answered)
    {
        if (mPlayingSeason is { IsOutdated: true })
            UnloadSeason();
        if (User is not { } user)
        {
            answered(ResponseTypeEnum.eNoInternet);
            return;
        }
        // On another machine he has learned it all already.
        ProfileManager.Instance.SynchPvpModeFtue();
        if (mPlayingSeason != null && mSeasonDetailList.Count > 0)
        {
            answered(ResponseTypeEnum.eSuccess);
            return;
        }
        if (!question.IsFirst(asker, answered))
            return;
        OneReply.Await(Hub.OnAllSeasonRetrieved, Hub.OnAllSeasonRequestFailed, SeasonTag, Took, static error => Instance.question.Answer(OutcomeOf(error)));
        GWManager.FetchAllSeason(user, 0, 1, SeasonTag);
    }

    /// <summary>The running season with the one before it and the next.</summary>
    public void RequestForAllSeasons(Component asker, Action<ResponseTypeEnum, List<PvpSeasonData>> answered)
    {
        if (User is not { } user)
        {
            answered(ResponseTypeEnum.eNoInternet, []);
            return;
        }
        OneReply.Await(Hub.OnAllSeasonRetrieved, Hub.OnAllSeasonRequestFailed, AllSeasonsTag, seasons => Answer(ResponseTypeEnum.eSuccess, seasons), error => Answer(OutcomeOf(error), []));
        GWManager.FetchAllSeason(user, 0, 3, AllSeasonsTag);

        void Answer(ResponseTypeEnum outcome, List<GWPvpSeason> seasons)
        {
            if (asker.IsActive)
                answered(outcome, seasons.ConvertAll(static found => new PvpSeasonData(found)));
        }
    }

    /// <summary>
    /// Brings him to his board: fetches the season and joins it where he isn't in it, also again after a round. Tells the rows of the
    /// board from the first rank on. What the last round has brought him, if he has played in it, is kept in <see cref="RoundNews"/>.
    /// </summary>
    public void Visit(Component asker, Action<ResponseTypeEnum, List<GWPvpSeasonLB>> answered)
    {
        RequestForSeason(asker, outcome =>
        {
            if (outcome == ResponseTypeEnum.eSuccess)
                RequestForSeasonLB(asker, OnBoard);
            else
                answered(outcome, []);
        });

        void OnBoard(ResponseTypeEnum outcome, List<GWPvpSeasonLB> rows)
        {
            if (mPlayingSeason == null)
                answered(ResponseTypeEnum.eNoSeason, []);
            else if (outcome == ResponseTypeEnum.eNotEligibleForLB || (outcome == ResponseTypeEnum.eSuccess && !mPlayingSeason.mIsParticipated))
                RequestForUserStatus(asker, LearnNews);
            else
                answered(outcome, rows);
        }

        void LearnNews(GWPvpSeasonUserStatus? status)
        {
            if (status is { } news)
            {
                if (mPlayingSeason is { mIsParticipated: false })
                    RoundNews.KeepSeasonEnd(news);
                else if (Record._CurrentMatchCount > 0)
                    RoundNews.Keep(news);
            }
            JoinSeason(asker, joined =>
            {
                if (joined == ResponseTypeEnum.eSuccess)
                    RequestForSeasonLB(asker, answered);
                else
                    answered(joined, []);
            });
        }
    }

    /// <summary>His board, from the first rank on. eNotEligibleForLB: he hasn't joined, or the round has ended.</summary>
    public void RequestForSeasonLB(Component asker, Action<ResponseTypeEnum, List<GWPvpSeasonLB>> answered)
    {
        if (User is not { } user || mPlayingSeason is not { } season)
        {
            answered(ResponseTypeEnum.eNoInternet, []);
            return;
        }
        OneReply.Await(Hub.OnSeasonLBRetrieved, Hub.OnSeasonLBRetrievalFailed, BoardTag, Took, Failed);
        GWManager.FetchSeasonLeaderBoard(user, season.mSeasonId, 0, League?.tier_player_bucket_limit ?? 0, BoardTag);

        void Took(List<GWPvpSeasonLB> rows)
        {
            if (rows.Find(static row => row.local_user) is { tier_id: > 0 } own)
                UpdateSeasonPlayerInfo(own.trophy, own.tier_id);
            if (asker.IsActive)
                answered(ResponseTypeEnum.eSuccess, rows);
        }

        void Failed(GWException error)
        {
            if (asker.IsActive)
                answered(error.err_code == NotOnBoard ? ResponseTypeEnum.eNotEligibleForLB : ResponseTypeEnum.eNoInternet, []);
        }
    }

    /// <summary>What the end of his last round has brought him, perhaps in an earlier season; none when he hasn't finished one, and when the server doesn't answer.</summary>
    public void RequestForUserStatus(Component asker, Action<GWPvpSeasonUserStatus?> answered) =>
        Ask(Hub.OnSeasonUserStatus, asker, answered, static (user, season) => GWManager.FetchUserStatus(Record._CurrentSeasonID is { Length: > 0 } last ? last : season.mSeasonId, user, StatusTag));

    /// <summary>The best of this season; none when the server doesn't answer.</summary>
    public void RequestForCurrentSeasonHOF(Component asker, Action<GWPvpSeasonHOF?> answered) =>
        Ask(Hub.OnSeasonHOF, asker, answered, static (user, season) => GWManager.FetchHOF(season.mSeasonId, user, HallTag));

    /// <summary>The best of earlier seasons, the last one first; none when the server doesn't answer.</summary>
    public void RequestForAllSeasonHOF(Component asker, Action<List<GWPvpSeasonHOF>?> answered)
    {
        var limits = StaticGameData.Instance.mPvpModeGlobalData;
        Ask(Hub.OnAllSeasonHOF, asker, answered, (user, season) => GWManager.FetchAllHOF(season.mSeasonId, user, limits._PvpHOFLimit, limits._PvpHOFLBLimit, HallTag));
    }

    /// <summary>Takes a place on a board. In a new season his record begins anew; after a round his form and his streak do.</summary>
    public void JoinSeason(Component asker, Action<ResponseTypeEnum> answered)
    {
        if (User is not { } user || mPlayingSeason is not { } season)
        {
            answered(ResponseTypeEnum.eNoInternet);
            return;
        }
        Hub.OnSeasonJoined.Add(Joined);
        Hub.OnSeasonJoinFailed.Add(Failed);
        season.mGWSeason.JoinSeason(user, JoinTag);

        void Joined(bool isJoined, string id, string? tag)
        {
            if (tag != JoinTag)
                return;
            BeginRound(season);
            Answer(ResponseTypeEnum.eSuccess);
        }

        void Failed(GWException error, DateTime startTime, DateTime currentTime, double waitTime) => Answer(ResponseTypeEnum.eNoInternet);

        void Answer(ResponseTypeEnum outcome)
        {
            Hub.OnSeasonJoined.Remove(Joined);
            Hub.OnSeasonJoinFailed.Remove(Failed);
            if (asker.IsActive)
                answered(outcome);
        }
    }

    /// <summary>Makes it the match that is played next, against whoever was found last, and books what it costs.</summary>
    public void BeginMatch()
    {
        (playing, LastResult) = (mPlayingSeason!, null);
        var (rival, league, player) = (Opponents.Opponent!, League!, ProfileManager.Instance);
        var match = StaticGameData.Instance.GetPvpModeMatchData();
        (match._BallsToPlay, match._BoosterPerMatch, match._PowerPlay) = (league.BallsToPlay, league.booster_par_match, league.power_play);
        (match._StadiumSceneName, match._IsNightMode) = (league.stadium_name, league.stadium_name.Contains("Night"));
        (match._OpponentTeamId, match._RivalLineUp, match._RivalName) = (rival.teamId, rival.teamLineUp, rival.display_name);
        (match._TargetScore, match._OpponentWicketLost, match._OpponentPlayedBalls) = (rival.run, rival.wicket, rival.ballplay);
        (player.mCurrPlayingMatchData, player.mCurrGameMode) = (match, GameMode.PVP);
        PvpMatchResult.Begin(playing, rival);
        match.CostOfDefeat = [.. PvpMatchResult.CostOfDefeat];
        MatchUnderWay.Begin(match);
        Opponents.Meet();
    }

    public void UnloadSeason() => (mPlayingSeason, roundEnd) = (null, null);

    protected override void Created()
    {
        base.Created();
        Opponents = new(this);
        VersusRules.OnRaceDecided.Add(Book);
        ModeFacts.Now.Tier = () => League?.tier_name ?? "";
        PvpPackOffers.Slots = cardPacks;
        InGameStoreManager.RegisterOnProductPurchaseSuccessfulCallBack(cardPacks.TakeOut);
    }

    protected override void Destroyed()
    {
        VersusRules.OnRaceDecided.Remove(Book);
        InGameStoreManager.UnRegisterOnProductPurchaseSuccessfulCallBack(cardPacks.TakeOut);
    }

    protected override void Tick()
    {
        if (mPlayingSeason is not { } season || !GlobalTimer.Instance.Ready)
            return;
        if (season.IsOutdated)
        {
            // A match that has begun is played to its end; then its scoreboard tells him.
            if (World.Current.Scenes.Find(SceneNames.Match) != null)
                return;
            SeasonEnded.Raise();
            UnloadSeason();
            return;
        }
        var end = season.RoundEnd;
        if (roundEnd is { } before && end > before)
            AdvancementStarted.Raise();
        roundEnd = end;
    }

    private static ResponseTypeEnum OutcomeOf(GWException error) => error.err_code == 0 ? ResponseTypeEnum.eNoSeason : ResponseTypeEnum.eNoInternet;

    private static void UpdateSeasonPlayerInfo(long trophy, int tier)
    {
        var record = Record;
        if ((record._CurrentTrophy, record._CurrentLeague) == (trophy, tier))
            return;
        (record._CurrentTrophy, record._CurrentLeague) = (trophy, tier);
        StaticGameData.Instance.GetPvpModeData().SavePvpModeGwData(record, updateOnServer: true);
    }

    private void BeginRound(PvpSeasonData season) => ProfileManager.Instance.Together(() =>
    {
        var keeper = StaticGameData.Instance.GetPvpModeData();
        if (season.mIsParticipated)
        {
            keeper.ResetPvpModeGwData();
            return;
        }
        keeper.BeginSeason(season.mSeasonId);
        cardPacks.InitWithDefaultValue();
    });

    // A season that has ended meanwhile takes no points any more, but the rewards are his.
    private void Book(GamePlayVersusMode match)
    {
        if (match is not GamePlayPvpMode || playing is not { } season || Opponents.Opponent is not { } rival || PvpMatchResult.Book(match, season, rival) is not { } result)
            return;
        LastResult = result;
        PvpReports.PointsAreCounted(season, rival, result.Result, "POST_RESULT");
        PvpReports.MatchEnded(season, result, match.loseReason);
        if (match.loseReason == GamePlayBase.LOSE_REASON_INACTIVITY)
            PvpReports.AbsenceHasLost(season, match.GetComponent<PlayerAbsence>()!.Away);
    }

    private void Took(List<GWPvpSeason> seasons)
    {
        if (seasons.ConvertAll(static found => new PvpSeasonData(found)).Find(static found => found.mSeasonType == SeasonTypeEnum.eCurrent) is not { } running || User is not { } user)
        {
            question.Answer(ResponseTypeEnum.eNoSeason);
            return;
        }
        OneReply.Await(Hub.OnSeasonDetailsRetrieved, Hub.OnSeasonDetailsRetrievalFailed, DetailTag, Open, static error => Instance.question.Answer(ResponseTypeEnum.eNoInternet));
        GWManager.FetchSeasonDetail(user, running.mSeasonId, DetailTag);

        void Open(List<GWPvpSeasonDetail> leagues)
        {
            (mPlayingSeason, mSeasonDetailList) = (running, leagues.ConvertAll(static league => new PvpSeasonDetailData(league)));
            question.Answer(ResponseTypeEnum.eSuccess);
        }
    }

    private void Ask<T>(Signal<T, string> reply, Component asker, Action<T> answered, Action<GWUser, PvpSeasonData> ask)
    {
        if (User is not { } user || mPlayingSeason is not { } season)
        {
            answered(default!);
            return;
        }
        reply.Add(Took);
        ask(user, season);

        void Took(T told, string id)
        {
            reply.Remove(Took);
            if (asker.IsActive)
                answered(told);
        }
    }
}
