using Microsoft.Data.Sqlite;

namespace Server.Core;

/// <summary>
/// A second database, from the last ordinary end or good start, for the day on which the first can't be read.
/// </summary>
internal sealed class SpareCopy(string databasePath)
{
    private readonly FileInfo database = new(databasePath);
    private readonly FileInfo log = new(databasePath + "-wal");
    private readonly FileInfo copy = new(databasePath + ".good");

    /// <summary>
    /// The file is empty or gone, and there was one. SQLite would take it for new, and throw away what the log holds.
    /// </summary>
    public bool IsDatabaseMissed => SizeOf(database) == 0 && (SizeOf(log) > 0 || SizeOf(copy) > 0);

    /// <summary>Nothing was written since it was made.</summary>
    public bool IsOfToday => SizeOf(log) == 0 && SizeOf(copy) > 0 && copy.LastWriteTimeUtc >= database.LastWriteTimeUtc;

    public void Make(SqliteConnection db)
    {
        var arriving = copy.FullName + ".new";
        File.Delete(arriving);
        db.Execute("pragma wal_checkpoint(truncate)");
        db.Execute("vacuum into @arriving", new { arriving });
        File.Move(arriving, copy.FullName, overwrite: true);
    }

    /// <summary>It is used up by that: should it be damaged as well, the next try is from nothing.</summary>
    public void PutInPlace()
    {
        if (SizeOf(copy) > 0)
            File.Move(copy.FullName, databasePath);
    }

    private static long SizeOf(FileInfo file)
    {
        file.Refresh();
        return file.Exists ? file.Length : 0;
    }
}
