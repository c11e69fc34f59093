using System.Globalization;
using Desktop.Drawing;
using Desktop.Servers;
using Game.Launch;

namespace Desktop.Start;

/// <summary>What the player or a developer asked for on the command line.</summary>
public sealed record Options
{
    /// <summary>One thing to look at alone, such as "ui:PfGenericPopup2Btn" or "clip:cover_drive".</summary>
    public string? Show { get; init; }

    /// <summary>Where the game begins.</summary>
    public string? Screen { get; init; }

    public ulong? Seed { get; init; }

    /// <summary>Seconds of game time to run before the picture is taken.</summary>
    public double? At { get; init; }

    /// <summary>The picture is a sheet of so many moments, so many seconds apart.</summary>
    public (int Moments, double Apart) Strip { get; init; } = (1, 0);

    /// <summary>Where to write a picture; the game ends after it.</summary>
    public string? Shot { get; init; }

    /// <summary>Where the player's data lie. Without one the game starts as for a new player and leaves no trace.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Opens the tabs of the F1 window that change the game.</summary>
    public bool IsDeveloper { get; init; }

    /// <summary>Where to run the server alone, without a window.</summary>
    public Uri? Host { get; init; }

    /// <summary>The server to play at, in place of the game's own.</summary>
    public Uri? Join { get; init; }

    /// <summary>In pixels. Without it the window is as large as the display makes other things.</summary>
    public (int Width, int Height)? Size { get; init; }
}

public static class CommandLine
{
    private const string DeveloperSwitch = "--developer";

    private static readonly string Program = OperatingSystem.IsWindows() ? "ravlo.exe" : "./play";

    public static readonly string Usage =
        $"""
        usage: {Program} [--screen NAME] [--show KIND:NAME] [--seed NUMBER] [--size WIDTHxHEIGHT] [--at SECONDS] [--strip 12x0.25] [--shot FILE.png] [--developer] [--join URL]
               {Program} --host URL

          --screen NAME     opens that screen: {string.Join(", ", WaysIn.ByName.Keys)}
          --show KIND:NAME  shows one thing alone: {string.Join(", ", Exhibits.Names)}
          --seed NUMBER     the same seed and input give the same match
          --size WxH        size of the window, 1280x720 at first
          --at SECONDS      with --shot: runs that much game time first; without it a screen is given time to come alive
          --strip 12x0.25   with --shot: twelve moments, a quarter of a second apart, in rows of four
          --shot FILE.png   writes a picture and ends
          --developer       the window of F1 also takes commands, and can forget the player
          --host URL        runs only the server, for several players
          --join URL        plays at such a server; by HTTPS unless the address says http://
        """;

    public enum Outcome
    {
        Run,
        Help,
        Wrong,
    }

    public static Outcome Parse(IReadOnlyList<string> words, out Options options)
    {
        options = new Options { IsDeveloper = words.Contains(DeveloperSwitch) };
        words = [.. words.Where(static word => word != DeveloperSwitch)];
        if (words.Contains("--help") || words.Contains("-h"))
            return Outcome.Help;
        for (var index = 0; index < words.Count; index += 2)
        {
            if (index + 1 >= words.Count || Apply(options, words[index], words[index + 1]) is not { } applied)
                return Outcome.Wrong;
            options = applied;
        }
        return Outcome.Run;
    }

    private static Options? Apply(Options options, string word, string value) => word switch
    {
        "--show" when value.Contains(':') => options with { Show = value },
        "--screen" when WaysIn.ByName.ContainsKey(value) => options with { Screen = value },
        "--seed" when ulong.TryParse(value, CultureInfo.InvariantCulture, out var seed) => options with { Seed = seed },
        "--at" when double.TryParse(value, CultureInfo.InvariantCulture, out var seconds) && seconds >= 0 && double.IsFinite(seconds) => options with { At = seconds },
        "--shot" => options with { Shot = value },
        "--strip" => Strip(options, value),
        "--host" when ServerChoice.ParseAddress(value) is { } address => options with { Host = address },
        "--join" when ServerChoice.ParseAddress(value) is { } address => options with { Join = address },
        "--size" => Size(options, value),
        _ => null,
    };

    private static Options? Strip(Options options, string value) =>
        value.Split('x') is [var count, var seconds]
        && int.TryParse(count, CultureInfo.InvariantCulture, out var moments) && moments is >= 1 and <= 48
        && double.TryParse(seconds, CultureInfo.InvariantCulture, out var apart) && apart is > 0 and <= 60
            ? options with { Strip = (moments, apart) }
            : null;

    private static Options? Size(Options options, string value) =>
        value.Split('x') is [var width, var height]
        && int.TryParse(width, CultureInfo.InvariantCulture, out var across) && across is >= 320 and <= 7680
        && int.TryParse(height, CultureInfo.InvariantCulture, out var down) && down is >= 200 and <= 4320
            ? options with { Size = (across, down) }
            : null;
}
