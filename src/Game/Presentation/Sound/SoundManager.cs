/*
 * Plays the game's sounds on two kinds of voices: one fixed voice for each named sound, and small
 * pools for loose clips and commentary. Created builds all of them from SoundBook, and nothing can
 * be played properly before it has run. A named sound goes through Find to Start, which picks a
 * clip and a pitch; a loose clip takes a pool voice and joins at the inner Start. Tick lets
 * CrowdFader lower the crowd under the commentary. Destroyed gives the voices back to the audio
 * scene.
 */
using Framework.Audio;
using Framework.Tweens;

namespace Game.Presentation.Sound;

/// <summary>
/// The one audio service of the game. Callers decide when something sounds; it decides which recording and
/// which voice, and keeps the player's three volumes.
/// </summary>
public sealed partial class SoundManager : Component
{
    /// <summary>
    /// A ninth clip at once takes over the voice that was taken longest ago.
    /// </summary>
    private const int EffectVoices = 8;
    private const int CommentaryVoices = 2;

    // The bat and a raised voice at the same moment stay within full scale.
    private const float EffectLevel = 0.7f;
    private const float CommentaryLevel = 0.85f;

    /// <summary>
    /// The voices that give way to the commentator; Created adds the voice-overs to them.
    /// </summary>
    private static readonly SFX[] Crowd =
    [
        SFX.CROWD_CHEER, SFX.CROWD_OUT, SFX.CROWD_CHEER_FOUR, SFX.CROWD_CHEER_SIX, SFX.CROWD_DISSAPOINT, SFX.CROWD_CHEER_DURING_REPLAY,
        SFX.CROWD_AMBIENT, SFX.LBW_APPEAL,
    ];

    private static SoundManager? instance;

    /// <summary>
    /// Empty until Created fills them, so an early lookup finds nothing and plays nothing.
    /// </summary>
    private List<SoundContainer> effects = [];
    private List<SoundContainer> music = [];
    private List<SoundContainer> voiceOvers = [];
    private List<SoundContainer> interfaceSounds = [];
    private VoicePool effectPool = null!;
    private VoicePool commentaryPool = null!;
    private CrowdFader crowdFader = null!;

    /// <summary>The service of the running game, looked up anew after a change of scene.</summary>
    public static SoundManager? Instance =>
        instance is { IsAlive: true } ? instance : instance = World.Current.Scenes.FindFirst<SoundManager>();

    /// <summary>The arguments named volume are accepted and not applied: a sound has its authored level.</summary>
    public void PlaySFXSound(SFX soundName, bool loop = false, float volume = 1) => Start(Effect(soundName), loop);

    /// <summary>Starts the sound and brings it in, or takes it away, within that many seconds.</summary>
    public Voice? PlaySFXSound(SFX soundName, float duration, float aVolume, AUDIOFADETYPE fadetype, bool loop = false)
    {
        var container = Effect(soundName);
        // The replay cheer is started but never faded. If nothing could start, the caller still
        // gets the container's voice, or null when the name has no container.
        if (!Start(container, loop) || soundName == SFX.CROWD_CHEER_DURING_REPLAY)
            return container?.Voice;
        // Start returned true, which it does only for a container that exists.
        var voice = container!.Voice;
        // Whatever isn't FADE_IN, NONE included, fades out from aVolume to 0.
        if (fadetype == AUDIOFADETYPE.FADE_IN)
            Fade(voice, 0, aVolume, duration);
        else
            Fade(voice, aVolume, 0, duration);
        return voice;
    }

    /// <summary>
    /// Begins at the current fade, so a sound already half faded doesn't jump up. It only lowers
    /// the voice and doesn't stop it.
    /// </summary>
    public void FadeOffSound(Voice aSource, float duration) => Fade(aSource, aSource.Fade, 0, duration);

    public void PlaySFXClip(AudioClip clip, float volume = 1) => Start(effectPool.Take(), clip, loop: false);

    public void PlayMusicSound(MUSIC soundName, bool loop = true, float volume = 1) => Start(Find(music, (int)soundName), loop);

    public void PlayUISound(UISOUND soundName, bool loop = false, float volume = 1) => Start(Find(interfaceSounds, (int)soundName), loop);

    /// <summary>How a match has ended. A tie is no defeat.</summary>
    public void PlayResult(Match.GameResult result) => PlayUISound(result == Match.GameResult.LOST ? UISOUND.LOSE : UISOUND.WIN);

    public void PlayVoiceOver(VOICE_OVER vo, float volume = 1, bool loop = false) => Start(Find(voiceOvers, (int)vo), loop);

    /// <summary>
    /// The voice is returned so that the caller can stop it; aVolume isn't applied, and the level
    /// set in Created holds.
    /// </summary>
    public Voice? PlayCommentary(AudioClip aClip, float aVolume = 1)
    {
        var voice = commentaryPool.Take();
        Start(voice, aClip, loop: false);
        return voice;
    }

    /// <summary>
    /// Reaches music, named effects and commentary. Voice-overs, interface sounds and loose clips
    /// play on.
    /// </summary>
    public void StopAllAudio() => ForEach(AllVoices, static voice => voice.Stop());

    public void PauseAllAudio() => ForEach(AllVoices, static voice => voice.Pause());

    public void ResumeAllAudio() => ForEach(AllVoices, static voice => voice.Resume());

    public void StopMusic() => ForEach(VoicesOf(music), static voice => voice.Stop());

    public void PauseMusic() => ForEach(VoicesOf(music), static voice => voice.Pause());

    public void ResumeMusic() => ForEach(VoicesOf(music), static voice => voice.Resume());

