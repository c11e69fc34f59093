using System.Numerics;

namespace Framework;

/// <summary>A source of chance that gives the same draws for the same seed, on every machine.</summary>
public sealed class RandomSource
{
    private ulong state0;
    private ulong state1;

    public RandomSource(ulong seed) => Seed(seed);

    /// <summary>Everything that touches play draws from here, so that a seed and the input make the match.</summary>
    public static RandomSource Play => World.Current.Random;

    public void Seed(ulong seed)
    {
        state0 = Mix(ref seed);
        state1 = Mix(ref seed);
    }

    /// <summary>A whole number from the lower bound up to, but not including, the upper one.</summary>
    public int Range(int from, int below) =>
        below <= from ? from : from + (int)(((Next() >> 32) * (ulong)(below - (long)from)) >> 32);

    /// <summary>A number between the two bounds, both included.</summary>
    public float Range(float from, float to) => from + (to - from) * Unit();

    /// <summary>A number from 0 to 1, both included.</summary>
    public float Unit() => (Next() >> 40) / (float)((1 << 24) - 1);

    /// <summary>A number around 0, normally distributed with that standard deviation.</summary>
    public float Normal(float deviation) => deviation * MathF.Sqrt(-2 * MathF.Log(MathF.Max(Unit(), 1e-7f))) * MathF.Cos(MathF.Tau * Unit());

    public T Pick<T>(IReadOnlyList<T> choices) => choices[Range(0, choices.Count)];

    public void Shuffle<T>(IList<T> items)
    {
        for (var last = items.Count - 1; last > 0; last--)
        {
            var other = Range(0, last + 1);
            (items[last], items[other]) = (items[other], items[last]);
        }
    }

    /// <summary>The state of the source, to save it with a match and to go on from there.</summary>
    public (ulong, ulong) State
    {
        get => (state0, state1);
        set => (state0, state1) = value;
    }

    // xoroshiro128+
    private ulong Next()
    {
        var result = state0 + state1;
        var mixed = state1 ^ state0;
        state0 = BitOperations.RotateLeft(state0, 24) ^ mixed ^ (mixed << 16);
        state1 = BitOperations.RotateLeft(mixed, 37);
        return result;
    }

    // splitmix64
    private static ulong Mix(ref ulong seed)
    {
        seed += 0x9E3779B97F4A7C15;
        var mixed = seed;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
        return mixed ^ (mixed >> 31);
    }
}
