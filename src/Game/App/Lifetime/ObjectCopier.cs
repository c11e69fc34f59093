namespace Game.App.Lifetime;

/// <summary>Copies a whole record, so that a screen can edit it and the original stays as it was.</summary>
public static class ObjectCopier
{
    /// <exception cref="InvalidDataException">The type isn't marked as a stored record.</exception>
    public static T? Clone<T>(T? source)
        where T : class => source == null ? null : RecordFormat.Read<T>(RecordFormat.Write(source));
}
