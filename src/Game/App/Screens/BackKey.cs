namespace Game.App.Screens;

/// <summary>What the back key does to a dialog.</summary>
public enum BackKey
{
    /// <summary>It closes the dialog, and nothing else follows.</summary>
    Closes,

    /// <summary>The player has to press a button.</summary>
    IsRefused,

    PressesFirst,
    PressesSecond,
}
