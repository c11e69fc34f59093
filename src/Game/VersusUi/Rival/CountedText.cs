namespace Game.VersusUi;

/// <summary>A text for each number up to a highest one. They are made before a race begins, since they change while a ball is in play, and then nothing is allocated.</summary>
internal sealed class CountedText(int highest, Func<int, string> write)
{
    private readonly string[] ready = [.. Enumerable.Range(0, highest + 1).Select(write)];

    /// <summary>Beyond the highest it is made on the spot.</summary>
    public string this[int number] => (uint)number < ready.Length ? ready[number] : write(number);
}
