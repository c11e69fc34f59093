namespace Game.Data;

/// <summary>Where the pictures of a card are.</summary>
public static class CardPictures
{
    public const string NoPortrait = "pictures/cards/nobody";

    private static readonly System.Collections.Concurrent.ConcurrentDictionary<string, string> Flags = new();

    /// <param name="iconUrl">"ab/ATLAS/NAME"; anything else but an empty one gives none.</param>
    public static string? Portrait(string iconUrl) => iconUrl.Split('/') switch
    {
        [""] => NoPortrait,
        ["ab", _, var name, ..] => ContentFiles.FindPicture("CricketerCards", name) ?? NoPortrait,
        _ => null,
    };

    /// <summary>The badge of the country's team.</summary>
    public static string Flag(string nationality) =>
        Flags.GetOrAdd(nationality, static country => ContentFiles.FindPicture("teams", "FLAG_" + country.Replace(" ", "").ToUpperInvariant()) ?? "");
}
