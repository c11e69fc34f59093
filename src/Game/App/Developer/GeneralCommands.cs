using System.Globalization;
using Game.Match;
using Game.Presentation.Cameras;

namespace Game.App.Developer;

/// <summary>A command of the console. It gets the words that follow its own.</summary>
public sealed record Command(string Word, string Help, Action<CommandConsole, string[]> Run);

/// <summary>What developers can ask of a running game.</summary>
public static class GeneralCommands
{
    private static readonly Command[] All =
    [
        new("help", "", static (console, _) => console.Print(string.Join('\n', All!.Select(static command => $"{command.Word} {command.Help}")))),
        new("clr", "", static (console, _) => console.Clear()),
        new("exit", "", static (_, _) => DebugUtilityManager.Instance.ShowStats(false)),
        new("q", "0 to 4: quality of the picture", SetQuality),
        new("log", "0/1: everything on the terminal", Switch(static on => Log.ConsoleShowsInformation = on)),
        new("edge", "0/1: edges off the bat", Switch(static on => GamePlayData.Instance._GamePlayParams._EnableEdge = on)),
        new("slow", "0/1: this ball in slow motion", Switch(static on => Clocks.Match.Scale = on ? 0.2f : 1)),
        new("go", "SCENE: switches there", static (console, arguments) =>
        {
            if (arguments is [var scene] && World.Current.Scenes.IsDefined(scene))
                MainContoller.pInstance.SwitchScene(scene);
            else
                console.Print("There is no such scene.");
        }),
    ];

    public static Command? Find(string word) =>
        Array.Find(All, command => command.Word.Equals(word, StringComparison.OrdinalIgnoreCase));

    private static void SetQuality(CommandConsole console, string[] arguments)
    {
        if (arguments is [var level] && int.TryParse(level, CultureInfo.InvariantCulture, out var quality))
            QualitySettingHandler.SetQualityLevel(quality);
        console.Print($"Quality level = {World.Current.Drawn.Quality}");
    }

    private static Action<CommandConsole, string[]> Switch(Action<bool> set) => (console, arguments) =>
    {
        if (arguments is ["0" or "1"])
            set(arguments[0] == "1");
        else
            console.Print("Say 0 or 1.");
    };
}