    /// <summary>
    /// Covers the named effects only, not the clips started by PlaySFXClip.
    /// </summary>
    public void StopSFXSound() => ForEach(VoicesOf(effects), static voice => voice.Stop());

    public void PauseSFXSound() => ForEach(VoicesOf(effects), static voice => voice.Pause());

    public void ResumeSFXSound() => ForEach(VoicesOf(effects), static voice => voice.Resume());

    public void StopCommentary() => ForEach(commentaryPool.Voices, static voice => voice.Stop());

    public void PauseCommentary() => ForEach(commentaryPool.Voices, static voice => voice.Pause());

    public void ResumeCommentary() => ForEach(commentaryPool.Voices, static voice => voice.Resume());

    /// <summary>Silences everything without stopping it.</summary>
    public void SetAudioListenerStatus(bool aActive) => AudioScene.Current.IsListening = aActive;

    /// <summary>
    /// This is the voice that later plays of the same name use as well, so changes to it carry
    /// over.
    /// </summary>
    public Voice? GetSfxAudioSource(SFX soundName) => Effect(soundName)?.Voice;

    protected override void Created()
    {
        var book = SoundBook.Read();
        var sound = GetAudiioMixerGroup(AudioMixerGroupType.MIXER_SOUND);
        effects = book.Containers<SFX>(sound);
        voiceOvers = book.Containers<VOICE_OVER>(sound);
        interfaceSounds = book.Containers<UISOUND>(sound);
        music = book.Containers<MUSIC>(GetAudiioMixerGroup(AudioMixerGroupType.MIXER_MUSIC));
        effectPool = new VoicePool(EffectVoices, sound);
        commentaryPool = new VoicePool(CommentaryVoices, GetAudiioMixerGroup(AudioMixerGroupType.MIXER_COMMENTARY));
        // Pool voices have no entry in the sound table, so their level is set here.
        ForEach(commentaryPool.Voices, static voice => voice.Volume = CommentaryLevel);
        ForEach(effectPool.Voices, static voice => voice.Volume = EffectLevel);
        // Has to follow the containers and the pool, because the fader keeps the arrays it is
        // given. Crowd names missing from the table yield null and are filtered out by OfType.
        crowdFader = new CrowdFader([.. Crowd.Select(GetSfxAudioSource).OfType<Voice>(), .. VoicesOf(voiceOvers)], [.. commentaryPool.Voices]);
        ApplyStoredVolumes();
    }

    protected override void Tick() => crowdFader.Tick(Clocks.Screen.Delta);

    protected override void Enabled()
    {
        InterruptHandler.OnApplicationPauseEvent.Add(HearOnlyInFront);
        // Another player may have signed in since the last scene.
        CommonLevel.OnBgSoundStartedEvent.Add(ApplyStoredVolumes);
    }

    /// <summary>
    /// Mirrors Enabled: each handler added there must be removed here, or a disabled component
    /// would still be called.
    /// </summary>
    protected override void Disabled()
    {
        InterruptHandler.OnApplicationPauseEvent.Remove(HearOnlyInFront);
        CommonLevel.OnBgSoundStartedEvent.Remove(ApplyStoredVolumes);
    }

    protected override void Destroyed()
    {
        // Gathered into a list before the first removal. AllVoices lacks three of the groups,
        // hence the additions.
        IEnumerable<Voice> own = [.. AllVoices, .. VoicesOf(voiceOvers), .. VoicesOf(interfaceSounds), .. effectPool.Voices];
        foreach (var voice in own)
            AudioScene.Current.Remove(voice);
    }

    /// <summary>While the player looks at another window the game is silent.</summary>
    private void HearOnlyInFront(bool isAway) => SetAudioListenerStatus(!isAway);

    private IEnumerable<Voice> AllVoices => VoicesOf(music).Concat(VoicesOf(effects)).Concat(commentaryPool.Voices);

    private static IEnumerable<Voice> VoicesOf(List<SoundContainer> containers) => containers.Select(static container => container.Voice);

    /// <summary>
    /// Returns null if no container has that id; with several, the first in table order wins.
    /// </summary>
    private static SoundContainer? Find(List<SoundContainer> containers, int id) => containers.Find(id, static (container, wanted) => container.Id == wanted);

    private SoundContainer? Effect(SFX name) => Find(effects, (int)name);

    private static void ForEach(IEnumerable<Voice> voices, Action<Voice> action)
    {
        foreach (var voice in voices)
            action(voice);
    }

    private bool Start(SoundContainer? container, bool loop)
    {
        // AnyClip picks at random on each read, so the clip is read once and kept: the one tested
        // is the one played.
        if (container?.AnyClip is not { } clip)
            return false;
        container.Voice.Pitch = container.AnyPitch;
        Start(container.Voice, clip, loop);
        return true;
    }

    // A new start ends a fade that is still on: the sound is back at its authored level.
    private void Start(Voice? voice, AudioClip clip, bool loop)
    {
        if (voice == null)
            return;
        // Must come before the fade is reset, or a running tween would overwrite the 1 on its next
        // step.
        Tween.Stop(Object, voice);
        voice.Fade = 1;
        voice.Loops = loop;
        voice.Clip = clip;
        voice.Play();
    }

    private void Fade(Voice voice, float from, float to, float seconds)
    {
        // Set at once, so the voice doesn't sound at its old level until the tween's first step.
        voice.Fade = from;
        // The voice is the key of the tween: a new fade replaces the old one, and Start can find
        // it to stop it. From 0.8 to 0 in 2 seconds, the fade stands at 0.4 after one.
        Tween.Start(Object, seconds, (voice, from, to), static (fade, t) => fade.voice.Fade = float.Lerp(fade.from, fade.to, t), Clocks.Screen)
            .Ease(Ease.Linear).Replacing(voice);
    }
}
