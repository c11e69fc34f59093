using Game.App.Screens;
using Game.Backend;
using Game.Home;
using Game.Match;
using Game.Modes;
using static Game.Backend.REQ_TYPE;

namespace Game.Lobby;

/// <summary>
/// Who has finished his innings may go home, or close the game, while the other one still bats; and so may who is cut off. At home
/// he is told how the match ended, and it counts as if he had stayed.
/// </summary>
public sealed class AwaitedResults : PlayerSingleton<AwaitedResults>
{
    private const string Key = "KEY_AWAITED_RESULTS";
    private const int SecondsBetweenQuestions = 15;

    /// <summary>An older server keeps no results.</summary>
    private const int NoSuchRoute = 4040000;

    private static readonly TimeSpan LongestInnings = TimeSpan.FromMinutes(15);

    /// <summary>By then the room has let go of who is away, or isn't there any more.</summary>
    private static readonly TimeSpan LongestAbsence = TimeSpan.FromMinutes(3);

    private static readonly Endpoint Result = new("MatchResultRequest", HTTP_GET, "custom/rooms/result/{0}");

    private List<AwaitedResult> awaited = [];

    /// <summary>Of the match that he has played last.</summary>
    private (GamePlayVersusMode Match, AwaitedResult Result)? last;

    /// <summary>How the first of them ended, once the server has said so.</summary>
    private GameResult? answer;
    private double nextQuestion;

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    /// <summary>His innings is over, or he is cut off from it. Until the match is decided here, he needn't stay for that.</summary>
    /// <param name="name">By which the server knows the match.</param>
    internal void Await(GamePlayVersusMode match, string name, (int Gems, int Tickets) paid)
    {
        MatchUnderWay.End();
        Forget(match);
        var result = Describe(match, paid);
        result.Name = name;
        last = (match, result);
        awaited.Add(result);
        Save();
    }

    /// <summary>A room doesn't outlast its match for long. The server may still know how that ended.</summary>
    /// <param name="told">False: nobody can say it any more.</param>
    internal static void AskIfKept(string name, Action<bool> told) => Ask(name, result => told(IsDecided(result)), () => told(true));

    /// <summary>The server has lost the match, so nobody can say any more how it ended.</summary>
    internal void EndWithoutResult(GamePlayVersusMode match, (int Gems, int Tickets) paid)
    {
        Forget(match);
        Count(Describe(match, paid), GameResult.INNING_COMPLETE);
    }

    /// <summary>He is back in the middle of it, and whoever closes the game now has lost it again.</summary>
    internal void PlayOn(GamePlayVersusMode match)
    {
        if (Forget(match))
            MatchUnderWay.Begin(match.Race);
    }

    /// <summary>He has stayed to its end.</summary>
    /// <returns>It was awaited.</returns>
    internal bool Forget(GamePlayVersusMode match)
    {
        if (last is not { } stayed || stayed.Match != match || !awaited.Remove(stayed.Result))
            return false;
        Save();
        return true;
    }

    protected override void Created()
    {
        base.Created();
        awaited = PlayerPrefsPlus.GetObject<List<AwaitedResult>>(Key, []);
        Greetings.MatchResult.ToldBy(() => answer != null, Tell);
    }

    protected override void Tick()
    {
        if (awaited.Count == 0 || answer != null || UiHome.Current == null || Clocks.Screen.Now < nextQuestion)
            return;
        nextQuestion = Clocks.Screen.Now + SecondsBetweenQuestions;
        Ask(awaited[0]);
    }

    private static AwaitedResult Describe(GamePlayVersusMode match, (int Gems, int Tickets) paid)
    {
        var isForBoards = ProfileManager.Instance.mCurrGameMode == GameMode.PVP_ESPORTS;
        return new()
        {
            Rival = match.Race._RivalName,
            Latest = UtcText.Write(Now + (match.IsInningsOver ? LongestInnings : LongestAbsence)),
            Gems = paid.Gems,
            Tickets = paid.Tickets,
            Boosters = match.Boosters.Paid,
            Innings = isForBoards ? null : FriendlyInnings.Of(match),
            Board = isForBoards ? PvpEsportsFrameworkManager.Instance.mRunningPvpEsportsTournament?.ScoreName ?? "" : "",
            Points = EsportsPoints.Of(match).Sum(static part => part.Points),
            IsCutShort = !match.IsInningsOver,
        };
    }

    private static void Count(AwaitedResult match, GameResult result)
    {
        var hasResult = result != GameResult.INNING_COMPLETE;
        if (match.Innings != null)
        {
            if (!hasResult)
                RoomFee.Return((match.Gems, match.Tickets), match.Boosters);
            FriendlyPvpChallenges.MatchEnds(match.Innings, result, isWhole: hasResult || !match.IsCutShort);
        }
        else if (!hasResult && match.IsCutShort)
            PvpEsportsFrameworkManager.Instance.ReturnEnergy();
        else if (match.Board.Length > 0)
            PvpEsportsFrameworkManager.Book(match.Board, match.Points + (result == GameResult.WON ? EsportsPoints.OfWin : 0));
    }

    private static bool IsDecided(GameResult result) => result is GameResult.WON or GameResult.LOST or GameResult.TIE;

    private static void Ask(string name, Action<GameResult> told, Action failed) =>
        new BaseRequest(Result, null, name).Execute(reply => told((GameResult)reply.Need("result").Whole()), (error, _) =>
        {
            if (error.err_code == NoSuchRoute)
                told(GameResult.Non);
            else
                failed();
        });

    // Apart from the tick, which would otherwise make the listener's memory every time.
    private void Ask(AwaitedResult asked) => Ask(asked.Name, result => Took(asked, result), static () => { });

    private void Took(AwaitedResult asked, GameResult result)
    {
        var isDecided = IsDecided(result);
        if (awaited.FirstOrDefault() != asked || (!isDecided && UtcText.Until(asked.Latest, Now, LongestInnings) > TimeSpan.Zero))
            return;
        answer = isDecided ? result : GameResult.INNING_COMPLETE;
        UiHome.TellMore(Greetings.MatchResult);
    }

    private void Tell()
    {
        var (match, result) = (awaited[0], answer!.Value);
        (answer, nextQuestion) = (null, 0);
        awaited.RemoveAt(0);
        Save();
        Count(match, result);
        var (title, body) = result switch
        {
            GameResult.WON => ("KEY_RESULT_WON", "KEY_RESULT_AT_HOME"),
            GameResult.LOST => ("KEY_RESULT_LOST", match.IsCutShort ? "KEY_RESULT_AWAY" : "KEY_RESULT_AT_HOME"),
            GameResult.TIE => ("KEY_RESULT_TIE", "KEY_RESULT_AT_HOME"),
            _ => ("KEY_RESULT_UNKNOWN_TITLE", WithoutResult(match.IsCutShort)),
        };
        Dialogs.Tell(title, new(body, match.Rival));
    }

    /// <summary>What that means for him.</summary>
    internal static string WithoutResult(bool isCutShort) => isCutShort ? "KEY_LOBBY_ROOM_DESTOYED_BODY" : "KEY_RESULT_UNKNOWN_BODY";

    private void Save() => PlayerPrefsPlus.SetObject(Key, awaited);
}
