using System.Globalization;
using Framework.Animation;
using Framework.Graphics;

namespace Game.Presentation.Characters;

// The name and the number on his back.
public partial class CricketCharacter
{
    /// <summary>Letters on a jersey.</summary>
    public const int kCostumeMaxAlphabets = 10;

    private const int HighestNumber = 99;

    public void DisableJerseyNumberMesh() => Show(_LetteringGO, false);

    /// <summary>Letters his jersey. A number that doesn't fit on it is left off.</summary>
    public void SetCostumeText(string name, int number, string colour)
    {
        if (!Object.IsActiveInScene || _LetteringGO?.GetComponent<SkinnedModel>() is not { } lettering || name.Length == 0)
            return;
        lettering.Material.Tint = GetColorFromHex(colour);
        int? digits = number is >= 0 and <= HighestNumber ? number : null;
        lettering.Material.Texture = string.Create(CultureInfo.InvariantCulture, $"Lettering/{OnJersey(name)}/{digits}");
        Show(_LetteringGO, true);
    }

    /// <summary>The surname in capitals: what follows the first point, ten letters of it, gaps where a letter can't be sewn.</summary>
    internal static string OnJersey(string name)
    {
        var surname = name[(name.IndexOf('.') + 1)..];
        if (surname.Length > kCostumeMaxAlphabets)
            surname = surname[..kCostumeMaxAlphabets];
        return string.Create(surname.Length, surname, static (letters, text) =>
        {
            for (var index = 0; index < letters.Length; index++)
                letters[index] = char.ToUpperInvariant(text[index]) is >= 'A' and <= 'Z' and var letter ? letter : ' ';
        }).Trim();
    }

    /// <summary>A colour as web pages write it, with or without its "#". An opponent's record may hold anything: that is white.</summary>
    internal static Rgba GetColorFromHex(string colour)
    {
        var digits = colour.StartsWith('#') ? colour[1..] : colour;
        if (digits.Length is 3 or 4)
            digits = string.Concat(digits.Select(static digit => new string(digit, 2)));
        return digits.Length is 6 or 8 && digits.All(char.IsAsciiHexDigit) ? Rgba.Parse("#" + digits) : Rgba.White;
    }
}
