using Framework;
using Framework.Input;
using Game.App.Screens;
using Game.Home;
using Game.Launch;
using Game.Match;
using Game.Tests.Modes;
using Game.Tournaments;
using Game.Tests.Account;

namespace Game.Tests.Tournaments;

/// <summary>A player at the home screen, his welcome claimed, who finds his way by keys and buttons.</summary>
internal sealed class HomePlayer : AnyPlayer, IDisposable
{
    public HomePlayer(string? dataFolder = null, bool isOffline = false)
    {
        World = Startup.CreateWorld(seed: 3, dataFolder);
        Game.Backend.GWManager.instance.IsUnplugged = isOffline;
        GameScenes.Open("own-home");
        Game.Data.StaticGameData.Instance.OfPlayer.pIsDailyRewardShown = true;
        Await<UiHome>();
        while (Find<UiDialog>() is { } greeting)
        {
            Until(() => !greeting.IsAlive, Key.Enter);
            World.Tick(30);
        }
        if (!isOffline && !Game.Data.ProfileManager.Instance.GetIsQMTWelcomPopupShown())
        {
            Game.Data.ProfileManager.Instance.SetIsQMTWelcomPopupShown();
            Game.Data.ProfileManager.Instance.AddTournamentTickets(2000);
        }
        // Nothing greets him later, and he knows how an eleven is chosen.
        Game.Data.Stores.PlayerPrefsPlus.SetInt("KEY_COMMENTARY_ONCE_POPUP_SHOWN", 1);
        Game.Data.Stores.PlayerPrefsPlus.SetBool("KEY_FTUE_QMTM_PLAYER_CHANGE", true);
    }

    /// <summary>In a world that the test has set up itself.</summary>
    public HomePlayer(World world) => World = world;

    public World World { get; }

    /// <summary>What the game tells him first when it is started there.</summary>
    public static string FirstWords(World world)
    {
        using var player = new HomePlayer(world);
        GameScenes.Open("own-home");
        return player.Await<UiDialog>()._TextBody!.Text;
    }

    public void Dispose() => Startup.End(World);

    /// <summary>A greeting may still lie above it.</summary>
    public override T Await<T>() => Visitor.Await<T>();

    /// <summary>From the own eleven to the first ball, with nothing but Enter.</summary>
    public DictatedMatch WalkOut()
    {
        EnterTo<UIOpponentPlayingXIManagementScreen>();
        return EnterMatch();
    }

    public DictatedMatch EnterMatch()
    {
        Press(Key.Enter);
        return new DictatedMatch(new ModelMatch(World));
    }

    /// <summary>Each side repeats its ball until the innings is over.</summary>
    public static void PlayInnings(DictatedMatch match, string own, string opponents)
    {
        match.Game.AwaitBall();
        var innings = match.Game.Match;
        while (innings.pResult == GameResult.IN_PROGRESS)
            match.Enter(innings.pBattingTeam.mIsUserTeam ? own : opponents);
    }

    /// <summary>Takes the controls back from the model, and goes through the last screens of the match.</summary>
    public MatchResultScreen AwaitResult(DictatedMatch match)
    {
        match.Game.Until(() => match.Game.IsOver);
        match.Game.Player.Destroy();
        World.Tick(60);
        var result = Find<MatchResultScreen>() ?? EnterTo<MatchResultScreen>();
        Until(() => result._BtnContinue.IsActive);
        return result;
    }
}
