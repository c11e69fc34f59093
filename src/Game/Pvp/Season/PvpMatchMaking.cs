using Game.Backend;
using Game.Match;
using Hub = Game.Backend.Events.PvpSeason;

namespace Game.Pvp;

/// <summary>
/// Finds whom he bats against next. The server names a few at a time, and they are offered one after the other. Whoever sends
/// an impossible side or rate becomes a bot, and so does an empty answer: nobody stays without an opponent.
/// </summary>
public sealed class PvpMatchMaking(PvpSeasonFrameworkManager season)
{
    private const string NormalTag = "NORMAL";
    private const string ChampionsTag = "CHAMP";
    private const string NoRule = "0";
    private const double HighestRate = 36;

    /// <summary>What a bot of the first match scores by, whatever the player can do.</summary>
    private const float RateOfLesson = 6;
    private const int StreakOfLesson = 1;
    private const int ChampionsHeadStart = 2;

    private List<PvpSeasonMMData> found = [];
    private int next;
    private int lists;
    private (GamePVPMode Mode, int League)? awaited;

    /// <summary>Whom he bats against.</summary>
    public PvpSeasonMMData? Opponent { get; private set; }

    /// <summary>Whom he was shown for a match that hasn't begun: whoever has looked elsewhere meets him again.</summary>
    public PvpSeasonMMData? Waiting => awaited == Coming ? Opponent : null;

    /// <summary>One more can be offered without asking the server.</summary>
    public bool HasMore => next < found.Count;

    private static bool IsChampions => ProfileManager.Instance.mCurrPVPGameMode == GamePVPMode.CHAMP_PVP;

    private static (GamePVPMode, int) Coming => (ProfileManager.Instance.mCurrPVPGameMode, Record._CurrentLeague);

    private static PvpModeGWData Record => StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData();

    private static PvpModeGlobalData Settings => StaticGameData.Instance.mPvpModeGlobalData;

    /// <summary>Asks the server for more. An answer without anybody is one too.</summary>
    public void SeasonMatchMaking(Component asker, Action<ResponseTypeEnum> answered)
    {
        if (!InternetReachabilityVerifier.IsVerified || ProfileManager.Instance.mUserProfile is not { pUser: var user } || season.mPlayingSeason is not { } running)
        {
            answered(ResponseTypeEnum.eNoInternet);
            return;
        }
        var tag = IsChampions ? ChampionsTag : NormalTag;
        OneReply.Await(Hub.OnSeasonMMRetrieved, Hub.OnSeasonMMFailed, tag, Took, _ => Answer(ResponseTypeEnum.eNoInternet));
        running.mGWSeason.MatchMaking(user, FatchMatchMakingID(running, IsChampions), lists, tag);

        void Took(List<GWPvpSeasonMatchMaking> offered)
        {
            (found, next, lists) = ([.. offered.Select(PvpSeasonMMData.From)], 0, lists + 1);
            Answer(ResponseTypeEnum.eSuccess);
        }

        void Answer(ResponseTypeEnum outcome)
        {
            if (asker.IsActive)
                answered(outcome);
        }
    }

    /// <summary>The next of those who were found, ready to be played against.</summary>
    /// <param name="lessonsBot">The name of the bot against whom the first match goes; nobody else is looked at then.</param>
    public PvpSeasonMMData FinalOpponent(string? lessonsBot = null)
    {
        awaited = Coming;
        if (lessonsBot != null)
            return Opponent = MakeBot(new() { is_bot = true, display_name = lessonsBot }, OtherTeams()[0], RateOfLesson, StreakOfLesson);
        var candidate = HasMore ? found[next++] : new() { is_bot = true, display_name = I2Utility.GetTermValue("KEY_PVP_BOT_NAME") };
        return Opponent = IsSound(candidate) ? Complete(candidate) : MakeBot(candidate, RandomSource.Play.Pick(OtherTeams()), (float)Math.Max(Record._CurrentRunRate, Settings._PvpDefaultRunRate), Streak());
    }

    /// <summary>The match begins: the next one has an opponent of its own.</summary>
    public void Meet() => (awaited, lists) = (null, 0);

    internal static string FatchMatchMakingID(PvpSeasonData season, bool isChampPvp)
    {
        var rating = PvpTeam.Rating;
        var streak = Record.GetWinStreakModulus(false);
        if (isChampPvp)
            streak = Math.Min(streak + ChampionsHeadStart, StaticGameData.mPVPWinstreakModulus - 1);
        return season.mMMList.LastOrDefault(row => row.minRange <= rating && rating <= row.maxRange)?.matchMakingId.ElementAtOrDefault(streak) ?? NoRule;
    }

    private static int Streak() => IsChampions ? Settings._PvpModeChampWinStreakCap[Record._CurrentLeague - 1] : Record.GetWinStreakModulus(false);

    private static bool IsSound(PvpSeasonMMData candidate) =>
        !candidate.is_bot && StaticGameData.Instance.mDist_PvpModeTeamData.ContainsKey(candidate.teamId) && Elevens.IsWhole(candidate.teamLineUp) && candidate.run_rate is >= 0 and <= HighestRate;

    private PvpSeasonMMData Complete(PvpSeasonMMData recorded)
    {
        var (balls, power) = (season.League!.BallsToPlay, PvpTeam.PowersOf(recorded.teamLineUp));
        return recorded with
        {
            run = (int)(recorded.run_rate * balls / CurrentOver.BallsInOver),
            ballplay = balls,
            wicket = Math.Clamp(recorded.wicket, 0, Math.Min(Matchscore.WicketsOfAnInnings - 1, balls / 2)),
            battingStrength = power.Batting,
            bowlingStrength = power.Bowling,
            team_rating = PvpTeam.RatingOf(power.Batting, power.Bowling),
        };
    }

    // Only his name and his face are real.
    private PvpSeasonMMData MakeBot(PvpSeasonMMData person, int teamId, float rate, int streak)
    {
        var eleven = PvpModeMatchData.GetRandomLineUp(StaticGameData.Instance.GetTeamInfo(teamId, GameMode.PVP)!);
        var overs = season.League!.mMatchOver;
        BotCreationUtility.CreateBotData(rate, streak, overs, overs - season.GetTierData(1)!.mMatchOver);
        return Complete(person with { is_bot = true, teamId = teamId, teamLineUp = eleven }) with { run = BotCreationUtility.BotTotalRuns, wicket = BotCreationUtility.BotTotalWickets };
    }

    // Two sides of one country might be the same eleven men.
    private int[] OtherTeams() => [.. season.mPlayingSeason!.mTeam_id.Where(static team => team != Record._CurrentUserTeamID)];
}
