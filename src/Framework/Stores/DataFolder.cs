namespace Framework.Stores;

/// <summary>Where the game keeps what belongs to the player: the platform's folder for user data, unless told otherwise.</summary>
public static class DataFolder
{
    private const string GameName = "ravlo-cricket";

    private static string? root;

    public static string Root
    {
        get => root ??= Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), GameName);
        set => root = value;
    }

    public static string PathOf(string relative) => Path.Combine(Root, relative);
}
