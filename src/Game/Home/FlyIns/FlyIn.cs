using System.Numerics;
using Framework.Tweens;
using Framework.Ui;
using Game.Presentation.Sound;

namespace Game.Home;

/// <summary>Lets icons of rewards fly into the top bar, one kind after the other. A run that is asked for during another waits its turn.</summary>
public abstract class FlyIn : Component
{
    private const int MostCopies = 6;
    private const float BetweenCopies = 0.15f;
    private const float UntilArrival = 0.3f;
    private const float AfterLast = 1;
    private const float CountSeconds = 0.8f;

    /// <summary>Once for every run, also an empty one.</summary>
    public readonly Signal UIAnimationCompleted = new();

    private readonly Queue<List<SingleRewardAnimationDataHolder>> runs = [];
    private List<SingleRewardAnimationDataHolder> unseenCards = [];
    private bool isHurried;

    public bool IsRunning => runs.Count > 0;

    protected UiTopBar Bar => GetComponent<UiTopBar>()!;

    /// <summary>How long one icon is under way.</summary>
    protected abstract float FlightSeconds { get; }

    /// <summary>Lies over screens and popups, and keeps mouse and keys from them.</summary>
    public static Widget CreateLayer() => World.Current.Ui.Templates.Get("FlyInLayer").Create<Widget>();

    /// <param name="isProfileAlreadyCredited">False leaves out what the bar shows in full already.</param>
    public void StartAnimationScoreValue(IEnumerable<SingleRewardAnimationDataHolder> alstRewardAnimations, bool isProfileAlreadyCredited)
    {
        var rewards = alstRewardAnimations.ToList();
        runs.Enqueue([.. Counter.All
            .Where(counter => Carries(counter, isProfileAlreadyCredited))
            .SelectMany(counter => rewards.Where(reward => reward.eRewardType == counter.Kind).TakeLast(counter.Kind == SetRewardType.CARD ? MostCopies : 1))
            .Where(static reward => reward.iRewardValue > 0)]);
        if (runs.Count == 1)
            StartTask(PlayRuns());
    }

    /// <summary>All that still flies or has yet to start is there at once.</summary>
    public void Hurry() => isHurried = true;

    protected abstract bool Carries(Counter counter, bool isProfileAlreadyCredited);

    protected abstract SceneObject TargetOf(SetRewardType kind);

    /// <param name="part">Of the flight, 0 to 1.</param>
    protected abstract void Pose(Picture icon, Vector2 from, Vector2 to, float part);

    /// <param name="countSeconds">How long what is shown of it runs up.</param>
    protected abstract void Arrive(Counter counter, int amount, float countSeconds);

    protected override void Disabled()
    {
        StopAllTasks();
        runs.Clear();
        isHurried = false;
    }

    private static float PauseAfter(int amount) => amount > 5 ? 0.5f : 0.3f + 0.04f * (amount - 1);

    private IEnumerator<Wait> PlayRuns()
    {
        while (runs.TryPeek(out var rewards))
        {
            // Whoever began it may add his listener afterwards, and a bar that was only just made has no layout yet.
            yield return Wait.NextTick;
            unseenCards = rewards.FindAll(static reward => reward.eRewardType == SetRewardType.CARD);
            yield return Wait.For(StartTask(PlayRun(rewards)));
            if (isHurried)
            {
                isHurried = false;
                rewards.ForEach(reward => Arrive(Counter.Of(reward.eRewardType)!, reward.iRewardValue, countSeconds: 0));
                // Whoever is impatient still sees which card he has got. Another press ends that too.
                yield return Wait.For(StartTask(PlayRun([.. unseenCards])));
                isHurried = false;
            }
            runs.Dequeue();
            var wasLast = runs.Count == 0;
            UIAnimationCompleted.Raise();
            // A run that a listener has begun just now has a task of its own.
            if (wasLast)
                yield break;
        }
    }

    private IEnumerator<Wait> PlayRun(List<SingleRewardAnimationDataHolder> rewards)
    {
        var layer = CreateLayer();
        layer.StartTask(EndWithBar(layer));
        var flight = layer.StartTask(Fly(rewards, layer));
        yield return Wait.For(() => flight.IsDone || isHurried);
        layer.Object.Destroy();
    }

    private IEnumerator<Wait> Fly(List<SingleRewardAnimationDataHolder> rewards, Widget layer)
    {
        foreach (var (kind, source, amount) in rewards)
        {
            var counter = Counter.Of(kind)!;
            SoundManager.Instance?.PlayUISound(counter.Sound, false, 1);
            // A card has to be seen, also when the popup from which it comes has closed meanwhile.
            if (source is not { IsAlive: false } || kind == SetRewardType.CARD)
                Launch(counter, source, amount, layer);
            yield return Wait.Seconds(UntilArrival, Clocks.Screen);
            Arrive(counter, amount, CountSeconds);
            yield return Wait.Seconds(PauseAfter(amount), Clocks.Screen);
            unseenCards.Remove(new(kind, source, amount));
        }
        if (rewards.Count > 0)
            yield return Wait.Seconds(AfterLast, Clocks.Screen);
    }

    private IEnumerator<Wait> EndWithBar(Widget layer)
    {
        yield return Wait.For(() => !IsActive);
        layer.Object.Destroy();
    }

    private void Launch(Counter counter, SceneObject? source, int amount, Widget layer)
    {
        var ui = World.Current.Ui;
        ui.UpdateLayout();
        var from = source is { IsAlive: true } ? source.GetComponent<Widget>()!.ScreenPosition : ui.Size / 2;
        var to = TargetOf(counter.Kind).GetComponent<Widget>()!.ScreenPosition;
        if (counter.Kind == SetRewardType.CARD)
        {
            CardFlight.Launch(cardId: amount, from, to, layer);
            return;
        }
        // The last one is made first, so that each flies behind the one before it.
        for (var copy = Math.Min(amount, MostCopies) - 1; copy >= 0; copy--)
        {
            var icon = ui.Templates.Get("FlyInIcon").Create<Picture>(layer.Object);
            (icon.Source, icon.IsVisible) = (counter.Icon, false);
            Tween.Start(icon.Object, FlightSeconds, part => Fly(icon, part), Clocks.Screen).Ease(Ease.Linear).After(copy * BetweenCopies).Then(icon.Object.Destroy);
        }

        void Fly(Picture icon, float part)
        {
            icon.IsVisible = true;
            Pose(icon, from, to, part);
        }
    }
}
