namespace Game.Data;

/// <summary>
/// One record of the account. What is changed in it holds until it is saved; with another sign-in it is read anew.
/// </summary>
internal sealed class AccountRecord<T>(string key)
    where T : class, new()
{
    private T? held;
    private UserProfile? owner;

    private static UserProfile? SignedIn => ProfileManager.Instance.mUserProfile;

    public T Get()
    {
        if (held == null || owner != SignedIn)
            (held, owner) = (AccountRecords.Read<T>(key) ?? new(), SignedIn);
        return held;
    }

    /// <inheritdoc cref="AccountRecords.Write"/>
    public void Save(T record, bool send)
    {
        (held, owner) = (record, SignedIn);
        AccountRecords.Write(key, record, send);
    }
}
