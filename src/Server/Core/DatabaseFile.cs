using Microsoft.Data.Sqlite;

namespace Server.Core;

/// <summary>
/// The SQLite file: opened and brought up to date when it is needed, given up when it fails, set aside when it is
/// damaged.
/// </summary>
/// <param name="spare">None for a server whose host makes copies as he likes.</param>
internal sealed class DatabaseFile(ServerOptions options, Module[] modules, SpareCopy? spare)
{
    private const int WrongStatement = 1;
    private const int Corrupt = 11;
    private const int BrokenConstraint = 19;
    private const int NoDatabase = 26;
    private const int SecondsToWaitForLock = 1;
    private const int SecondsOfPeace = 60;

    private SqliteConnection? connection;
    private string lastComplaint = "";
    private DateTimeOffset lastFault;

    /// <summary>Locked, full or damaged, and not the fault of one request.</summary>
    public static bool IsTroubleWithFile(Exception fault) =>
        fault is SqliteException { SqliteErrorCode: not (WrongStatement or BrokenConstraint) };

    public SqliteConnection Open()
    {
        if (connection != null)
            return connection;
        try
        {
            return Connect();
        }
        catch (SqliteException fault) when (IsDamage(fault))
        {
            CloseAfter(fault);
            return Connect();
        }
    }

    /// <summary>At an ordinary end: all lies in one file then, and in the copy.</summary>
    public void CloseForGood()
    {
        if (connection != null)
            TryToCopy(connection);
        Close();
    }

    /// <summary>The next request tries anew.</summary>
    public void CloseAfter(Exception fault)
    {
        // Whoever asks again and again meets the same fault: the host reads of it once.
        var now = options.Time.GetUtcNow();
        if (fault.Message != lastComplaint || now > lastFault.AddSeconds(SecondsOfPeace))
            options.Complain($"The database can't be used: {fault.Message}");
        (lastComplaint, lastFault) = (fault.Message, now);
        if (IsDamage(fault))
            SetAside();
        else
            Close();
    }

    private void Close()
    {
        connection?.Dispose();
        connection = null;
    }

    private void TryToCopy(SqliteConnection db)
    {
        try
        {
            spare?.Make(db);
        }
        catch (Exception fault) when (fault is SqliteException or IOException or UnauthorizedAccessException)
        {
            options.Complain($"The database can't be copied: {fault.Message}");
        }
    }

    private static bool IsDamage(Exception fault) =>
        fault is SqliteException { SqliteErrorCode: Corrupt or NoDatabase };

    private SqliteConnection Connect()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(options.DatabasePath))!);
        if (spare is { IsDatabaseMissed: true })
            throw new SqliteException("there is nothing in it", NoDatabase);
        var isCopied = spare is not { IsOfToday: false };
        var settings = new SqliteConnectionStringBuilder
        {
            DataSource = options.DatabasePath,
            Pooling = false,
            ForeignKeys = true,
            DefaultTimeout = SecondsToWaitForLock,
        };
        connection = new(settings.ToString());
        connection.Open();
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(options.DatabasePath, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        if (connection.ExecuteScalar<string>("pragma quick_check(1)") is not "ok" and var damage)
            throw new SqliteException(damage, Corrupt);
        connection.Execute("pragma journal_mode = wal; pragma synchronous = full");
        Migrate(connection);
        if (!isCopied)
            TryToCopy(connection);
        return connection;
    }

    private void Migrate(SqliteConnection db)
    {
        db.Execute(
            "begin immediate; create table if not exists migrations (module text not null, number integer not null, primary key (module, number))");
        foreach (var module in modules)
        {
            var done = db.ExecuteScalar<int>(
                "select count(*) from migrations where module = @Name", new { module.Name });
            if (done > module.Migrations.Length)
                throw new NewerDatabaseException();
            for (var number = done + 1; number <= module.Migrations.Length; number++)
            {
                db.Execute(module.Migrations[number - 1]);
                db.Execute("insert into migrations values (@Name, @number)", new { module.Name, number });
            }
        }
        db.Execute("commit");
    }

    // Under a name of its own, so that an earlier one isn't overwritten: somebody may yet save players from it.
    private void SetAside()
    {
        Close();
        var aside = Enumerable.Range(1, int.MaxValue).Select(
            count => $"{options.DatabasePath}.damaged-{count}").First(static path => !File.Exists(path));
        try
        {
            foreach (var ending in (string[])["", "-wal", "-shm"])
                if (File.Exists(options.DatabasePath + ending))
                    File.Move(options.DatabasePath + ending, aside + ending);
            options.Complain($"The database is set aside as {aside}.");
            options.SetAside(aside);
            spare?.PutInPlace();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            options.Complain($"The damaged database can't be set aside: {fault.Message}");
        }
    }
}
