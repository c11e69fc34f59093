/*
 * Mirrors the state of the game's voices onto raylib's audio device. Follow has to be called each
 * frame: it gives a voice a Player once it has started, and that Player compares the voice with
 * what it last did, then begins, tunes, pauses or unloads. Control runs one way, as nothing is
 * reported back to the voice. Short sounds share recordings kept by the Loudspeaker, while loops
 * and commentary are loaded by the Player and freed by it.
 */
using Framework;
using Framework.Audio;
using Raylib_cs;

namespace Desktop.Sound;

/// <summary>Makes the voices of the game audible: each drawn frame it follows what they do.</summary>
public sealed class Loudspeaker : IDisposable
{
    /// <summary>There are hundreds of these, each seldom heard: they are read when they begin, and not kept.</summary>
    private const string Spoken = "commentary/";

    private readonly Dictionary<Voice, Player> players = [];
    /// <summary>
    /// By clip name. These hold the samples that the players' aliases borrow, so they stay until
    /// the end.
    /// </summary>
    private readonly Dictionary<string, Raylib_cs.Sound> recordings = [];
    private readonly string folder;

    /// <param name="folder">Where the recordings lie.</param>
    public Loudspeaker(string folder)
    {
        this.folder = folder;
        SoundDriver.Hush();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
            Log.Warning("No loudspeaker was found; the game goes on without sound");
    }

    public void Follow(AudioScene scene)
    {
        if (!Raylib.IsAudioDeviceReady())
            return;
        Raylib.SetMasterVolume(scene.IsListening ? 1 : 0);
        foreach (var voice in scene.Voices)
        {
            if (!players.TryGetValue(voice, out var player))
            {
                // A voice that has never started needs no player yet.
                if (voice.Starts == 0)
                    continue;
                players[voice] = player = new Player(this);
            }
            player.Follow(voice);
        }
    }

    public void Dispose()
    {
        // Players go first, because their aliases point into the recordings' samples; the device
        // closes last, after all that was loaded on it.
        foreach (var player in players.Values)
            player.Dispose();
        foreach (var recording in recordings.Values)
            Raylib.UnloadSound(recording);
        if (Raylib.IsAudioDeviceReady())
            Raylib.CloseAudioDevice();
    }

    internal string PathOf(AudioClip clip) => Path.Combine(folder, clip.Name + ".qoa");

    internal Raylib_cs.Sound Recording(AudioClip clip)
    {
        if (!recordings.TryGetValue(clip.Name, out var recording))
            recordings[clip.Name] = recording = Raylib.LoadSound(PathOf(clip));
        return recording;
    }

    /// <summary>Plays one voice: short sounds from memory, loops as a stream without a seam.</summary>
    private sealed class Player(Loudspeaker loudspeaker) : IDisposable
    {
        /// <summary>
        /// The voice's count of starts that this player last acted on. Any difference means a new
        /// start, even if the same clip is still sounding.
        /// </summary>
        private int starts;
        private Raylib_cs.Sound sound;
        private Music stream;
        private bool isStream;
        /// <summary>
        /// True when the sound was loaded for this player alone, which decides how Dispose must
        /// free it.
        /// </summary>
        private bool isOwn;
        private bool isLoaded;
        private bool isPaused;

        public void Follow(Voice voice)
        {
            // If the count went from 2 to 4 between two frames, the sound begins once, not twice.
            if (voice.Starts != starts)
                Begin(voice);
            if (!isLoaded)
                return;
            // The voice decides when a sound is over. The player stays in the dictionary, silent,
            // until the count of starts changes.
            if (!voice.IsPlaying && !voice.IsPaused)
            {
                Dispose();
                return;
            }
            Tune(voice.Level);
            if (voice.IsPaused != isPaused)
                SetPaused(voice.IsPaused);
            if (!isStream)
                return;
            MusicFilter.SetLimit(voice.Group.LowPass);
            // raylib refills a stream's buffers only in this call, so a loop falls silent if
            // frames stop coming.
            Raylib.UpdateMusicStream(stream);
        }

        public void Dispose()
        {
            // This also serves as the stop between two sounds, so it must bear repeated calls and
            // leave the player usable.
            if (!isLoaded)
                return;
            isLoaded = false;
            if (isStream)
                Raylib.UnloadMusicStream(stream);
            else if (isOwn)
                Raylib.UnloadSound(sound);
            else
                Raylib.UnloadSoundAlias(sound);
        }

        private void Begin(Voice voice)
        {
            // The old sound has to go before isStream and isOwn change, since they tell how to
            // free it.
            Dispose();
            starts = voice.Starts;
            isStream = voice.Loops;
            // A fresh sound runs; if the voice is already paused, Follow sees the difference and
            // pauses it in the same frame.
            isPaused = false;
            isLoaded = isStream ? BeginStream(voice) : BeginSound(voice);
            // The start counts as dealt with, so the warning comes once per start and not each
            // frame.
            if (!isLoaded)
                Log.Warning($"The sound {voice.Clip!.Name} can't be read, and is passed over");
        }

        private bool BeginStream(Voice voice)
        {
            stream = Raylib.LoadMusicStream(loudspeaker.PathOf(voice.Clip!));
            if (!Raylib.IsMusicValid(stream))
                return false;
            Raylib.SetMusicPitch(stream, voice.Pitch);
            // Whether the filter is attached is settled at the start; after that Follow only
            // passes on the limit.
            if (voice.Group.LowPass < MixerGroup.OpenFilter)
                MusicFilter.Attach(stream);
            Raylib.PlayMusicStream(stream);
            return true;
        }

        private bool BeginSound(Voice voice)
        {
            isOwn = voice.Clip!.Name.StartsWith(Spoken, StringComparison.Ordinal);
            var recording = isOwn ? Raylib.LoadSound(loudspeaker.PathOf(voice.Clip)) : loudspeaker.Recording(voice.Clip);
            if (!Raylib.IsSoundValid(recording))
                return false;
            // An alias has its own pitch, volume and position over shared samples, so two voices
            // can play one clip at once.
            sound = isOwn ? recording : Raylib.LoadSoundAlias(recording);
            Raylib.SetSoundPitch(sound, voice.Pitch);
            Raylib.PlaySound(sound);
            return true;
        }

        private void Tune(float volume)
        {
            if (isStream)
                Raylib.SetMusicVolume(stream, volume);
            else
                Raylib.SetSoundVolume(sound, volume);
        }

        private void SetPaused(bool paused)
        {
            isPaused = paused;
            switch (isStream, paused)
            {
                case (true, true): Raylib.PauseMusicStream(stream); break;
                case (true, false): Raylib.ResumeMusicStream(stream); break;
                case (false, true): Raylib.PauseSound(sound); break;
                default: Raylib.ResumeSound(sound); break;
            }
        }
    }
}
