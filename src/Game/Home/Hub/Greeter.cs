using Game.Modes;

namespace Game.Home;

/// <summary>Walks through the greetings whenever the player sees the tiles, and opens one after the other. Nothing opens over the screen of a mode.</summary>
public sealed class Greeter(UiHome home)
{
    /// <summary>From the end of one greeting to the next.</summary>
    private const int BreathTicks = World.TicksPerSecond / 3;

    /// <summary>Who touches nothing for so long looks round at home and isn't on his way anywhere.</summary>
    private const int RestTicks = 2 * World.TicksPerSecond;

    /// <summary>In this visit. None comes twice in one, unless there is more to tell.</summary>
    private readonly HashSet<Greeting> met = [];

    private readonly HashSet<Greeting> withMore = [];

    private RunningTask? walk;

    /// <summary>He sees home for the first time since the game was started.</summary>
    public bool IsStart { get; private set; }

    /// <summary>He has come home.</summary>
    public void Arrive()
    {
        var run = StaticGameData.Instance.OfPlayer;
        (IsStart, run.mGameLunch) = (run.mGameLunch, false);
        // Whoever has left a match otherwise than by closing the game was told there.
        if (!IsStart)
            MatchUnderWay.End();
        ReturnOffers.Postpone();
        met.Clear();
        withMore.Clear();
        Look();
    }

    /// <summary>There is more to tell of this, also if he has met it already.</summary>
    public void TellMore(Greeting greeting)
    {
        withMore.Add(greeting);
        Look();
    }

    public void Look()
    {
        walk?.Stop();
        walk = home.StartTask(Walk());
    }

    private bool MayCome(Greeting greeting, bool isRested) =>
        greeting.IsOwed ? !met.Contains(greeting) || withMore.Contains(greeting)
        : greeting.IsOffer ? isRested && met.Count == 0
        : met.All(static other => other.IsOwed);

    private static IEnumerable<Wait> Last(int ticks, Func<bool> isSo)
    {
        for (var passed = 0; passed < ticks; passed = isSo() ? passed + 1 : 0)
            yield return Wait.NextTick;
    }

    /// <summary>One that fails keeps no other from him.</summary>
    private bool IsDue(Greeting greeting)
    {
        var isDue = false;
        World.Current.Guard("A greeting", () => isDue = greeting.IsDue(home));
        return isDue;
    }

    private IEnumerator<Wait> Walk()
    {
        var isRested = false;
        while (true)
        {
            foreach (var wait in Last(met.Count == 0 ? 1 : BreathTicks, static () => UiHome.IsQuiet))
                yield return wait;
            if (Greetings.All.FirstOrDefault(greeting => MayCome(greeting, isRested) && IsDue(greeting)) is { } next)
            {
                met.Add(next);
                withMore.Remove(next);
                World.Current.Guard("A greeting", () => next.Open(home));
            }
            else if (isRested || met.Count > 0)
            {
                yield break;
            }
            else
            {
                foreach (var wait in Last(RestTicks, static () => UiHome.IsQuiet && !World.Current.Input.IsInUse))
                    yield return wait;
                isRested = true;
            }
        }
    }
}
