namespace Framework.Ui;

/// <summary>Where something lies along one axis: at the left or top, in the middle, at the right or bottom.</summary>
public enum Align
{
    Start,
    Center,
    End,
}

/// <summary>How a panel arranges what is in it.</summary>
public enum Arrangement
{
    /// <summary>Each child by its own anchor, one over the other.</summary>
    Free,
    Row,
    Column,
    Grid,
}
