using System.Text;
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Scenes;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Home;
using Game.Launch;
using Game.Match;
using Game.Modes;
using Game.Services;
using Game.Tests.Account;

namespace Game.Tests.Walk;

/// <summary>Walks the whole game by pressing whatever can be pressed, and notes what goes wrong. A seed gives the same walk each time.</summary>
internal sealed class CarelessPlayer : IDisposable
{
    private const int StepsBetweenHomecomings = 150;
    private const int MostTriesToGetHome = 600;
    private const int LongestSpellInTicks = 900 * World.TicksPerSecond;
    private const int StepsRemembered = 12;

    private static readonly Key[] Keys = [Key.Enter, Key.Enter, Key.Space, Key.Tab, Key.Left, Key.Right, Key.Up, Key.Down];

    private readonly WalkClock clock = new();
    private readonly Sight sight = new();
    private readonly Dictionary<string, int> presses = [];
    private readonly Dictionary<string, string> findings = [];
    private readonly Queue<string> trail = [];
    private readonly List<string> errors = [];
    private readonly OwnServer server;
    private readonly Ledger ledger;
    private readonly Random chance;
    private readonly int seed;
    private int step;

    /// <param name="seed">Of all that he does.</param>
    /// <param name="isVeteran">He begins with everything open to him, and not as a player who comes from the tutorial.</param>
    public CarelessPlayer(int seed, bool isVeteran)
    {
        (this.seed, chance) = (seed, new(seed));
        server = new(clock);
        ledger = new(server);
        Log.Written += Logged;
        Start(isVeteran ? "hub" : "start");
        ReturningPlayer.SkipLessons();
    }

    /// <summary>Each with the steps that first led to it.</summary>
    public IReadOnlyCollection<string> Findings => findings.Values;

    /// <summary>How often his balances were compared.</summary>
    public int Audits { get; private set; }

    public IEnumerable<string> ScreensSeen => World.Ui.Templates.Names.Where(sight.Templates.Contains);

    private static World World => World.Current;

    private static UiScreen? Top => UiScreenManager.pInstance?.pCurrentScreen;

    private static string Place => Top is { IsAlive: true } top ? top.GetType().Name : World.Scenes.Active.Name;

    private static bool IsAtHome => Top is UiHome { IsAlive: true, IsReady: true } && World.Scenes.Find(SceneNames.Loading) == null && !MainContoller.pInstance.IsFading;

    private static bool IsBallAwaited =>
        Top is not UiDialog && World.Scenes.FindFirst<GamePlayFullMatch>() is { mCurrGamePlayState: GamePlayState.STATE_WAIT_FOR_USER_INPUT };

    public void Dispose()
    {
        Log.Written -= Logged;
        server.Dispose();
    }

    public void Walk(int steps)
    {
        for (step = 1; step <= steps; step++)
        {
            Act();
            if (step % StepsBetweenHomecomings == 0 || step == steps)
                ComeHome();
        }
    }

    private void Act()
    {
        switch (chance.Next(1000))
        {
            case < 2: Restart(isKilled: true); break;
            case < 3: Restart(isKilled: false); break;
            case < 8: PassHours(chance.Next(1, 60)); break;
            case < 12: SetPlug(isIn: false); break;
            case < 50: SetPlug(isIn: true); break;
            case < 70: HurryOn(); break;
            case < 100: World.Input.TurnWheel(chance.Next(-8, 5)); break;
            case < 190: Press(Key.Escape); break;
            case < 290: Press(Keys[chance.Next(Keys.Length)]); break;
            default: Click(); break;
        }
        Linger();
    }

    /// <summary>Mostly he lets a screen arrive; sometimes he is faster than any of its motions.</summary>
    private void Linger()
    {
        Tick(chance.Next(10) switch { < 3 => chance.Next(1, 4), < 9 => chance.Next(8, 30), _ => chance.Next(30, 150) });
        if (World.IsQuitting)
            Restart(isKilled: false);
        sight.Look();
        foreach (var label in sight.RawKeys)
            Find($"{label.Object.Name} reads \"{label.Text}\"");

        // A caught fault is logged as well, and counts once.
        foreach (var fault in (Faults.Take() is [_, ..] caught ? caught : errors).Concat(server.Complaints))
            Find(fault);
        errors.Clear();
        server.Complaints.Clear();
    }

