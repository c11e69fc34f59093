namespace Game.Backend.Groups;

/// <summary>Something to ask about one kind of group, and the two events of which one ends it.</summary>
/// <typeparam name="TNews">The signal of its success.</typeparam>
internal sealed record Operation<TNews>(Endpoint Row)
    where TNews : new()
{
    public TNews Done { get; } = new();

    public Signal<GWException, string?> Failed => Row.Failed!;
}
