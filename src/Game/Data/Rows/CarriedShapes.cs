using System.Numerics;

namespace Game.Data;

/// <summary>What a cricketer pays at least for a match of an event, as the server's configuration spells it.</summary>
public sealed class AttribMinData
{
    public int _PenaltyStamina = 1;
    public int _PenaltyEnergy;
}

/// <summary>A sheet of strokes as its authors keep it.</summary>
public sealed class Root
{
    public List<Sheet1> Sheet1 = [];
}

public sealed class Sheet1
{
    public string ShotIndex = "";
    public string ShotDisplayName = "";
    public string ShotType = "";
    public string FootType = "";
    public string ShotDirection = "";
    public string IsPremium = "";
}

/// <summary>One picture on its way into an atlas.</summary>
public sealed class SpSource
{
    public SpFlag Flag = SpFlag.JustCreated;
    public string Identifier = "";
    public bool Dirty = true;
    public bool Trim;
    public int PadSize;
    public SpPadStyle PadStyle;
    public bool UseCustomPivot;
    public Vector2 CustomPivot = new(0.5f, 0.5f);
    public bool UseCustomBorder;
    public Vector4 CustomBorder;
}

public enum SpFlag
{
    None,
    JustCreated,
    MarkedForDestruction,
}

public enum SpPadStyle
{
    Transparent,
    Clamp,
    Repeat,
}

public static class SpHelper
{
    /// <summary>0 when there is nothing to divide by.</summary>
    public static float Divide(float a, float b) => b == 0 ? 0 : a / b;
}
