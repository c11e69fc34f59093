/*
 * Keeps the day's set of challenges in the lobby record and moves their progress on as matches
 * begin and end. MatchBegins and MatchEnds each make a fresh object, load it with what is known,
 * and go through Advance, which picks the challenges that qualify and passes them to Count.
 * Challenges that ask only for a role advance at the beginning, the others at the end, so one
 * match doesn't count twice for the same challenge. RenewWhenDue pays what is owed and replaces
 * the set, and Claim pays a single challenge.
 */
using Game.Match;
using Game.Modes;
using Game.Services;
using static Game.Data.ConditionsEnum;

namespace Game.Lobby;

/// <summary>
/// The challenges of matches between friends. A set of them lasts for a day. Who opened the room counts when a match begins, all
/// else when it is decided.
/// </summary>
public sealed class FriendlyPvpChallenges : UserSocialChallenge
{
    /// <summary>None while a match has only begun.</summary>
    private FriendlyInnings? innings;

    /// <summary>What was scored in a match that broke off counts, but it isn't one that was played.</summary>
    private bool isWhole = true;

    public override string pChallengeSetIndex => "SOCIALCHALLENGE_SET_INDEX";

    public override string pChallengeSetInfoList => "SOCIALCHALLENGE_SET_INFO_LIST";

    /// <summary>Until the next set comes.</summary>
    public static TimeSpan TimeLeft => UtcText.Until(Record._SocialChallegeTimerKey, Now, Period);

    private static StaticGameData Tables => StaticGameData.Instance;

    private static LobbyModeGWData Record => Tables.GetLobbyModeData().GetLobbyModeGwData();

    private static TimeSpan Period => TimeSpan.FromSeconds(Tables.mLobbyModeGlobalData._ChallengeResetTimer);

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    /// <summary>
    /// Takes the role from the recorded innings if there is one, and otherwise from the live room.
    /// </summary>
    private bool IsHost => innings?.IsHost ?? RealtimeLauncher.instance.HOST;

    public override List<SocialChallange_ChallangesFetch> GetChallengesFromServer() => Record.mSocialChallanges;

    /// <summary>Draws another set when the time of the last one is over, and pays for what was complete in it.</summary>
    /// <returns>The social points that he hadn't claimed yet.</returns>
    public int RenewWhenDue()
    {
        if (TimeLeft > TimeSpan.Zero)
            return 0;
        // A negative index means that no set was drawn; the old set and its timer then stay as
        // they are.
        var set = GetNextSetOfChallangeIndex(0, Tables.mSocialChallange_Set_Info.Count);
        if (set < 0)
            return 0;
        // Claims come before the new time is written, because the payment key in Claim contains
        // the old one. Challenges that are incomplete or already claimed add 0 to the sum.
        var points = GetChallengesFromServer().ConvertAll(static challenge => challenge.Challange_ID).Sum(Claim);
        Record._SocialChallegeTimerKey = UtcText.Write(Now + Period);
        // Counting writes progress into the challenge objects, so the record gets a clone and the
        // table's own set stays unmarked.
        InitializeNewChallengeData(ObjectCopier.Clone(Tables.mSocialChallengesSetsData[set].Challanges));
        return points;
    }

    public override void InitializeNewChallengeData(List<SocialChallange_ChallangesFetch>? challenges)
    {
        // Null or an empty list leaves the stored challenges untouched.
        if (challenges is not { Count: > 0 })
            return;
        foreach (var challenge in challenges)
        {
            // The team is a filter and not something to count, so it gets no progress entry;
            // IsRightTeam checks it instead.
            var counted = challenge.conditions.FindAll(static asked => asked.condition != PLAYED_WITH_TEAM);
            challenge.hasConditionComplete = counted.ConvertAll(static asked => new HasConditionComplete { name = asked.condition });
            // MATCH with the value 1 means that everything must be reached within a single match.
            // MATCH with 3, or no MATCH, lets progress add up from match to match.
            challenge.isInOneMatch = challenge.conditions.ValueOf(MATCH) == 1;
            challenge.isProgressive = !challenge.isInOneMatch;
            // IsShown may look at hasConditionComplete through IsOfRoleOnly, so that list has to
            // be filled before this. For MATCH 3 with RUNS_SCORED 50 the target is 3, because
            // matches are shown before runs.
            challenge.targetProgress = counted.FindLast(asked => IsShown(challenge, asked.condition))?.Value ?? 0;
            challenge.Show(0, 0);
        }
        UpdateChallengesToServer(challenges);
    }

