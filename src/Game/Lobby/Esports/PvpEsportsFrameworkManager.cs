using System.Text.Json.Nodes;
using Game.Backend;
using Game.Match;
using Game.Modes;
using static Game.Data.ResponseTypeEnum;
using Hub = Game.Backend.Events.PvpEsportsTournament;

namespace Game.Lobby;

/// <summary>
/// The e-sports tournament of the week: fetches it and its boards, and books every match of the mode, its energy at the beginning
/// and its points in the tick in which it is decided. Every question is answered once, unless the asker is gone or hidden by then.
/// </summary>
public sealed class PvpEsportsFrameworkManager : PlayerSingleton<PvpEsportsFrameworkManager>
{
    /// <summary>A board of a day or a week with fewer rows isn't shown.</summary>
    public const int MinimumEntriesInLB = 10;

    private const string VideoKey = "KEY_ESPORTS_MATCH_FOR_VIDEO";
    private const string TournamentTag = "PVP_ESPORTS";
    private const string BoardTag = "TAG_ESPORTS_LB";
    private const int NoActiveTournament = 5000016;
    private const int BestRows = 3;
    private const int MostRowsOfDay = 50;
    private const int MostRowsOfWeek = 100;
    private const int RowsAbove = 6;
    private const int RowsBelow = 5;

    private readonly Dictionary<string, List<GWPvpEsportsTournamentLBRow>> boards = [];
    private readonly SharedQuestion<ResponseTypeEnum> question = new();
    private ResponseTypeEnum status;
    private DateTime? nextStart;

    /// <summary>None before it is fetched, and on days without one.</summary>
    public PvpEsportsTournamentData? mRunningPvpEsportsTournament { get; private set; }

    /// <summary>How the last question for a tournament ended, or that it has ended since.</summary>
    public ResponseTypeEnum pCurrentTournamentStatus => mRunningPvpEsportsTournament is { } running && running.TimeLeft <= TimeSpan.Zero ? eEsportsTournamentFinished : status;

    /// <summary>Between two tournaments: until the next.</summary>
    public TimeSpan? NextBeginsIn => nextStart - GlobalTimer.Instance.GetCurrentDateTime();

    /// <summary>He has watched a video for a match, and not played it yet.</summary>
    internal bool HasMatchForVideo
    {
        get => PlayerPrefsPlus.GetBool(VideoKey);
        set => PlayerPrefsPlus.SetBool(VideoKey, value);
    }

    /// <summary>He has been asked to sign up, and said later.</summary>
    internal bool HasBeenInvited { get; set; }

    private static ProfileManager Player => ProfileManager.Instance;

    private static GWUser? User => InternetReachabilityVerifier.IsVerified ? Player.mUserProfile?.pUser : null;

    private static bool IsPlayed => Player.mCurrGameMode == GameMode.PVP_ESPORTS;

    /// <summary>Fetches the tournament anew, and with it all boards.</summary>
    public void RequestForPvpEsportsTournament(Component asker, Action<ResponseTypeEnum> answered)
    {
        if (User is not { } user)
        {
            answered(status = eNoInternet);
            return;
        }
        if (!question.IsFirst(asker, answered))
            return;
        OneReply.Await(Hub.OnUserTournamentDetails, Hub.OnUserTournamentDetailsRequestFailed, TournamentTag, told => Took(new(told), eSuccess), error => Took(null, OutcomeOf(error), error.extra_data?["next_start"].Date()));
        GWManager.FetchEsportsTournament(user, TournamentTag);
    }

    /// <param name="kind">One of the names that <see cref="GWManager"/> has for boards.</param>
    public void RequestForLB(string kind, Component asker, Action<ResponseTypeEnum, IReadOnlyList<GWPvpEsportsTournamentLBRow>> answered)
    {
        if (boards.TryGetValue(kind, out var known) || User is not { } user)
        {
            answered(known != null ? eSuccess : eNoInternet, known ?? []);
            return;
        }
        var (tag, id) = ($"{BoardTag}-{kind}", mRunningPvpEsportsTournament?.mTournamentId ?? "");
        OneReply.Await(Hub.OnTournamentLBRetrieved, Hub.OnTournamentLBRetrievalFailed, tag, told => Answer(eSuccess, boards[kind] = told[0].lbRows ?? []), _ => Answer(eNoInternet, []));
        if (kind is GWManager.LBL_DAILY_LB or GWManager.LBL_GLOBAL_LB)
            GWManager.FetchEsportsTournamentLeaderBoard(user, id, BestRows, kind == GWManager.LBL_DAILY_LB ? MostRowsOfDay : MostRowsOfWeek, RowsAbove, RowsBelow, tag, kind);
        else
            GWManager.FetchEsportsTournamentQualifierLeaderBoard(user, id, tag, kind);

        void Answer(ResponseTypeEnum outcome, List<GWPvpEsportsTournamentLBRow> rows)
        {
            if (asker.IsActive)
                answered(outcome, rows);
        }
    }

    /// <summary>A match begins, and takes its energy. Without any it was opened by a video, and costs none.</summary>
    public void UpdateUserTournamentEnergy()
    {
        if (Player.mUserProfile is not { pUser: var user } || mRunningPvpEsportsTournament is not { } running)
            return;
        if (running.Energy > 0)
            running.TakeEnergy();
        else
            HasMatchForVideo = false;
        GWManager.RequestForEsportsTournamentEnergyUpdate(user, TournamentTag);
    }

    /// <summary>A match that nobody can decide any more costs nothing, and brings nothing.</summary>
    internal void ReturnEnergy()
    {
        mRunningPvpEsportsTournament?.ReturnEnergy();
        Player.mUserProfile?.pUser.Writes.Add(new(WriteKind.ReturnedEnergy, [], TournamentTag));
    }

    /// <param name="board">The score that counts what is played in its tournament.</param>
    internal static void Book(string board, int points)
    {
        if (Player.mUserProfile is { pUser: var user })
            GWPvpEsportsTournament.UpdatePvpEsportsScore(board, new JsonObject { [board] = points }.ToJsonString(), user);
        Instance.boards.Clear();
    }

    protected override void Created()
    {
        base.Created();
        GamePlayVersusMode.OnLiveRace.Add(Begin);
        VersusRules.OnRaceDecided.Add(Book);
    }

    private static ResponseTypeEnum OutcomeOf(GWException error) => error.err_code != NoActiveTournament
        ? eNoInternet
        : error.extra_data?["tournament_status"]?.GetValue<string>() switch
        {
            "PAST" => eEsportsTournamentFinished,
            "FUTURE" => eUpcomingEsportsTournament,
            _ => eNoEsportsTournamentFound,
        };

    private void Took(PvpEsportsTournamentData? running, ResponseTypeEnum outcome, DateTime? next = null)
    {
        (mRunningPvpEsportsTournament, status, nextStart) = (running, outcome, next);
        boards.Clear();
        question.Answer(outcome);
    }

    private void Begin(GamePlayVersusMode match)
    {
        if (IsPlayed)
            UpdateUserTournamentEnergy();
    }

    private void Book(GamePlayVersusMode match)
    {
        if (!IsPlayed || Player.mUserProfile == null || mRunningPvpEsportsTournament is not { } running)
            return;
        var points = EsportsPoints.Of(match);
        Book(running.ScoreName, points.Sum(static part => part.Points));
        EsportsReports.MatchEnds(match, points);
    }
}
