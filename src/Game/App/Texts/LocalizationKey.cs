namespace Game.App.Texts;

/// <summary>
/// A text of the tables in content/texts, with what stands in its {0}, {1} … A string becomes one by itself, and a test
/// finds each key that does. What has no row in the tables shows itself, so that a finished text may be given too.
/// </summary>
public readonly struct LocalizationKey(string name, params object[] values)
{
    public static implicit operator LocalizationKey(string name) => new(name);

    /// <summary>This one, or the other where none was given.</summary>
    public LocalizationKey Or(LocalizationKey other) => name == null ? other : this;

    /// <summary>The text as the player reads it.</summary>
    public override string ToString() => values is { Length: > 0 } ? I2Utility.Format(name, values) : I2Utility.GetTermValue(name ?? "");
}
