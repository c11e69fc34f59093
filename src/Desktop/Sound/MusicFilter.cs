/*
 * Weakens the high tones of a music stream in place: SetLimit turns a limit in hertz into a share,
 * which Process applies to each sample once attached.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Framework.Audio;
using Raylib_cs;

namespace Desktop.Sound;

/// <summary>Takes the high tones out of the music. It runs on the loudspeaker's own thread.</summary>
internal static unsafe class MusicFilter
{
    private const float SamplesPerSecond = 44100;
    private const int Channels = 2;

    /// <summary>
    /// The last output of each channel, kept between calls so that one buffer continues smoothly
    /// from the one before.
    /// </summary>
    private static readonly float[] Last = new float[Channels];
    private static volatile float share = 1;

    public static void Attach(Music stream) => Raylib.AttachAudioStreamProcessor(stream.Stream, &Process);

    /// <summary>Nothing above this many hertz passes.</summary>
    public static void SetLimit(float hertz) =>
        share = hertz >= MixerGroup.OpenFilter ? 1 : 1 - MathF.Exp(-2 * MathF.PI * hertz / SamplesPerSecond);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Process(void* buffer, uint frames)
    {
        var samples = (float*)buffer;
        for (var index = 0; index < frames * Channels; index++)
        {
            ref var last = ref Last[index % Channels];
            // The output moves from its last value towards the sample by share: at 0.5, from 0,
            // samples of 1 give 0.5, then 0.75.
            samples[index] = last += (samples[index] - last) * share;
        }
    }
}
