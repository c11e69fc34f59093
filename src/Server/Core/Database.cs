using System.Collections.Concurrent;
using System.Data;
using Microsoft.Data.Sqlite;

namespace Server.Core;

/// <summary>
/// Does the work of all requests, one after the other on a thread of its own. Those that came while the disk was busy are
/// committed together, so many players share one wait for it; none is answered before that.
/// </summary>
internal sealed class Database : IDisposable
{
    private const int MostPerCommit = 256;

    private readonly BlockingCollection<Job> jobs = [];
    private readonly DatabaseFile file;
    private readonly Thread worker;
    private readonly TaskCompletionSource<Exception?> opening = new();

    /// <param name="keepsCopy">For a player's own, of which nobody else makes any.</param>
    public Database(ServerOptions options, Module[] modules, bool keepsCopy)
    {
        file = new(options, modules, keepsCopy ? new(options.DatabasePath) : null);
        worker = new Thread(Work) { Name = "Database", IsBackground = true };
        worker.Start();
    }

    /// <summary>What has kept the file from being opened at the start, if anything.</summary>
    public Task<Exception?> FaultAtStart => opening.Task;

    /// <summary>Work that throws has changed nothing.</summary>
    public async Task<T> Run<T>(Func<IDbConnection, T> work)
    {
        var job = new Job(db => work(db));
        jobs.Add(job);
        return (T)(await job.Done.Task)!;
    }

    public void Dispose()
    {
        jobs.CompleteAdding();
        worker.Join();
    }

    private void Work()
    {
        // Opened while the rest of the server is still starting.
        opening.SetResult(Commit([]));
        foreach (var first in jobs.GetConsumingEnumerable())
        {
            List<Job> batch = [first];
            while (batch.Count < MostPerCommit && jobs.TryTake(out var next))
                batch.Add(next);
            Commit(batch);
        }
        file.CloseForGood();
    }

    /// <returns>What was wrong with the file.</returns>
    private Exception? Commit(List<Job> batch)
    {
        try
        {
            var db = file.Open();
            db.Execute("begin immediate");
            batch.ForEach(job => job.Run(db));
            db.Execute("commit");
            batch.ForEach(static job => job.Answer());
            return null;
        }
        catch (Exception fault) when (fault is SqliteException or IOException or UnauthorizedAccessException)
        {
            file.CloseAfter(fault);
            batch.ForEach(job => job.Done.SetException(
                fault is NewerDatabaseException ? Refusal.NewerDatabase() : Refusal.Unavailable()));
            return fault;
        }
    }

    private sealed class Job(Func<IDbConnection, object?> work)
    {
        private object? result;
        private Exception? failure;

        public TaskCompletionSource<object?> Done { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public void Run(IDbConnection db)
        {
            db.Execute("savepoint request");
            try
            {
                result = work(db);
            }
            catch (Exception fault) when (!DatabaseFile.IsTroubleWithFile(fault))
            {
                failure = fault;
                db.Execute("rollback to request");
            }
            db.Execute("release request");
        }

        public void Answer()
        {
            if (failure == null)
                Done.SetResult(result);
            else
                Done.SetException(failure);
        }
    }
}
