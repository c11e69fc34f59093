namespace Game.Match;

/// <summary>Writes files one after the other while the game goes on. The program doesn't end before they are written.</summary>
internal static class BackgroundWriter
{
    private static readonly Queue<Action> Writes = new();
    private static Thread? writer;

    public static void Write(Action write)
    {
        lock (Writes)
        {
            Writes.Enqueue(write);
            if (writer != null)
                return;
            writer = new Thread(WriteAll) { Name = "Match files" };
            writer.Start();
        }
    }

    /// <summary>Waits until everything asked for so far is written.</summary>
    public static void Finish()
    {
        Thread? last;
        lock (Writes)
            last = writer;
        last?.Join();
    }

    private static void WriteAll()
    {
        while (Next() is { } write)
            write();
    }

    private static Action? Next()
    {
        lock (Writes)
        {
            if (Writes.TryDequeue(out var write))
                return write;
            writer = null;
            return null;
        }
    }
}
