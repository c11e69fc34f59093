namespace Framework;

/// <summary>
/// Tells everyone on a listener list, in the order in which they joined. Lists that outlive a scene go through
/// here: a listener may leave while it is being told, and one that fails is reported and the rest still hear.
/// </summary>
public static class Listeners
{
    public static void Raise<TListener, TNews>(this TListener? listeners, TNews news, Action<TListener, TNews> tell)
        where TListener : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                tell(listener, news);
            }
            catch (Exception fault)
            {
                World.Current.Report($"{listener.Target?.GetType().Name ?? "A"} listener", fault);
            }
        }
    }
}
