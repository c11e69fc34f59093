using Framework.Input;
using Framework.Ui;

namespace Game.Hud;

/// <summary>Between two balls the bowler waits until the player who bats is ready.</summary>
public sealed class ContinuePrompt : HudPart
{
    public Panel _TapToContinueGO = null!;
    public Button _ButtonControls = null!;

    private bool mStartBowling;

    public bool IsShown => _TapToContinueGO.Object.IsActive;

    public void Show(bool shown)
    {
        _TapToContinueGO.Object.IsActive = shown;

        // The nets ask for the controls before he takes guard.
        _ButtonControls.Object.IsActive = Hud.Mode.Has(HudFeatures.Match);
    }

    public void OnContinue() => Hud.OnContinue();

    public void OnControls() => Hud._Batting.ShowControlSelection();

    internal void ReadKeys()
    {
        if (World.Current.Input.WentDown(Key.C) && _ButtonControls.AcceptsInput)
            OnControls();
    }

    /// <summary>The player is ready, if he was asked.</summary>
    internal void Answer()
    {
        mStartBowling |= IsShown;
        Show(false);
    }

    /// <summary>Whether he has asked for a ball; the wish counts once.</summary>
    internal bool TakeRequest()
    {
        var wasAsked = mStartBowling;
        mStartBowling = false;
        return wasAsked;
    }
}
