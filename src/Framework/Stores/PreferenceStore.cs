namespace Framework.Stores;

/// <summary>Small values under text keys that outlive the run.</summary>
public sealed class PreferenceStore
{
    private readonly Dictionary<string, object> values = [];

    public bool Has(string key) => values.ContainsKey(key);

    /// <summary>The value, or the other one when the key is absent or holds another kind of value.</summary>
    public T Get<T>(string key, T otherwise)
        where T : notnull => values.TryGetValue(key, out var value) && value is T typed ? typed : otherwise;

    public void Set<T>(string key, T value)
        where T : notnull => values[key] = value;

    public void Delete(string key) => values.Remove(key);

    public void DeleteAll() => values.Clear();
}
