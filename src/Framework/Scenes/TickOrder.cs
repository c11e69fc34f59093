namespace Framework;

/// <summary>
/// The order in which kinds of components run within one step of a tick. Flags set by one are read by the
/// next, so the game states its order once, in one list; kinds that are not in it run last, oldest first.
/// </summary>
public sealed class TickOrder(params Type[] order)
{
    private readonly Dictionary<Type, int> places = order.Index().ToDictionary(place => place.Item, place => place.Index);

    internal int PlaceOf(Type type)
    {
        for (var kind = type; kind != null; kind = kind.BaseType)
            if (places.TryGetValue(kind, out var place))
                return place;
        return int.MaxValue;
    }
}
