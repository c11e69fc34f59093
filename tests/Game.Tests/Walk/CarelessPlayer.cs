using System.Text;
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Scenes;
using Game.App.Screens;
using Game.Backend;
using Game.Home;
using Game.Hud;
using Game.Launch;
using Game.Match;
using Game.Modes;
using static Game.Tests.Walk.WatchedGame;

namespace Game.Tests.Walk;

/// <summary>Walks the whole game by pressing whatever can be pressed, and notes what goes wrong. A seed gives the same walk each time.</summary>
internal sealed class CarelessPlayer : IDisposable
{
    private const int StepsBetweenHomecomings = 150;
    private const int MostTriesToGetHome = 600;
    private const int LongestSpellInSeconds = 900;
    private const int SecondsForOpponent = 20;

    /// <summary>Most of the game would be closed to him from then on, so only a player who was new anyway presses it.</summary>
    private const string ButtonToDeleteAccount = "_BtnDelete";

    private static readonly Key[] Keys = [Key.Enter, Key.Enter, Key.Space, Key.Tab, Key.Left, Key.Right, Key.Up, Key.Down];
    private static readonly string[] WordsOfLeaving = ["Exit", "Yes"];

    private static readonly StagedSeason[] NearRewards = [new("KICKOFF", Wins: 2), new("COAST", Wins: 3), new("LIVE", Wins: 1), new("LIVE", Wins: 2)];

    private static readonly Action<UiHome>[] Gatherings =
    [
        static home => home.OnClickEventLeaderBoard(), static home => home.OnClickLiveTournament(), static home => home.OnClickPvp(),
        static home => home.OnClickPvpEntry(), static home => home.OnClickLobby(), static home => home.OnClickEsports(false),
    ];

    /// <summary>What he sets out for.</summary>
    private static readonly HomeEntry[] Goals =
    [
        HomeEntries.Legendary, HomeEntries.Career, HomeEntries.Events, HomeEntries.LiveTournament, HomeEntries.Pvp, HomeEntries.Friends,
        HomeEntries.Esports, HomeEntries.OfflineLeague,
    ];

    private readonly Dictionary<string, int> presses = [];
    private readonly Random chance;
    private readonly Standing standing;

    /// <param name="seed">Of all that he does.</param>
    /// <param name="standing">How far he has come when the walk begins.</param>
    public CarelessPlayer(int seed, Standing standing)
    {
        (chance, Game, this.standing) = (new(seed), new(seed), standing);
        Game.Start(chance.Next(), standing switch
        {
            Standing.New => GameScenes.Begin,
            Standing.Contender => () => GameScenes.Open(NearRewards[chance.Next(NearRewards.Length)]),
            Standing.Rival => () => GameScenes.Open(new StagedEvent(MeetOthers)),
            _ => () => Arrive(standing),
        });
    }

    public WatchedGame Game { get; }

    public IEnumerable<string> ScreensSeen => World.Ui.Templates.Names.Where(Game.Sight.Templates.Contains);

    private static World World => World.Current;

    private static bool IsAtHome => Top is UiHome { IsAlive: true, IsReady: true } && !IsBetweenScenes;

    private static GamePlayBase? Match => World.Scenes.FindFirst<GamePlayBase>() is { mGameMode: not GameMode.PRACTICE } match ? match : null;

    private static bool IsBallAwaited => Top is not UiDialog && Match is { mCurrGamePlayState: GamePlayState.STATE_WAIT_FOR_USER_INPUT };

    /// <summary>The way home leads through it, and it takes more than clicks.</summary>
    private static bool IsInLesson => World.Scenes.FindFirst<MatchHud>() is UiIngameFTUE or { TeachesBowling: true };

    public void Dispose() => Game.Dispose();

    public void Walk(int steps)
    {
        SetOut();
        for (var step = 1; step <= steps; step++)
        {
            Act();
            if (step % StepsBetweenHomecomings != 0 && step != steps)
                continue;
            ComeHome();
            if (step < steps)
                SetOut();
        }
    }

    private void Arrive(Standing standing)
    {
        LastingObjects.Create();
        if (standing == Standing.Rookie)
            Veteran.Make(level: 3, hasHadLessons: false);
        else
            Veteran.Make();
        StagedStory.Win(chance.Next(standing == Standing.Rookie ? 7 : 37));
        World.Scenes.Load(SceneNames.Home);
    }

    /// <summary>Past the lessons, with a name, an eleven and a side.</summary>
    private void MeetOthers(UiHome home)
    {
        StagedPvp.Join();
        StagedRoom.Enter(home);
        Gatherings[chance.Next(Gatherings.Length)](home);
    }

    private void Act()
    {
        switch (chance.Next(1000))
        {
            case < 2: Restart(isKilled: true); break;
            case < 3: Restart(isKilled: false); break;
            case < 8: Game.PassHours(chance.Next(1, 60)); break;
            case < 12: SetPlug(isIn: false); break;
            case < 50: SetPlug(isIn: true); break;
            case < 70: HurryOn(); break;
            case < 100: World.Input.TurnWheel(chance.Next(-8, 5)); break;
            case < 190: Game.Press(Key.Escape); break;
            case < 290: Game.Press(Keys[chance.Next(Keys.Length)]); break;
            default: Click(); break;
        }
        Linger();
    }