    /// <summary>A match has begun. Challenges that ask only for his part in the room count it now.</summary>
    public void UpdateChallengeIfExist(ConditionsEnum condition, int value) => Advance(IsOfRoleOnly, counted => counted == condition ? value : 0);

    /// <summary>A match is decided, and its figures are set.</summary>
    public override void UpdateChallengesData(List<SocialChallange_ChallangesFetch> challenges, int points, bool updateOnServer) =>
        Advance(challenge => !IsOfRoleOnly(challenge) && (isWhole || !IsOfMatchesOnly(challenge)), counted => IsRole(counted) ? 1 : GetStatsData().ValueOf(counted) ?? 0);

    public override void EvaluateChallengeConditions(ref List<SocialChallange_ChallangesFetch> challenges) =>
        throw new NotSupportedException("Challenges between friends are counted where they are stored.");

    public void UpdateChallengesToServer(List<SocialChallange_ChallangesFetch> challenges)
    {
        var record = Record;
        record.mSocialChallanges = challenges;
        Tables.GetLobbyModeData().SaveLobbyModeGwData(record);
    }

    /// <summary>Pays for one that is complete, once.</summary>
    /// <returns>The social points.</returns>
    public int Claim(int id)
    {
        // An unknown id gives null, which fails the pattern below just as an incomplete or claimed
        // challenge does.
        var challenge = GetChallengesFromServer().Find(each => each.Challange_ID == id);
        if (challenge is not { isChallangeComplete: true, isClaimed: false })
            return 0;
        // The key joins the set's time with the id, so the same challenge can be paid again in a
        // later set but not twice in this one. The flag, the save and the points are in the
        // callback and happen together, when PayOnce runs it.
        var isPaid = ProfileManager.Instance.PayOnce($"friends-challenge-{Record._SocialChallegeTimerKey}-{id}", () =>
        {
            challenge.isClaimed = true;
            UpdateChallengesToServer(GetChallengesFromServer());
            ProfileManager.Instance.AddSocialPoints(challenge.reward.SP);
        });
        return isPaid ? challenge.reward.SP : 0;
    }

    /// <summary>
    /// No innings is given, so the team and the role are read from the live session.
    /// </summary>
    internal static void MatchBegins() => new FriendlyPvpChallenges().UpdateChallengeIfExist(RealtimeLauncher.instance.HOST ? MATCH_HOST_SUCCESS : MATCH_JOIN_SUCCESS, 1);

    internal static void MatchEnds(GamePlayVersusMode match) => MatchEnds(FriendlyInnings.Of(match), match.mGameResult, isWhole: true);

    /// <summary>
    /// The figures and the result must be set before UpdateChallengesData, which reads them to find
    /// what each condition gains. A condition without a figure gains 0.
    /// </summary>
    internal static void MatchEnds(FriendlyInnings innings, GameResult result, bool isWhole)
    {
        var judge = new FriendlyPvpChallenges { innings = innings, isWhole = isWhole };
        foreach (var figure in innings.Figures)
            judge.SetStatsData(figure.condition, figure.Value);
        judge.SetStatsData(WIN, result == GameResult.WON ? 1 : 0);
        judge.UpdateChallengesData([], 0, updateOnServer: true);
    }

    private static bool IsRole(ConditionsEnum condition) => condition is MATCH_HOST_SUCCESS or MATCH_JOIN_SUCCESS;

    /// <summary>
    /// An empty list also passes, as TrueForAll is true when there is nothing to test.
    /// </summary>
    private static bool IsOfRoleOnly(SocialChallange_ChallangesFetch challenge) => challenge.hasConditionComplete.TrueForAll(static entry => IsRole(entry.name));