    private void Click()
    {
        sight.Look();
        var inReach = sight.Controls.FindAll(Sight.IsInReach);
        if (inReach.Count == 0)
        {
            Tick(World.TicksPerSecond / 2);
            return;
        }

        // Of two he takes the one he knows less, or he would never get past a list.
        var (one, other) = (inReach[chance.Next(inReach.Count)], inReach[chance.Next(inReach.Count)]);
        var control = presses.GetValueOrDefault(NameOf(one)) <= presses.GetValueOrDefault(NameOf(other)) ? one : other;
        var name = NameOf(control);
        presses[name] = presses.GetValueOrDefault(name) + 1;
        var isDouble = chance.Next(6) == 0;
        Remember(isDouble ? $"{name} twice" : name);
        World.Input.MovePointer(control.ScreenPosition);
        Stroke(Key.MouseLeft);
        if (isDouble)
        {
            Tick(chance.Next(8));
            Stroke(Key.MouseLeft);
        }
        if (control is InputField)
            for (var letters = chance.Next(12); letters > 0; letters--)
                World.Input.Type(new Rune("abcXY17 é<"[chance.Next(10)]));
    }

    private static string NameOf(Control control) => $"{Place}/{control.Parent?.Object.Name}/{control.Object.Name}";

    private void Press(Key key)
    {
        Remember($"{Place}: {key}");
        Stroke(key);
    }

    private void Stroke(Key key)
    {
        World.Input.Press(key);
        Tick(1);
        World.Input.Release(key);
        Tick(1);
    }

    /// <summary>Pressing at random begins few matches and finishes none, and the screens behind one would never be seen.</summary>
    private void HurryOn()
    {
        for (var left = chance.Next(14); left > 0 && !IsBallAwaited; left--)
        {
            Press(Key.Enter);
            Tick(World.TicksPerSecond / 2);
            Linger();
        }
        if (IsBallAwaited)
            HandOverToModel();
    }

    private void HandOverToModel()
    {
        Remember("the model plays");
        var model = new ModelPlayer { Seed = (ulong)step }.TakeControls();
        for (var ticks = 0; ticks < LongestSpellInTicks && World.Scenes.FindFirst<GamePlayFullMatch>() is { mCurrGamePlayState: not GamePlayState.STATE_GAME_OVER }; ticks += 60)
        {
            Tick(60);
            sight.Look();
        }
        model.Destroy();
    }

    private void SetPlug(bool isIn)
    {
        if (GWManager.instance.IsUnplugged == isIn)
            Remember(isIn ? "plug in" : "plug out");
        GWManager.instance.IsUnplugged = !isIn;
    }

    private void PassHours(int hours)
    {
        Remember($"{hours} hours pass");
        clock.PassHours(hours);
    }

    private void Restart(bool isKilled)
    {
        Remember(isKilled ? "killed" : "restart");
        var wasUnplugged = GWManager.instance.IsUnplugged;
        if (isKilled)
            Backend.Events.Wallet.OnWalletChanged.Remove(ledger.Note);
        else
            Startup.End(World);
        Start("start", wasUnplugged);
    }

    private void Start(string wayIn, bool isUnplugged = false)
    {
        server.CreateWorld().RealTime = clock;
        World.Random.Seed((ulong)chance.Next());
        Browser.IsAbsent = true;
        GWManager.instance.IsUnplugged = isUnplugged;
        Backend.Events.Wallet.OnWalletChanged.Add(ledger.Note);
        GameScenes.Open(wayIn);
    }

    /// <summary>By Escape and by trying things, but without a restart. At home the balances are compared.</summary>
    private void ComeHome()
    {
        SetPlug(isIn: true);
        for (var tries = 0; !IsAtHome; tries++)
        {
            if (tries == MostTriesToGetHome)
            {
                Find($"There is no way home from {Place}");
                Restart(isKilled: true);
                return;
            }
            if (chance.Next(2) == 0)
                Press(Key.Escape);
            else
                Click();
            Linger();
        }
        if (GWManager.User is not { } user || ProfileManager.Instance.mUserProfile == null)
            return;
        user.Writes.SendAll();
        Tick(World.TicksPerSecond);
        user.Writes.SendAll();
        GWManager.instance.WaitForReplies();
        if (GWManager.User != user)
            return;
        Audits++;
        foreach (var difference in ledger.Differences())
            Find(difference);
    }

    private void Tick(int count)
    {
        for (; count > 0; count--)
        {
            clock.Tick();
            World.Tick();
        }
    }

    private void Logged(LogLevel level, string message)
    {
        if (level == LogLevel.Error)
            errors.Add(message);
    }

    private void Remember(string deed)
    {
        trail.Enqueue(deed);
        if (trail.Count > StepsRemembered)
            trail.Dequeue();
    }

    private void Find(string fault) => findings.TryAdd(fault, $"{fault}\n  seed {seed}, step {step}, after {string.Join(" > ", trail)}");
}
