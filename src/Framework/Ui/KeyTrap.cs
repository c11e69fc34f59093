using Framework.Input;

namespace Framework.Ui;

/// <summary>While it is shown, keys and clicks reach the controls in front and nothing else in the game.</summary>
public sealed class KeyTrap : Component
{
    /// <summary>The back key was pressed.</summary>
    public Signal Escaped { get; } = new();

    internal void Catch(PlayerInput input)
    {
        var wantsOut = input.WentDown(Key.Escape);
        input.ConsumeAll();
        if (wantsOut)
            Escaped.Raise();
    }

    protected internal override void Enabled() => World.Current.Ui.Trap = this;

    protected internal override void Disabled()
    {
        if (World.Current.Ui.Trap == this)
            World.Current.Ui.Trap = null;
    }
}
