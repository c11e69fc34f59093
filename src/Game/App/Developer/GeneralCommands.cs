/*
 * Holds the console's commands as a table and runs them. CommandConsole.ParseCommand splits a
 * line, handles "clr" and "exit" itself, and passes the rest to Process, which searches All first
 * and OfModes after it. A mode's command with a word already in All is therefore not reached.
 * Switch and AtTill build the Run action of many entries, so that the check of the arguments
 * stands in one place.
 */
using Game.Backend;
using Game.Match;
using Game.Presentation.Cameras;
using Game.Services;

namespace Game.App.Developer;

/// <summary>A command of the console. It gets the words that follow its own.</summary>
public sealed record Command(string Word, string Help, Action<CommandConsole, string[]> Run);

/// <summary>What developers can ask of a running game.</summary>
public static class GeneralCommands
{
    /// <summary>
    /// Starts as an empty array, so help and Process can join it to All before a mode has set
    /// anything.
    /// </summary>
    private static readonly PerWorld<Command[]> Added = new(static () => []);

    /// <summary>
    /// The help entry reads All when it runs, not while the array is being built, so the field is
    /// set by then. Words match by exact case.
    /// </summary>
    private static readonly Command[] All =
    [
        new("help", "", static (console, _) => console.Print(string.Join('\n', All!.Concat(OfModes).Select(static command => $"{command.Word} {command.Help}")))),
        new("fps", "0/1: this window", Switch(static on => DebugUtilityManager.Instance.ShowStats(on))),
        new("log", "0/1: everything on the terminal", Switch(static on => Log.ConsoleShowsInformation = on)),
        new("q", "0 to 5: quality of the picture", Quality),
        new("shadow", "0/1: shadows of what moves", Switch(static on => World.Current.Drawn.HasShadows = on)),
        new("edge", "0/1: edges off the bat", Switch(static on => GamePlayData.Instance._GamePlayParams._EnableEdge = on)),
        new("clock", "HOURS: moves the server's clock on; 0 puts it right", MoveClock),
        new("poor", ": takes the player's coins, gems, level and cards", static (_, _) => ClearProfile.ClearData()),
        new("unlock", "0/1: the whole of the star's story", Switch(UnlockStory)),
        new("redeem", "STORE_ID: as if a code for that product had been handed in", AtTill(Till.Redeem)),
        new("unsubscribe", "STORE_ID: that subscription isn't renewed", AtTill(Till.StopRenewing)),
        new("plug", "0/1: the way to the server", Switch(static on => GWManager.instance.IsUnplugged = !on)),
        new("ban", "0/1: this player, shown at the next start", Switch(static on => ServerSwitches.SetBan(on))),
        new("maintenance", "0/1: the server, shown at the next start", Switch(static on => ServerSwitches.SetMaintenance(on))),
        new("try", "NAME: one mechanism alone; without a name, the names", Try),
        new("export", "the batting tuning, as remote values", static (console, _) =>
            console.Print(RemoteValuesExporter.Export(StaticGameData.Instance.GetBattingShotOutputHolderObj()))),
    ];

    /// <summary>What the modes add to them.</summary>
    public static ref Command[] OfModes => ref Added.Value;

    /// <summary>An unknown command does nothing, and neither does an argument that it doesn't know.</summary>
    public static void Process(CommandConsole console, string cmd, string[] args) =>
        All.Concat(OfModes).FirstOrDefault(command => command.Word == cmd)?.Run(console, args);

    /// <summary>
    /// Tables are fetched and the progression is set up before either branch changes it. What the
    /// player had before "unlock 1" isn't kept, so 0 doesn't bring it back.
    /// </summary>
    private static void UnlockStory(bool on)
    {
        var (player, tables) = (ProfileManager.Instance, StaticGameData.Instance);
        tables.FetchBeforeAnyModeClickRelatedData();
        tables.FetchLegendaryRelatedData();
        player.InitLegendaryProgressionData();
        if (on)
            player.UnlockAll();
        else
            player.ResetAll();
    }

    private static void MoveClock(CommandConsole console, string[] arguments)
    {
        const int secondsPerHour = 3600, mostHours = 100_000;
        // Fractions count: 1.5 becomes 5400 seconds. The limit keeps the product at 360,000,000 at
        // most, within an int, and the comparison also turns away NaN and infinity. A null failure
        // means success.
        if (arguments is [var text] && double.TryParse(text, out var hours) && Math.Abs(hours) <= mostHours)
            ServerSwitches.MoveClock((int)(hours * secondsPerHour), failure => console.Print(failure?.err_msg ?? "The clock is moved."));
    }

    /// <summary>
    /// Runs only with exactly one argument. The till's answer goes to the store listener, and the
    /// console prints only failures.
    /// </summary>
    private static Action<CommandConsole, string[]> AtTill(Action<string, Action<TillState>, Action<GWException>> ask) => (console, arguments) =>
    {
        if (arguments is [var storeId])
            ask(storeId, IAPManager.Instance.pStoreListnerRef.Take, failure => console.Print(failure.err_msg));
    };

    private static void Try(CommandConsole console, string[] arguments)
    {
        // Open is tried only when there is exactly one name; if it returns false, the names are
        // listed as well.
        if (arguments is not [var name] || !Trials.TrialPanel.Open(name))
            console.Print(string.Join(' ', Trials.TrialPanel.Names));
    }

    private static void Quality(CommandConsole console, string[] arguments)
    {
        // Without an argument it only reports. The pattern wants a single character, so "3" sets
        // level 3, while "6" and "12" do nothing.
        if (arguments is [])
            console.Print($"Quality level = {World.Current.Drawn.Quality}");
        else if (arguments[0] is [>= '0' and <= '5' and var digit])
            QualitySettingHandler.SetQualityLevel(digit - '0');
    }

    private static Action<CommandConsole, string[]> Switch(Action<bool> set) => (_, arguments) =>
    {
        // Further words after the 0 or 1 are ignored; anything else in first place, such as "on",
        // leaves the setting alone.
        if (arguments is ["0" or "1", ..])
            set(arguments[0] == "1");
    };
}
