using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Animates and colours a picture in a button when the button is clicked.</summary>
public sealed class UiAnimationChildHandler : UiAnimationHandler
{
    public Picture _child = null!;

    protected override Widget Target => _child;
}
