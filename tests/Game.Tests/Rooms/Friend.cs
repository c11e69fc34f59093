/*
 * Runs a complete game without a person: it creates a world, ticks it, and presses the buttons of
 * whichever screen is on top. Tests call Host, Join, PlayAnybody or GoHome to say what he wants;
 * some of that is only noted in a flag, which Act carries out when a fitting screen comes up. Each
 * Tick advances the world, reads the result screen and only then may press something. Screens,
 * room and line are reached through static instances, so FriendsMatch makes its second friend in a
 * SecondCopy.
 */
using System.IO.Pipelines;
using Framework;
using Framework.Stores;
using Game.App.Content;
using Game.App.Scenes;
using Game.App.Screens;
using Game.App.Texts;
using Game.Backend;
using Game.Data;
using Game.Data.Stores;
using Game.Home;
using Game.Launch;
using Game.Lobby;
using Game.Modes;
using Game.Services;

namespace Game.Tests.Rooms;

/// <summary>A whole game, and a player who presses what his screens offer.</summary>
internal sealed class Friend : IFriend
{
    private const int TicksBetweenPresses = 20;

    /// <summary>
    /// The unknown result has to stay last: Act finds it by that position and doesn't count it as a
    /// match whose end he knows.
    /// </summary>
    private static readonly string[] Results = ["KEY_RESULT_WON", "KEY_RESULT_LOST", "KEY_RESULT_TIE", "KEY_RESULT_UNKNOWN_TITLE"];

    private readonly World world;
    private int ticks;
    private UiScreen? lastSeen;
    /// <summary>
    /// This wish and the next outlast the call that made them, until Act finds the screen on which
    /// it can press for them.
    /// </summary>
    private bool wantsOpponent;
    private bool wantsHome;
    private bool isIdle;

    public Friend(string name, string folder, int seed, HttpClient server, Func<string, IDuplexPipe> openRoomLine, TimeProvider clock)
    {
        world = Startup.CreateWorld((ulong)seed, server: new(server, IsAwaited: true) { OpenRoomLine = openRoomLine });
        world.RealTime = clock;
        DataFolder.Use(folder);
        Preferences.Open();
        LastingObjects.Create();
        Veteran.Make();
        GWHelper.Instance.SetDisplayName(name, null);
        new ModelPlayer { Seed = (ulong)seed }.TakeControls();
        world.Scenes.Load(SceneNames.Home);
        // The constructor returns only when the home screen is ready, so a test may give its first
        // order at once.
        while (UiHome.Current is not { IsReady: true })
            world.Tick();
        VersusRules.OnRaceDecided.Add(_ => Matches++);
        // Once true it stays true, whatever is raised later.
        RealtimeLauncher.instance.HandleShowFinalScreen.Add(who => WasAway |= who == RealtimeUserType.PLAYER);
    }

    /// <summary>
    /// Falls back to the name of the scene while no living screen is up, so callers can compare it
    /// with the type names of screens.
    /// </summary>
    public string Place => UiScreenManager.pInstance?.pCurrentScreen is { IsAlive: true } screen ? screen.GetType().Name : world.Scenes.Active.Name;

    public string State => world.Scenes.FindFirst<GamePlayLobbyMode>() is not { mGameLoading: false } match
        ? "no match"
        : $"{match.pResult} with {match.mScoreCard.mScore.mRun} in {match.mScoreCard.mScore.mBall}, in the room {RealtimeLauncher.instance.IsAlreadyInRoom()}, which says {RealtimeLauncher.instance.Room?.Verdict}";

    public string Code => Top is UiLobbyVsScreen versus ? versus._textCode.Text : "";

    public string Outcome { get; private set; } = "";

    public bool IsBatting => world.Scenes.FindFirst<GamePlayLobbyMode>() is { mGameLoading: false, pResult: Game.Match.GameResult.IN_PROGRESS };

    public int Matches { get; private set; }

    public bool WasAway { get; private set; }

    public int Tickets => new Cost(RewardTypeEnum.eFriendsTicket, 0).Balance;

    public int Energy => PvpEsportsFrameworkManager.Instance.mRunningPvpEsportsTournament!.Energy;

    public string Reason { get; private set; } = "";

    public string ToldAtHome { get; private set; } = "";

    public bool IsOwedResult => PlayerPrefsPlus.GetObject<List<AwaitedResult>>("KEY_AWAITED_RESULTS", []).Count > 0;

    public bool LosesByClosing => MatchUnderWay.IsLost;

    public bool IsAwaitingResult => Top is UILobbyResultScreen { IsReady: false };

    private static UiScreen? Top => UiScreenManager.pInstance?.pCurrentScreen;

    public void Tick()
    {
        world.Tick();
        ReadResult();

        // He answers a question at once: the one who bats for him presses Enter, and would always wait on.
        var isAsked = Top is UiDialog && Top != lastSeen;
        // A question that has just come up is answered in the same tick, and leaves the count
        // alone. One that stays up waits for the usual rhythm of 20 ticks. When idle he presses
        // nothing, but the world runs on and results are still read.
        if ((isAsked || ++ticks % TicksBetweenPresses == 0) && !isIdle)
            Act();
        lastSeen = Top;
    }

    public void SetIdle(bool isIdle) => this.isIdle = isIdle;

    public string[] TakeFaults() => [.. Faults.Take()];

    public void Host()
    {
        if (MainScreen() is { } screen)
            screen.BtnCreateRoom();
    }

