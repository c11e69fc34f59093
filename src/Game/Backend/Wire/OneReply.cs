namespace Game.Backend;

/// <summary>Hears the one answer to the request that was sent with a tag, whichever of the two signals brings it.</summary>
public static class OneReply
{
    public static void Await<T>(Signal<T, string?> success, Signal<GWException, string?> failure, string tag, Action<T> done, Action<GWException> failed)
    {
        success.Add(Succeeded);
        failure.Add(Failed);

        void Succeeded(T reply, string? of)
        {
            if (End(of))
                done(reply);
        }

        void Failed(GWException error, string? of)
        {
            if (End(of))
                failed(error);
        }

        bool End(string? of)
        {
            if (of != tag)
                return false;
            success.Remove(Succeeded);
            failure.Remove(Failed);
            return true;
        }
    }

    public static void Await<T1, T2>(
        Signal<T1, T2, string?> success, Signal<GWException, string?> failure, string tag, Action<T1, T2> done, Action<GWException> failed)
    {
        success.Add(Succeeded);
        failure.Add(Failed);

        void Succeeded(T1 first, T2 second, string? of)
        {
            if (End(of))
                done(first, second);
        }

        void Failed(GWException error, string? of)
        {
            if (End(of))
                failed(error);
        }

        bool End(string? of)
        {
            if (of != tag)
                return false;
            success.Remove(Succeeded);
            failure.Remove(Failed);
            return true;
        }
    }
}