    /// <summary>
    /// A match that broke off doesn't advance these: "play 3 matches" stays put, while one that
    /// also asks for runs still takes the runs.
    /// </summary>
    private static bool IsOfMatchesOnly(SocialChallange_ChallangesFetch challenge) => challenge.hasConditionComplete.TrueForAll(static entry => entry.name == MATCH || IsRole(entry.name));

    /// <summary>Whether the bar shows that one: matches before all else, and his part in the room only when nothing else is asked.</summary>
    private static bool IsShown(SocialChallange_ChallangesFetch challenge, ConditionsEnum condition) =>
        challenge.conditions.Entry(MATCH) != null ? condition == MATCH : !IsRole(condition) || IsOfRoleOnly(challenge);

    /// <summary>
    /// A missing team or the value 0 accepts whichever team was played.
    /// </summary>
    private bool IsRightTeam(SocialChallange_ChallangesFetch challenge) =>
        challenge.conditions.ValueOf(PLAYED_WITH_TEAM) is not (> 0 and var team) || team == (innings?.Team ?? RealtimeData.PLAYER_TEAM_ID);

    /// <summary>
    /// The host is barred from challenges that ask for joining, and the guest from those that ask
    /// for hosting. A challenge that names neither is open to both.
    /// </summary>
    private bool IsRightRole(SocialChallange_ChallangesFetch challenge) => challenge.conditions.Entry(IsHost ? MATCH_JOIN_SUCCESS : MATCH_HOST_SUCCESS) == null;

    /// <summary>
    /// When a win is asked for, a match that wasn't won adds nothing at all, not even its runs.
    /// </summary>
    private bool IsWonIfAsked(SocialChallange_ChallangesFetch challenge) => IsOfRoleOnly(challenge) || challenge.conditions.Entry(WIN) == null || GetStatsData().ValueOf(WIN) == 1;

    // Those that are furthest come first.
    private void Advance(Predicate<SocialChallange_ChallangesFetch> isCounted, Func<ConditionsEnum, int> added)
    {
        var challenges = GetChallengesFromServer();
        foreach (var challenge in challenges)
            if (!challenge.isChallangeComplete && isCounted(challenge) && IsRightRole(challenge) && IsRightTeam(challenge) && IsWonIfAsked(challenge))
                Count(challenge, added);
        // The sort is stable, so challenges with equal progress keep their order. Saving happens
        // even if nothing advanced.
        UpdateChallengesToServer([.. challenges.OrderByDescending(static challenge => challenge.progression)]);
    }

    /// <summary>
    /// Adds one match to each condition, then works out what the bar shows and whether the
    /// challenge is complete.
    /// </summary>
    private static void Count(SocialChallange_ChallangesFetch challenge, Func<ConditionsEnum, int> added)
    {
        var (before, now) = (0, 0);
        foreach (var entry in challenge.hasConditionComplete)
        {
            // The entries were made from these same conditions in InitializeNewChallengeData, so a
            // value is expected for each name; a missing one would throw.
            var (old, target) = (entry.updatedValue, challenge.conditions.ValueOf(entry.name)!.Value);
            // Progress stops at the target: with 8 of 10 reached and 5 added, it becomes 10, the
            // fraction is 1 and the condition is complete. The cast below keeps the fraction from
            // being cut to a whole number, so 3 of 10 gives 0.3.
            var reached = Math.Min(target, old + added(entry.name));
            entry.Set(reached, (float)reached / target, reached == target);
            if (IsShown(challenge, entry.name))
                (before, now) = (old, reached);
        }
        var isComplete = challenge.hasConditionComplete.TrueForAll(static entry => entry.isConditionComplete);
        // A challenge for one match shows no partial progress: its bar goes from 0 to 1 when
        // everything is met, and otherwise stays at 0.
        if (challenge.isInOneMatch)
            (before, now) = (0, isComplete ? 1 : 0);
        // What fell short is wiped, so the next match starts from nothing. With 4 sixes asked for,
        // 3 now and 1 next time don't complete it.
        if (challenge.isInOneMatch && !isComplete)
            challenge.hasConditionComplete.ForEach(static entry => entry.Set(0, 0));
        challenge.Show(before, now);
        challenge.isChallangeComplete = isComplete;
    }
}
