using Framework;

namespace Game.Presentation.Sound;

/// <summary>The one service that plays what the game sounds like.</summary>
public sealed partial class SoundManager : Component
{
    public static SoundManager? Instance => World.Current.Scenes.FindFirst<SoundManager>();

    /// <summary>Plays the clip of that interface sound; nothing when it has none.</summary>
    public void PlayUISound(UISOUND soundName, bool loop, float volume)
    {
    }
}
