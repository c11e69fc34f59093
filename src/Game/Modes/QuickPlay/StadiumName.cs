namespace Game.Modes;

/// <summary>The grounds on which a quick match can be played.</summary>
public enum StadiumName
{
    Tarnwick,
    Newzealand,
    SouthAfrica,
    Riverside,
    Dunes,
}

public enum StadiumMode
{
    Day,
    Night,
}