    /// <summary>Mostly he lets a screen arrive; sometimes he is faster than any of its motions.</summary>
    private void Linger()
    {
        Game.Tick(chance.Next(10) switch { < 3 => chance.Next(1, 4), < 9 => chance.Next(8, 30), _ => chance.Next(30, 150) });
        if (World.IsQuitting)
            Restart(isKilled: false);
        Game.Inspect();
    }

    private void Click()
    {
        Game.Sight.Look();
        var inReach = Game.Sight.Controls.FindAll(control => Sight.IsInReach(control) && (standing == Standing.New || control.Object.Name != ButtonToDeleteAccount));
        if (inReach.Count == 0)
        {
            Game.Tick(World.TicksPerSecond / 2);
            return;
        }

        // Of two he takes the one he knows less, or he would never get past a list.
        var (one, other) = (inReach[chance.Next(inReach.Count)], inReach[chance.Next(inReach.Count)]);
        var control = presses.GetValueOrDefault(Sight.NameOf(one)) <= presses.GetValueOrDefault(Sight.NameOf(other)) ? one : other;
        presses[Sight.NameOf(control)] = presses.GetValueOrDefault(Sight.NameOf(control)) + 1;
        Game.Click(control);
        if (chance.Next(6) == 0)
        {
            Game.Tick(chance.Next(8));
            Game.Press(Key.MouseLeft);
        }
        if (control is InputField)
            for (var letters = chance.Next(12); letters > 0; letters--)
                World.Input.Type(new Rune("abcXY17 é<"[chance.Next(10)]));
    }

    /// <summary>Among the many tiles and offers of the home he would seldom get far into the story or the career.</summary>
    private void SetOut()
    {
        Game.Tick(World.TicksPerSecond);
        if (IsAtHome && chance.Next(3) > 0 && UiHome.Current!.mUiHomeMiddleBar.ButtonOf(Goals[chance.Next(Goals.Length)]) is { } door)
            Game.Click(door);
        HurryOn(mostPresses: 30);
    }

    /// <summary>Pressing at random begins few matches and finishes none, and the screens behind one would never be seen.</summary>
    private void HurryOn(int mostPresses = 14)
    {
        for (var left = chance.Next(mostPresses); left > 0 && !IsBallAwaited; left--)
        {
            // Some screens go on only when a side or a length was chosen.
            var choices = Game.Sight.Controls.FindAll(static control => control is Toggle && control.Object.GetComponentInParents<UiHomeBottomBar>() == null && Sight.IsInReach(control));
            if (choices.Count > 0 && chance.Next(3) == 0)
                Game.Click(choices[chance.Next(choices.Count)]);
            Game.Press(Key.Enter);

            // An opponent takes longer to come than a screen.
            Game.Tick(chance.Next(6) == 0 ? SecondsForOpponent * World.TicksPerSecond : World.TicksPerSecond / 2);
            Linger();
        }

        // Now and then he takes the controls back in the middle of things.
        if (IsBallAwaited)
            HandOverToModel(chance.Next(3) == 0 ? chance.Next(1, 40) : LongestSpellInSeconds);
    }

    private void HandOverToModel(int seconds)
    {
        Game.Remember("the model plays");
        var model = new ModelPlayer { Seed = (ulong)chance.Next() }.TakeControls();
        for (; seconds > 0 && Match is { mCurrGamePlayState: not GamePlayState.STATE_GAME_OVER }; seconds--)
        {
            Game.Tick(World.TicksPerSecond);
            Game.Inspect();
        }
        model.Destroy();
        World.Input.ReleaseAll();
    }

    private void SetPlug(bool isIn)
    {
        if (GWManager.instance.IsUnplugged == isIn)
            Game.Remember(isIn ? "plug in" : "plug out");
        GWManager.instance.IsUnplugged = !isIn;
    }

    private void Restart(bool isKilled)
    {
        var wasUnplugged = GWManager.instance.IsUnplugged;
        Game.End(isKilled);
        Game.Start(chance.Next(), GameScenes.Begin, wasUnplugged);
    }

    /// <summary>By Escape, by what the buttons say and by trying things, but without a restart. At home the balances are compared.</summary>
    private void ComeHome()
    {
        SetPlug(isIn: true);
        for (var tries = 0; !IsAtHome; tries++)
        {
            if (tries == MostTriesToGetHome)
            {
                Game.Find($"There is no way home from {Place}");
                Restart(isKilled: true);
                return;
            }
            if (IsInLesson && chance.Next(4) == 0)
                HandOverToModel(seconds: 5);
            else if (chance.Next(3) == 0)
                Game.Press(Key.Escape);
            else if (chance.Next(2) == 0 && Game.Sight.Controls.Find(static control => Sight.Says(control, WordsOfLeaving) && Sight.IsInReach(control)) is { } wayOut)
                Game.Click(wayOut);
            else
                Click();
            Linger();
        }
        Game.Audit();
    }
}

public enum Standing
{
    /// <summary>He starts the game for the first time.</summary>
    New,

    /// <summary>The career has just opened to him, and its lessons are to come.</summary>
    Rookie,

    /// <summary>Everything is open to him.</summary>
    Veteran,

    /// <summary>A veteran at the fixtures, a win or two from a milestone or a trophy.</summary>
    Contender,

    /// <summary>A veteran in an event, a season against others or among friends.</summary>
    Rival,
}
