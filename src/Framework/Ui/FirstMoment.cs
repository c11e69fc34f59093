namespace Framework.Ui;

/// <summary>
/// Tells a press that still means what was there before: the second half of a double click, or one that was on its way
/// when another screen came.
/// </summary>
internal sealed class FirstMoment
{
    /// <summary>Nobody sees, understands and presses faster.</summary>
    private const double Seconds = 0.35;

    private double? screenCame;
    private double? pressed;

    public static double Now => Clocks.Screen.Now;

    public void NoteScreen() => screenCame = Now;

    public void NotePress() => pressed = Now;

    /// <summary>The next press is meant as it comes.</summary>
    public void Forget() => screenCame = pressed = null;

    /// <param name="came">When that which would be pressed came there by itself, if it did. What comes late on a screen that is seen already is awaited.</param>
    public bool IsTooSoon(double? came) => IsNew(came) && (IsNew(screenCame) || IsNew(pressed));

    private static bool IsNew(double? came) => Now < came + Seconds;
}
