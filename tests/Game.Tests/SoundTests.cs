/*
 * Checks that names and strokes have their sounds, and how fading, pausing and volume behave over
 * time. Each test gets its own world and sound manager, since xUnit makes a new instance for each
 * case; the world's field stands first and is therefore set up before the scene object. Time
 * passes only through Tick.
 */
using Framework;
using Game.Engine;
using Game.Match;
using Game.Presentation.Sound;
using static Game.Presentation.Sound.SoundManager;

namespace Game.Tests;

public class SoundTests
{
    private readonly World world = new();
    private readonly SoundManager sounds = new SceneObject("sounds").AddComponent<SoundManager>();

    [Fact]
    public void Every_name_the_game_calls_for_has_a_recording()
    {
        SFX[] uncalled = [SFX.STUMPING, SFX.BOWLED_SPIN, SFX.RAVLO_CHANT];
        VOICE_OVER[] unspoken = [VOICE_OVER.UMPIRE_NO, VOICE_OVER.RUN_SIGNAL_YES, VOICE_OVER.RUN_SIGNAL_NO];
        foreach (var name in Enum.GetValues<SFX>().Except(uncalled))
            Assert.NotNull(sounds.GetSfxAudioSource(name));
        foreach (var name in Enum.GetValues<UISOUND>())
            sounds.PlayUISound(name);
        foreach (var name in Enum.GetValues<VOICE_OVER>().Except(unspoken))
            sounds.PlayVoiceOver(name);
        foreach (var name in Enum.GetValues<MUSIC>())
            sounds.PlayMusicSound(name);
        // Effects are only looked up above, so they add nothing here; each played interface sound,
        // spoken line and piece of music must have a voice of its own still playing.
        var expected = Enum.GetValues<UISOUND>().Length + Enum.GetValues<VOICE_OVER>().Length - unspoken.Length + Enum.GetValues<MUSIC>().Length;
        Assert.Equal(expected, world.Audio.Voices.Count(voice => voice.IsPlaying));
    }

    [Fact]
    public void Every_stroke_meets_the_ball_with_a_sound()
    {
        var tuning = new GamePlayData()._GamePlayParams;
        var strokes = BattingTuning.BuiltIn._ListBattingForceDataHolder.Select(row => row._ShotName).Distinct().ToList();
        Assert.Equal(["leave"], strokes.Where(stroke => tuning.GetAudioForShot(stroke) == null));
    }

    [Fact]
    public void A_second_cheer_within_a_fade_is_as_loud_as_the_first()
    {
        Cheer();
        // The second call comes while the first cheer is still sounding, and the fade must
        // nevertheless reach full strength.
        world.Tick(60);
        Cheer();
        world.Tick(150);
        Assert.Equal(1, sounds.GetSfxAudioSource(SFX.CROWD_CHEER)!.Fade, 3);

        void Cheer() => sounds.PlaySFXSound(SFX.CROWD_CHEER, 2, 1, AUDIOFADETYPE.FADE_IN);
    }

    [Fact]
    public void A_paused_sound_goes_on_where_it_was()
    {
        sounds.PlaySFXSound(SFX.CROWD_CHEER_SIX);
        world.Tick(60);
        sounds.PauseAllAudio();
        world.Tick(600);
        sounds.ResumeAllAudio();
        var voice = sounds.GetSfxAudioSource(SFX.CROWD_CHEER_SIX)!;
        Assert.True(voice.IsPlaying);
        // Sixty ticks are one second, and the 600 ticks spent in the pause must not be counted.
        Assert.Equal(1, voice.Elapsed, 2);
        world.Tick(600);
        Assert.False(voice.IsPlaying);
    }

    /// <summary>
    /// The level runs evenly from -80 to -6 decibels: 0.5 gives -80 + 0.5 * 74 = -43. Volumes
    /// outside 0 to 1 are clamped first, so 1.5 sounds like 1 and -45 like 0.
    /// </summary>
    [Theory]
    [InlineData(1, -6)]
    [InlineData(1.5f, -6)]
    [InlineData(0.5f, -43)]
    [InlineData(-45, -80)]
    public void A_volume_becomes_a_level_between_silence_and_the_mix(float volume, float decibels)
    {
        sounds.SetMusicVolume(volume);
        Assert.Equal(decibels, sounds.GetAudiioMixerGroup(AudioMixerGroupType.MIXER_MUSIC).Decibels, 1);
        Assert.InRange(sounds.pMusicVolume, 0, 1);
    }
}
