using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Scenes;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Launch;
using Game.Services;
using Game.Tests.Account;

namespace Game.Tests.Walk;

/// <summary>The game on a new computer, with a server and a clock of its own. It notes what is done to it and what goes wrong.</summary>
internal sealed class WatchedGame : IDisposable
{
    private const int DeedsRemembered = 12;

    /// <summary>Only a warning to the player's log, but nothing that he does may lead to it.</summary>
    private const string BallOutOfTurn = "Trying to Start Bowling";

    private static readonly bool IsTraced = Environment.GetEnvironmentVariable("WALK_TRACE") != null;

    private readonly WalkClock clock = new();
    private readonly Dictionary<string, string> findings = [];
    private readonly Queue<string> trail = [];
    private readonly List<string> errors = [];
    private readonly Ledger ledger;
    private readonly int seed;
    private int deeds;

    public WatchedGame(int seed)
    {
        this.seed = seed;
        Server = new(clock);
        ledger = new(Server);
        Log.Written += Logged;
    }

    public static UiScreen? Top => UiScreenManager.pInstance?.pCurrentScreen;

    public static string Place => Top is { IsAlive: true } top ? top.GetType().Name : World.Scenes.Active.Name;

    public static bool IsBetweenScenes => World.Scenes.Find(SceneNames.Loading) != null || MainContoller.Instance is { IsFading: true };

    public OwnServer Server { get; }

    public Sight Sight { get; } = new();

    /// <summary>Each with the deeds that first led to it.</summary>
    public IReadOnlyCollection<string> Findings => findings.Values;

    /// <summary>How often the balances were compared.</summary>
    public int Audits { get; private set; }

    /// <summary>The hours that were let pass don't count.</summary>
    public TimeSpan TimePlayed { get; private set; }

    private static World World => World.Current;

    public void Dispose()
    {
        Log.Written -= Logged;
        Server.Dispose();
    }

    public void Start(int playSeed, Action open, bool isUnplugged = false)
    {
        Server.CreateWorld().RealTime = clock;
        World.Random.Seed((ulong)playSeed);
        Browser.IsAbsent = true;
        GWManager.instance.IsUnplugged = isUnplugged;
        Backend.Events.Wallet.OnWalletChanged.Add(ledger.Note);
        open();
    }

    public void End(bool isKilled)
    {
        Remember(isKilled ? "killed" : "ended");
        if (isKilled)
            Backend.Events.Wallet.OnWalletChanged.Remove(ledger.Note);
        else
            Startup.End(World);
    }

    public void Tick(int count)
    {
        TimePlayed += TimeSpan.FromSeconds((double)count / World.TicksPerSecond);
        for (; count > 0; count--)
        {
            clock.Tick();
            World.Tick();
        }
    }

    public void PassHours(int hours)
    {
        Remember($"{hours} hours pass");
        clock.PassHours(hours);
    }

    public void Press(Key key)
    {
        Remember($"{Place}: {key}");
        Stroke(key);
    }

    public void Click(Control control)
    {
        Remember(Sight.NameOf(control));
        World.Input.MovePointer(control.ScreenPosition);
        Stroke(Key.MouseLeft);
    }

    /// <summary>Looks for raw keys on the screen, and for the faults since the last look.</summary>
    public void Inspect()
    {
        Sight.Look();
        foreach (var label in Sight.RawKeys)
            Find($"{label.Object.Name} reads \"{label.Text}\"");

        // A caught fault is logged as well, and counts once.
        foreach (var fault in (Faults.Take() is [_, ..] caught ? caught : errors).Concat(Server.Complaints))
            Find(fault);
        errors.Clear();
        Server.Complaints.Clear();
    }

    /// <summary>Compares the player's balances, if he is signed in.</summary>
    public void Audit()
    {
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

    public void Remember(string deed)
    {
        Trace(deed);
        deeds++;
        trail.Enqueue(deed);
        if (trail.Count > DeedsRemembered)
            trail.Dequeue();
    }

    public void Find(string fault) => findings.TryAdd(fault, $"{fault}\n  seed {seed}, deed {deeds}, after {string.Join(" > ", trail)}");

    private void Stroke(Key key)
    {
        World.Input.Press(key);
        Tick(1);
        World.Input.Release(key);
        Tick(1);
    }

    private void Logged(LogLevel level, string message)
    {
        Trace($"    {message}");
        if (level == LogLevel.Error || message.StartsWith(BallOutOfTurn, StringComparison.Ordinal))
            errors.Add(message);
    }

    private void Trace(string line)
    {
        if (IsTraced)
            Console.Error.WriteLine($"{TimePlayed:h\\:mm\\:ss} {line}");
    }
}
