using Framework.Input;
using Framework.Ui;
using Game.Presentation.Sound;
using static Game.Fielding.RunScript;

namespace Game.Hud;

/// <summary>The batsmen's calls: run, go back, dive. The running says which of them can be made.</summary>
public sealed class RunButtons : HudPart
{
    public Button _ButtonRun = null!;
    public Button _ButtonCancel = null!;
    public Button _ButtonDive = null!;

    public void OnRun()
    {
        Commentator.mIsTakingRuns = true;
        _ButtonRun.Object.IsActive = false;
        _ButtonCancel.Object.IsActive = _ButtonDive.Object.IsActive = true;
        // Both are only announced: the running says when they can be called.
        _ButtonCancel.IsInteractable = _ButtonDive.IsInteractable = false;
        Engine.runButtonCallback();
    }

    protected override void Created() => Commentator.mIsTakingRuns = true;

    public void OnCancel()
    {
        Commentator.mIsTakingRuns = false;
        // A run that is given up has no dive.
        _ButtonDive.Object.IsActive &= _ButtonDive.IsInteractable;
        Engine.cancelRunButtonCallback();
    }

    public void OnDive() => Engine.diveButtonCallback();

    internal void Offer(RunButtonType type, bool shown)
    {
        var button = type switch
        {
            RunButtonType.RUN_BUTTON => _ButtonRun,
            RunButtonType.CANCEL_RUN_BUTTON => _ButtonCancel,
            _ => _ButtonDive,
        };
        button.Object.IsActive = shown;
        button.IsInteractable = true;
    }

    internal void Hide() => _ButtonRun.Object.IsActive = _ButtonCancel.Object.IsActive = _ButtonDive.Object.IsActive = false;

    internal void ReadKeys()
    {
        var input = World.Current.Input;
        if (input.WentDown(Key.W) && _ButtonRun.AcceptsInput)
            OnRun();
        if (input.WentDown(Key.S) && _ButtonCancel.AcceptsInput)
            OnCancel();
        if (input.WentDown(Key.E) && _ButtonDive.AcceptsInput)
            OnDive();
    }
}
