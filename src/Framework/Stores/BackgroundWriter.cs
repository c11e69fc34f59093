namespace Framework.Stores;

/// <summary>Writes files one after the other while the game goes on. The program doesn't end before they are written.</summary>
public static class BackgroundWriter
{
    private static readonly Queue<Action> Writes = new();
    private static bool isWriting;

    static BackgroundWriter() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Finish();

    public static void Write(Action write)
    {
        lock (Writes)
        {
            Writes.Enqueue(write);
            if (isWriting)
                return;
            isWriting = true;
        }

        // A thread of its own would hold up the caller until it runs: on a busy machine, for several ticks.
        ThreadPool.QueueUserWorkItem(_ => WriteAll());
    }

    /// <summary>Waits until everything asked for so far is written.</summary>
    public static void Finish()
    {
        lock (Writes)
            while (isWriting)
                Monitor.Wait(Writes);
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
            isWriting = false;
            Monitor.PulseAll(Writes);
            return null;
        }
    }
}