    public void Join(string code)
    {
        // On any screen other than home or the lobby nothing happens, so a caller may simply try
        // again later.
        if (MainScreen() is not { } screen)
            return;
        screen._codeInput.Text = code;
        screen.ValueChangeCheck();
        screen.BtnEnterCode();
    }

    public void StopWaiting()
    {
        // Without a room this also holds, but LeaveRoom does nothing unless the versus screen is
        // on top.
        if (RealtimeLauncher.instance.Room?.Opponent == null)
            LeaveRoom();
    }

    public void GoHome()
    {
        // Leaving the result screen is only the first step; the flag makes Act press on from the
        // lobby or the e-sports screen to the home screen.
        wantsHome = true;
        (Top as UILobbyResultScreen)?.OnLeave();
    }

    /// <summary>He says yes when he is asked.</summary>
    public void LeaveRoom() => (Top as UiLobbyVsScreen)?.OnBack();

    public void PlayAnybody()
    {
        wantsOpponent = true;
        UiHome.Current!.OnClickEsports(false);
    }

    public void SetPlugged(bool isPlugged) => GWManager.instance.IsUnplugged = !isPlugged;

    /// <summary>
    /// Raises only the event and leaves IsUnplugged as it is, so the line is still dead when the
    /// game reacts.
    /// </summary>
    public void ComeBackForAMoment() => RealtimeLauncher.instance.HandleJoinRoom.Raise();

    public void Dispose() => Startup.End(world);

    private static string Mine(UILobbyResultScreen result) => $"{result._Verdict.Text} {result._Own._Score.Text} in {result._Own._Overs.Text}";

    /// <summary>
    /// Tells the result as the other one should see it: won and lost change places, the rest counts
    /// as a tie. FriendsMatch.Agree relies on this when it swaps the two halves: "A|B|best" here
    /// must be "B|A|best" there.
    /// </summary>
    private static string Theirs(UILobbyResultScreen result)
    {
        var verdict = result._Verdict.Text == I2Utility.GetTermValue("KEY_RESULT_WON") ? "KEY_RESULT_LOST" : result._Verdict.Text == I2Utility.GetTermValue("KEY_RESULT_LOST") ? "KEY_RESULT_WON" : "KEY_RESULT_TIE";
        return $"{I2Utility.GetTermValue(verdict)} {result._Opponent._Score.Text} in {result._Opponent._Overs.Text}";
    }

    // Before the match he goes back into his room, as the button that stands out suggests.
    private static bool MayRetry(UiDialog dialog) =>
        !RealtimeLauncher.instance.isLoad && dialog._TextButton is [_, var second, ..] && second.Text == I2Utility.GetTermValue("KEY_RETRY");

    /// <summary>
    /// Compares the title with the translated results, and gives the translated text, or null if
    /// the dialog is about something else.
    /// </summary>
    private static string? ResultIn(UiDialog dialog) =>
        Array.Find(Results, result => dialog._TextTitle?.Text == I2Utility.GetTermValue(result)) is { } known ? I2Utility.GetTermValue(known) : null;

    private static UiLobbyMainScreen? MainScreen()
    {
        // The click may change what is on top, so Top is read afresh below.
        if (Top is UiHome home)
            home.OnClickLobby();
        return Top as UiLobbyMainScreen;
    }

    // At once: the one who bats for him may press Enter before he does.
    private void ReadResult()
    {
        if (Top is not UILobbyResultScreen { IsReady: true } result)
            return;
        Reason = result._Line.Text;
        // Agree splits this at the bars into exactly three parts, and CheatedMatch looks at how it
        // starts, so his own verdict must come first.
        Outcome = $"{Mine(result)}|{Theirs(result)}|{result._ManOfTheMatchTxt.Text}";
    }

    private void Act()
    {
        // At most one press for each call. The first case that fits wins, so on the e-sports
        // screen the wish to go home comes before the wish for an opponent.
        switch (Top)
        {
            // Waits for the second player, as the button alone doesn't show that somebody has
            // come.
            case UiLobbyVsScreen { _BtnSelectTeam.Object.IsActive: true } versus when RealtimeLauncher.instance.Room is { PlayerCount: 2 }:
                versus.BtnTeamSelect();
                break;
            case UiLobbyTeamSelection { IsReady: true } teams:
                teams.BtnContiune();
                break;
            case UiLobbyMainScreen or UiPvpEsportsMainScreen when wantsHome:
                wantsHome = false;
                UiHome.Current!.OnClickHome();
                break;
            case UiPvpEsportsMainScreen { IsReady: true } esports when wantsOpponent:
                wantsOpponent = false;
                esports.OnPlayBtnClicked();
                break;
            case UiPvpEsportsTeamSelection { IsReady: true, _LoadingBar.IsActive: false } teams:
                teams.BtnContiune();
                break;
            case UILobbyResultScreen { IsReady: true } result:
                result.OnContinue();
                break;
            case UiDialog dialog:
                // Read before the click below, which answers the dialog. A won, lost or tied match
                // adds one to Matches; an unknown one is told but adds none.
                if (UiHome.Current != null && ResultIn(dialog) is { } told)
                    (ToldAtHome, Matches) = (told, Matches + (told == I2Utility.GetTermValue(Results[^1]) ? 0 : 1));
                // Where retry is offered before the match, it is the second button, pressed as
                // cancel; any other question gets a yes.
                dialog.ButtonClick(MayRetry(dialog) ? UiDialog.BTN_CANCEL : UiDialog.BTN_OK);
                break;
        }
    }
}
