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
            Carry(write);
    }

    // Nobody else could catch it: it would end the game, or leave whoever waits for the rest waiting.
    private static void Carry(Action write)
    {
        try
        {
            write();
        }
        catch (Exception fault)
        {
            Log.Error("A file isn't written", fault);
            Faults.Note("A file", fault);
        }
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
