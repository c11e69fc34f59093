/*
 * Checks that the player wins and gets home if the friend leaves for good before the first ball.
 * The constructor brings both through the lobby until the match may load, with the player's own
 * question about leaving still open. The test waits for one of four moments, has the friend leave,
 * with the player's line cut or not, and answers each dialog until the match is decided. Then it
 * goes on pressing Enter until the home screen is ready.
 */
using Framework;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Home;
using Game.Launch;
using Game.Lobby;
using Game.Match;
using Game.Modes;
using Game.Services;
using Game.Tests.Account;
using Game.Tests.Tournaments;
using Wire;

namespace Game.Tests.Rooms;

/// <summary>The friend gives up for good between the choice of the ground and the first ball, with the room's word coming at any moment of it.</summary>
public sealed class RoomVerdictTests : IDisposable
{
    private const int Australia = 2;

    private readonly OwnServer server = new();
    private readonly Peer friend;
    private readonly HomePlayer player;

    public RoomVerdictTests()
    {
        friend = new(server);
        player = new(server.CreateWorld());
        GameScenes.Open("friends");
        var screen = player.Await<UiLobbyMainScreen>();
        player.Until(() => screen.IsReady);
        screen.BtnCreateRoom();
        player.Await<UiLobbyVsScreen>().BtnTeamSelect();
        friend.Send("Join", Rooms.roomCode);
        player.Await<UiLobbyTeamSelection>().BtnContiune();

        // The match comes while he is still asked whether he wants to leave.
        player.Await<UiLobbyVsScreen>().OnBack();
        friend.Send("SetPlayer", new PlayerValues(TeamId: Australia, BatPower: 500, BowlPower: 500));
        // The eleven are sent once the controller exists, not together with the values above.
        player.Until(static () => RealtimeController.IsIntanceCreated());
        friend.Send("Call", new RoomCall(RoomCall.SetOpponent, LineUp: StaticGameData.Instance.GetTeamInfo(Australia, GameMode.LOBBY)!._PlayerList));
        player.Until(static () => Rooms.isLoad);
    }

    /// <summary>
    /// The moments stand in the order in which a match passes them.
    /// </summary>
    public enum Moment
    {
        GroundIsChosen,
        SidesAreSet,
        FiguresStand,
        BallIsAwaited,
    }

    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    private static GamePlayLobbyMode? Match => Visitor.Find<GamePlayLobbyMode>();

    public void Dispose()
    {
        player.Dispose();
        friend.Dispose();
        server.Dispose();
    }

    [Theory]
    [InlineData(Moment.GroundIsChosen, false)]
    [InlineData(Moment.SidesAreSet, false)]
    [InlineData(Moment.FiguresStand, false)]
    [InlineData(Moment.BallIsAwaited, false)]
    [InlineData(Moment.GroundIsChosen, true)]
    [InlineData(Moment.SidesAreSet, true)]
    [InlineData(Moment.BallIsAwaited, true)]
    public void The_player_hears_of_it_wins_and_gets_home(Moment moment, bool isCutOffToo)
    {
        // For GroundIsChosen this is true at once, so the friend leaves right where the
        // constructor stopped.
        player.Until(() => HasCome(moment));
        GWManager.instance.IsUnplugged = isCutOffToo;
        if (isCutOffToo)
            player.World.Tick();
        friend.Send("Destroy");
        friend.Send("Leave");
        // With the line cut, five seconds of play go by in which the friend's leaving can't reach
        // the player. Otherwise the loop doesn't run at all.
        for (var tick = 0; isCutOffToo && tick < 5 * World.TicksPerSecond; tick++)
        {
            AnswersAtOnce();
            player.World.Tick();
        }
        GWManager.instance.IsUnplugged = false;

        player.Until(() => AnswersAtOnce() && Match is { IsDecided: true });
        Assert.Equal(GameResult.WON, Match!.mGameResult);
        player.EnterUntil(static () => UiHome.Current is { IsReady: true });
        Assert.Null(Rooms.Room);
    }

    /// <summary>He presses the first button of whatever pops up, also while the picture gets dark.</summary>
    private bool AnswersAtOnce()
    {
        (player.Top as UiDialog)?.ButtonClick(UiDialog.BTN_OK);
        // The result is constant so that the call can stand in a condition: the wait presses the
        // button on each pass and then looks at the match.
        return true;
    }

    /// <summary>
    /// Without a match the later moments are simply not reached yet: the comparisons with null and
    /// the patterns give false instead of throwing.
    /// </summary>
    private static bool HasCome(Moment moment) => moment switch
    {
        Moment.GroundIsChosen => true,
        Moment.SidesAreSet => Match?.GetComponent<RoomAbsence>() != null,
        Moment.FiguresStand => Match is { mGameLoading: false },
        _ => Match is { mCurrGamePlayState: GamePlayState.STATE_WAIT_FOR_USER_INPUT },
    };
}
