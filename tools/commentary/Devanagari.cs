namespace Commentary;

/// <summary>
/// Reads a Hindi word as the sounds that the voice has. Its own rules speak every silent "a" and every nasal as "m", and
/// pass over a word with a dotted letter.
/// </summary>
internal static class Devanagari
{
    private const string Inherent = "a";
    private const string Nasal = "~";

    private static readonly Dictionary<char, string> Consonants = Table(
        "क k,ख kh,ग g,घ gh,च ch,छ ch+h,ज j,झ j+h,ट T,ठ T+h,ड D,ढ D+h,ण N,त th,थ tth,द dh,ध ddh,न n,प p,फ f,ब b,भ bh,म m,य y,र r,ल l,व v,श sh,ष sh,स s,ह h");

    private static readonly Dictionary<char, string> Vowels = Table("अ a,आ aa,इ ih,ई iy,उ uh,ऊ uw,ए ee,ऐ eh,ओ oo,औ aw,ऑ oh");
    private static readonly Dictionary<char, string> VowelSigns = Table("ा aa,ि ih,ी iy,ु uh,ू uw,े ee,ै eh,ो oo,ौ aw,ॉ oh");

    public static bool IsVowel(string sound) => Vowels.ContainsValue(sound);

    public static List<string> Sounds(string word)
    {
        var sounds = Spell(word);
        DropSilentVowels(sounds);
        return [.. sounds.Select((sound, at) => sound == Nasal ? NasalBefore(sounds.ElementAtOrDefault(at + 1)) : sound)
            .SelectMany(static sound => sound.Split('+', StringSplitOptions.RemoveEmptyEntries))];
    }

    private static List<string> Spell(string word)
    {
        var sounds = new List<string>();
        foreach (var letter in word)
        {
            if (Consonants.TryGetValue(letter, out var consonant))
                sounds.AddRange(consonant, Inherent);
            else if (Vowels.TryGetValue(letter, out var vowel))
                sounds.Add(vowel);
            else if (VowelSigns.TryGetValue(letter, out var sign))
                sounds[^1] = sign;
            else if (letter == '्')
                sounds.RemoveAt(sounds.Count - 1);
            else if (letter is 'ं' or 'ँ')
                sounds.Add(Nasal);
            else if (letter != '़')
                throw new FormatException($"The voice has no sound for the {letter} in {word}");
        }
        return sounds;
    }

    /// <summary>At the end of a word, and from there backwards wherever it stands between two open syllables.</summary>
    private static void DropSilentVowels(List<string> sounds)
    {
        if (sounds is [_, _, .., not "y", Inherent])
            sounds.RemoveAt(sounds.Count - 1);
        for (var at = sounds.Count - 3; at >= 2; at--)
            if (sounds[at] == Inherent && IsVowel(sounds[at - 2]) && IsConsonant(sounds[at - 1]) && IsConsonant(sounds[at + 1]) && IsVowel(sounds[at + 2]))
                sounds.RemoveAt(at);

        static bool IsConsonant(string sound) => sound != Nasal && !IsVowel(sound);
    }

    /// <summary>At the end of a word it only colours the vowel, which the voice can't.</summary>
    private static string NasalBefore(string? sound) => sound switch
    {
        null => "",
        "p" or "b" or "bh" or "m" => "m",
        _ => "n",
    };

    private static Dictionary<char, string> Table(string pairs) => pairs.Split(',').ToDictionary(static pair => pair[0], static pair => pair[2..]);
}
