namespace Commentary;

/// <summary>
/// Length and pitch for each sound of a Hindi sentence; left alone the voice speaks on one note. Every word rises from
/// its first vowel to its last, each a little lower than the one before, and the last word falls from a height.
/// </summary>
internal static class HindiMelody
{
    private const float Hertz = 128;

    /// <summary>The voice has these only between vowels.</summary>
    private static readonly Dictionary<string, string> Unaspirated = new() { ["kh"] = "k", ["gh"] = "g", ["tth"] = "th", ["ddh"] = "dh", ["bh"] = "b" };

    /// <summary>As the synthesiser takes them: (sound seconds (moment hertz) …).</summary>
    public static string Segments(string sentence, Mood mood)
    {
        var sounds = new List<Sound> { new("pau", 0.08f, 0, 0) };
        var phrases = sentence.Split(',', StringSplitOptions.TrimEntries);
        foreach (var (number, phrase) in phrases.Index())
        {
            var words = phrase.Split(' ');
            foreach (var (at, word) in words.Index())
                sounds.AddRange(Word(word, height: 0.06f - 0.12f * at / words.Length, endsPhrase: at == words.Length - 1, endsAll: number == phrases.Length - 1));
            sounds.Add(new Sound("pau", 0.11f, sounds[^1].To, sounds[^1].To));
        }
        return string.Join(' ', sounds.Select((sound, at) =>
        {
            var seconds = sound.Seconds / mood.Pace;
            var hasPitch = Devanagari.IsVowel(sound.Name) || at == 0 || at == sounds.Count - 1;
            var melody = hasPitch ? $" ({0.1f * seconds:0.000} {Pitch(sound.From):0}) ({0.9f * seconds:0.000} {Pitch(sound.To):0})" : "";
            return $"({NameAt(sounds, at)} {seconds:0.000}{melody})";
        }));

        float Pitch(float step) => Hertz * mood.Pitch * MathF.Exp(step * mood.Swing);
    }

    private static IEnumerable<Sound> Word(string word, float height, bool endsPhrase, bool endsAll)
    {
        var names = Devanagari.Sounds(word);
        var vowels = names.Count(Devanagari.IsVowel);
        var (from, to) = endsPhrase && endsAll ? (0.13f, -0.14f) : (height - 0.05f, height + (endsPhrase ? 0.14f : 0.06f));
        var passed = 0;
        foreach (var name in names)
        {
            var start = float.Lerp(from, to, (float)passed / vowels);
            passed += Devanagari.IsVowel(name) ? 1 : 0;
            var drawnOut = endsPhrase && passed == vowels ? 1.4f : 1;
            yield return new Sound(name, SecondsOf(name) * drawnOut, start, float.Lerp(from, to, (float)passed / vowels));
        }
    }

    private static float SecondsOf(string sound) => sound switch
    {
        "aa" or "aw" => 0.115f,
        "iy" or "uw" or "ee" or "oo" or "eh" or "oh" or "s" or "sh" or "ch" or "f" => 0.095f,
        "r" or "y" or "v" or "h" or "D" => 0.048f,
        "k" or "p" or "T" or "th" => 0.078f,
        _ => Unaspirated.ContainsKey(sound) ? 0.1f : 0.063f,
    };

    private static string NameAt(List<Sound> sounds, int at) =>
        Unaspirated.TryGetValue(sounds[at].Name, out var plain) && !(Devanagari.IsVowel(sounds[at - 1].Name) && Devanagari.IsVowel(sounds[at + 1].Name))
            ? plain
            : sounds[at].Name;

    /// <summary>Its pitch goes from one step to another; 0 is the speaker's own.</summary>
    private sealed record Sound(string Name, float Seconds, float From, float To);
}
