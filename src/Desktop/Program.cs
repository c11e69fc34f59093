/*
 * Starts the game from the command line and returns the process's exit code: 0 after help, 2 for a
 * line that can't be understood, 1 when a start fails. Run claims the player's data folder, checks
 * the content and the display, connects the server and then hands control to the window until it
 * closes. Failures known to Run become a message on the parent terminal; others reach the handler
 * registered first.
 */
using System.Xml;
using Desktop.Screens;
using Desktop.Servers;
using Desktop.Start;
using Desktop.Window;
using Framework;
using Framework.Stores;
using Framework.Ui;
using Game.App.Screens;

ParentTerminal.Join();
AppDomain.CurrentDomain.UnhandledException += static (_, fault) => Log.Error("The game breaks off", (Exception)fault.ExceptionObject);

// The arm for Host must stand before the plain Run arm, which would otherwise take its case too.
return CommandLine.Parse(args, out var options) switch
{
    CommandLine.Outcome.Run when options.Host is { } address => ServerChoice.Host(address),
    CommandLine.Outcome.Run => Run(options),
    CommandLine.Outcome.Help => Usage(Console.Out, 0),
    _ => Usage(Console.Error, 2),
};

static int Run(Options options)
{
    // Who only looks at a thing leaves the player's data alone.
    var isPlayed = options is { Shot: null, Show: null } && !Game.Launch.WaysIn.ByName[options.Screen ?? "start"].StagesPlayer;
    // Null means either that no claim was needed or that it failed, so the check below asks
    // isPlayed again. Declared outside the try, the claim is held until window and server are
    // disposed.
    using var claim = isPlayed ? ServerChoice.ClaimDataFolder(options.Join) : null;
    if (isPlayed && claim == null)
    {
        ParentTerminal.Complain("The game is open already.");
        return 1;
    }
    options = options with { DataFolder = claim?.Folder };
    try
    {
        if (!ContentFolder.IsThere)
            throw new CannotStartException($"The game's files are missing: there is no folder \"content\" beside {AppContext.BaseDirectory}");
        DisplayCheck.Begin();
        ScreenContent.ReadAhead([.. Rehearsal.Screens, "Splash", "UiHome"]);
        // Declared before the window and so disposed after it: the server outlives the window that
        // uses it.
        using var server = ServerChoice.Connect(options);
        using var window = new GameWindow(options);
        if (options.Shot == null)
            ParentTerminal.Leave();
        var code = window.Run();
        // A picture of a game that limps is no proof of anything.
        return options.Shot != null && Faults.Take().Count > 0 ? 1 : code;
    }
    catch (CannotStartException reason)
    {
        ParentTerminal.Complain(reason.Message);
        return 1;
    }
    catch (Exception damage) when (damage is TemplateException or XmlException or DamagedContentException)
    {
        ParentTerminal.Complain($"The game's files are damaged: {damage.Message}");
        return 1;
    }
}

static int Usage(TextWriter output, int code)
{
    output.WriteLine(CommandLine.Usage);
    return code;
}
