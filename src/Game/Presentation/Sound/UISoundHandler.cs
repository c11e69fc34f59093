using System.Numerics;
using Framework.Ui;

namespace Game.Presentation.Sound;

/// <summary>Sounds when its button is pressed, in the place of the sound of its look.</summary>
public sealed class UISoundHandler : Component, IPointerTarget
{
    public SoundManager.UISOUND _MainSoundName;

    public void PointerDown(Vector2 point)
    {
        if (GetComponent<Control>() is { AcceptsInput: true })
            SoundManager.Instance?.PlayUISound(_MainSoundName);
    }

    protected override void Created() => GetComponent<Control>()?.Sound = null;
}
