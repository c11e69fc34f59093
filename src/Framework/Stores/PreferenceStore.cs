using System.Text;

namespace Framework.Stores;

/// <summary>
/// Small values under text keys that outlive the run. Changes are gathered and appended to the file together, so
/// that after a crash either all of them are there or none.
/// </summary>
public sealed class PreferenceStore
{
    private const int WorthRewriting = 64 * 1024;

    private readonly string path;
    private readonly StringBuilder unwritten = new();
    private Dictionary<string, object> values = [];
    private bool isRefused;
    private bool isOnDisk = true;

    // The file ends in half a group, or holds a damaged one: it has to be written anew before anything is added.
    private bool endsBadly;
    private long length;
    private long lengthWhenCompact;

    public PreferenceStore(string path)
    {
        this.path = path;
        if (File.Exists(path))
            Load();
    }

    /// <summary>A part of the file was lost: what it held is missing, or as it was before.</summary>
    public bool IsDamaged { get; private set; }

    public bool Has(string key) => values.ContainsKey(key);

    /// <summary>The value, or the other one when the key is absent or holds another kind of value.</summary>
    public T Get<T>(string key, T otherwise)
        where T : notnull => values.TryGetValue(key, out var value) && value is T typed ? typed : otherwise;

    public void Set(string key, int value) => Change(key, value);

    public void Set(string key, float value) => Change(key, value);

    public void Set(string key, string value) => Change(key, value);

    /// <summary>What another game has stored there, which may be running: its file is left as it is, also when it is damaged.</summary>
    public static PreferenceStore Look(string path)
    {
        var store = new PreferenceStore("");
        try
        {
            using var text = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete));
            store.values = PreferenceText.Read(text.ReadToEnd(), out _, out _);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // It counts as empty.
        }
        return store;
    }

    /// <summary>Makes a value the same as in the other store, where it may be missing.</summary>
    /// <param name="key">Its name here.</param>
    /// <param name="other">Where it comes from.</param>
    /// <param name="otherKey">Its name there, if it is another.</param>
    public void Copy(string key, PreferenceStore other, string? otherKey = null)
    {
        if (other.values.TryGetValue(otherKey ?? key, out var value))
            Change(key, value);
        else
            Delete(key);
    }

    public void Delete(string key)
    {
        if (values.Remove(key))
            unwritten.Append(PreferenceText.Line(key, null));
    }

    public void DeleteAll() => DeleteWhere(static _ => true);

    public void DeleteWhere(Func<string, bool> isToGo)
    {
        foreach (var key in values.Keys.Where(isToGo).ToList())
            Delete(key);
    }

    /// <summary>Writes all values into a file that could take the place of its own.</summary>
    public void CopyTo(string otherPath) => SafeFile.Write(otherPath, Everything());

    /// <summary>Writes what changed since the last time. False when the disk refuses it: then it waits for the next call.</summary>
    public bool Flush()
    {
        if (unwritten.Length == 0)
            return true;
        try
        {
            Append(Encoding.UTF8.GetBytes(PreferenceText.Close(unwritten.ToString())));
            unwritten.Clear();
            isRefused = false;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            if (!isRefused)
                Log.Error($"{path} can't be written: {fault.Message}");
            isRefused = endsBadly = true;
        }
        return !isRefused;
    }

    /// <summary>Brings what is written to the disk itself, so that it is there after a power cut too. A busy disk takes its time, so it is done beside the game.</summary>
    public Task Secure()
    {
        if (isOnDisk)
            return Task.CompletedTask;
        isOnDisk = true;
        return Task.Run(() => SafeFile.BringToDisk(path));
    }

    private void Append(byte[] block)
    {
        if (endsBadly || length + block.Length > 2 * lengthWhenCompact + WorthRewriting)
        {
            Rewrite();
            return;
        }
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            using (var file = new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite))
                file.Write(block);
            length += block.Length;
            isOnDisk = false;
        }
        catch (IOException)
        {
            // Another program reads the file, or half of the block is in it: a new one takes its place.
            Rewrite();
        }
    }

    private void Change(string key, object value)
    {
        if (values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        values[key] = value;
        unwritten.Append(PreferenceText.Line(key, value));
    }

    private void Load()
    {
        string text;
        try
        {
            text = File.ReadAllText(path);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            SafeFile.SetAside(path, fault.Message);
            IsDamaged = true;
            return;
        }
        values = PreferenceText.Read(text, out var isDamaged, out var isWhole);
        IsDamaged = isDamaged;
        length = Encoding.UTF8.GetByteCount(text);
        endsBadly = isDamaged || !isWhole;
        if (isDamaged)
            SafeFile.CopyAside(path);
    }

    private byte[] Everything() =>
        Encoding.UTF8.GetBytes(PreferenceText.Close(string.Concat(values.Select(static pair => PreferenceText.Line(pair.Key, pair.Value)))));

    private void Rewrite()
    {
        var content = Everything();
        SafeFile.Write(path, content);
        length = lengthWhenCompact = content.Length;
        (endsBadly, isOnDisk) = (false, true);
    }
}
