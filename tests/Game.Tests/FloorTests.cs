using System.Text.RegularExpressions;
using ArchUnitNET.Domain;
using ArchUnitNET.Loader;
using Framework.Stores;
using Game.App.Lifetime;
using Game.Data.Stores;
using Game.Launch;

namespace Game.Tests;

/// <summary>A folder of the game uses its own floor and those below it. Upwards goes through a signal or a small interface.</summary>
public class FloorTests
{
    private static readonly string[][] Floors =
    [
        ["App", "Data", "Match", "Engine", "Fielding", "Presentation", "Backend", "Services"],
        ["Hud", "MatchScreens", "Modes"],
        ["Home", "Economy", "Career", "Tournaments", "Events", "Pvp", "Lobby", "VersusUi"],
        ["Launch"],
    ];

    // Loading the game takes longest, so all ask the same one.
    private static readonly Lazy<List<(IType User, IType Used)>> Uses = new(static () =>
    [
        .. from type in new ArchLoader().LoadAssembly(typeof(Startup).Assembly).Build().Types
           from used in type.Dependencies.SelectMany(static use => use.TargetGenericArguments.Select(static argument => argument.Type).Append(use.Target))
           where used is not GenericParameter
           select (type, used),
    ]);

    [Fact]
    public void Nothing_uses_a_floor_above_its_own() =>
        None(static (user, used) => FloorOf(user) >= 0 && FloorOf(used) > FloorOf(user));

    /// <summary>It could serve another game.</summary>
    [Fact]
    public void The_backend_uses_nothing_of_the_game_but_its_preferences_and_singletons() => None(static (user, used) =>
        FolderOf(user) == "Backend" && FolderOf(used) is not (null or "Backend") && used.Name is not (nameof(Preferences) or "Singleton`1"));

    /// <summary>Their doors are rows of home's table, their screens have numbers, and what they have to tell comes by signal.</summary>
    [Fact]
    public void Home_knows_no_mode_that_is_played_against_others() =>
        None(static (user, used) => FolderOf(user) == "Home" && FolderOf(used) is "Events" or "Pvp" or "Lobby" or "VersusUi");

    /// <summary>What they have in common lies in VersusUi or below.</summary>
    [Fact]
    public void No_mode_that_is_played_against_others_knows_another() => None(static (user, used) =>
        FolderOf(user) is "Events" or "Pvp" or "Lobby" or "VersusUi" && FolderOf(used) is "Events" or "Pvp" or "Lobby" && FolderOf(used) != FolderOf(user));

    // The compiled game doesn't show whose constants a class has used, nor in which folder it lies.
    [Fact]
    public void Every_file_lies_on_a_floor_and_names_none_above()
    {
        var root = Path.GetFullPath(ContentFolder.PathOf("../src/Game"));
        var faults = new List<string>();
        foreach (var path in Directory.EnumerateFiles(root, "*.cs", SearchOption.AllDirectories))
        {
            var file = Path.GetRelativePath(root, path);
            var folder = file.Split(Path.DirectorySeparatorChar)[0];
            if (folder is "bin" or "obj")
                continue;
            var text = File.ReadAllText(path);
            if (FloorOf(folder) < 0 || !text.Contains($"namespace Game.{folder}", StringComparison.Ordinal))
                faults.Add($"{file} is on no floor, or not in the namespace of its folder");
            faults.AddRange(Regex.Matches(text, @"^using (?:static )?Game\.(\w+)", RegexOptions.Multiline)
                .Where(use => FloorOf(use.Groups[1].Value) > FloorOf(folder))
                .Select(use => $"{file}: {use.Value}"));
        }
        Assert.Empty(faults);
    }

    // Down there are also those who serve whoever plays; what surrounds a match is always somebody's.
    [Fact]
    public void Every_manager_above_the_ground_floor_ends_with_its_player()
    {
        var lasting =
            from type in typeof(Startup).Assembly.GetTypes()
            where FloorOf(type.Namespace?.Split('.').ElementAtOrDefault(1) ?? "") > 0
            where type.BaseType is { IsGenericType: true } parent && (parent.GetGenericTypeDefinition() == typeof(Singleton<>) || parent.GetGenericTypeDefinition() == typeof(Manager<>))
            select $"{type.Name} outlives the player: derive it from PlayerSingleton";
        Assert.Empty(lasting);
    }

    private static void None(Func<IType, IType, bool> isFault)
    {
        var faults = Uses.Value.Where(use => isFault(use.User, use.Used)).Select(static use => $"{use.User.FullName} uses {use.Used.FullName}").Distinct().ToList();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    private static string? FolderOf(IType type) => type.Namespace?.FullName.Split('.') is ["Game", var folder, ..] ? folder : null;

    private static int FloorOf(IType type) => FolderOf(type) is { } folder ? FloorOf(folder) : -1;

    private static int FloorOf(string folder) => Array.FindIndex(Floors, floor => floor.Contains(folder));
}
