namespace Game.App.Screens;

/// <summary>How a control moves when it is clicked.</summary>
public enum AnimationType
{
    ShowHide,
    ZoomInOut,
    ZoomOutHide,
    ZoomOutIn,
    ScaleYUpDown,
    ScaleYDownUp,
    ScaleYUp,
    MoveYHide,
}

/// <summary>What is laid over the control and moves in its place; none moves the control itself.</summary>
public enum ImageName
{
    None,
    Image1,
    Image2,
    Image3,
    Image4,
}
