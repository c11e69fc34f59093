namespace Game.Presentation.Sound;

/// <summary>What is heard all the time in a scene: from when it is seen until it is left.</summary>
public sealed class BgSoundHandler : Component
{
    public SoundManager.MUSIC _BgSoundName;

    protected override void Enabled() => CommonLevel.OnBgSoundStartedEvent.Add(Begin);

    protected override void Disabled()
    {
        CommonLevel.OnBgSoundStartedEvent.Remove(Begin);
        SoundManager.Instance?.StopAllAudio();
    }

    private void Begin()
    {
        switch (_BgSoundName)
        {
            case SoundManager.MUSIC.MENU_BG:
                SoundManager.Instance?.PlayMusicSound(SoundManager.MUSIC.MENU_BG);
                break;
            case SoundManager.MUSIC.INGAME_BG:
                SoundManager.Instance?.PlaySFXSound(SoundManager.SFX.CROWD_AMBIENT, loop: true);
                break;
        }
    }
}
