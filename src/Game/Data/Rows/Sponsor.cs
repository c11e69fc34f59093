namespace Game.Data;

/// <summary>One of the invented firms that the boards and the advert cards speak for.</summary>
public sealed class Sponsor
{
    public string Id = "";
    public string Name = "";
    public string Line = "";

    /// <summary>The colour behind its name, as "#RRGGBB".</summary>
    public string Ground = "";

    /// <summary>The colour of its name and mark.</summary>
    public string Ink = "";

    /// <summary>The name of a square picture, for its own ground.</summary>
    public string Mark => $"pictures/sponsors/{Id}.svg";
}
