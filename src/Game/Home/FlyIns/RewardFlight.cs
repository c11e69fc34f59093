using Framework.Input;
using Game.Presentation.CutScenes;

namespace Game.Home;

/// <summary>
/// Shows the player where his rewards have gone: lifts the top bar over all else, flies them in and puts it back.
/// A click or a key that skips scenes brings them all in at once.
/// </summary>
public sealed class RewardFlight : PlayerSingleton<RewardFlight>
{
    /// <summary>For a look at the sums of a flight that was cut short. Impatient clicks end here too, and not on what lies behind.</summary>
    private const float SecondsToSeeSums = 0.4f;

    private readonly Queue<(SingleRewardAnimationDataHolder[] Rewards, Action? Done, bool PassesPressOn)> flights = [];

    public static bool IsPlaying => IsIntanceCreated() && Instance.flights.Count > 0;

    /// <param name="rewards">They are credited already. Those of one kind fly as one; a card gives its id for an amount.</param>
    /// <param name="done">Is called once, in a later tick, whatever happens: also with nothing to fly, and after a change of scene.</param>
    /// <param name="passesPressOn">Whoever brings them in by a press means what lies behind: it gets the press.</param>
    public static void Play(IEnumerable<SingleRewardAnimationDataHolder> rewards, Action? done = null, bool passesPressOn = false)
    {
        var flight = Instance;
        flight.flights.Enqueue(([.. rewards.Where(static reward => reward.iRewardValue > 0 && Counter.Of(reward.eRewardType) != null)], done, passesPressOn));
        if (flight.flights.Count == 1)
            flight.StartTask(flight.PlayFirst());
    }

    /// <summary>A reward as the tables name it.</summary>
    public static SingleRewardAnimationDataHolder Of(RewardTypeEnum reward, SceneObject? source, int amount) =>
        new(Counter.Of(reward)?.Kind ?? SetRewardType.NONE, source, amount);

    private static IEnumerable<SingleRewardAnimationDataHolder> Summed(IEnumerable<SingleRewardAnimationDataHolder> rewards) => rewards
        .GroupBy(static reward => (reward.eRewardType, Card: reward.eRewardType == SetRewardType.CARD ? reward.iRewardValue : 0), static (_, same) =>
            same.First() is { eRewardType: not SetRewardType.CARD } first ? first with { iRewardValue = same.Sum(static reward => reward.iRewardValue) } : same.First());

    private IEnumerator<Wait> PlayFirst()
    {
        var (rewards, done, passesPressOn) = flights.Peek();
        yield return rewards.Length > 0 ? Wait.For(StartTask(Fly(rewards, passesPressOn))) : Wait.NextTick;
        flights.Dequeue();
        if (flights.Count > 0)
            StartTask(PlayFirst());
        done?.Invoke();
    }

    private static IEnumerator<Wait> Fly(SingleRewardAnimationDataHolder[] rewards, bool passesPressOn)
    {
        foreach (var reward in Summed(rewards))
            Counter.Of(reward.eRewardType)!.Await(reward.iRewardValue);
        var layer = FlyIn.CreateLayer().Object;
        var bar = UiTopBar.Current is { IsActive: true } shown ? shown : UiTopBar.CreateLocked(layer, new TopBarLayout(TopBarLayout.Piece.None));
        var (lender, before, couldBePressed) = (new BarLender(bar.Object), bar.Layout, bar._Input.IsInteractable);
        var toProfile = Summed(rewards).ToLookup(reward => BottomUIAnimation.Takes(reward.eRewardType) && !before.Shows(reward.eRewardType));
        var during = before.Making([.. toProfile[false].Select(static reward => reward.eRewardType).Where(static kind => kind != SetRewardType.CARD)]);

        lender.Lend(layer);
        bar.Lay(during);
        bar.SetDisable(true);
        Key? hurriedBy = null;
        foreach (var (animation, carried) in new (FlyIn, IEnumerable<SingleRewardAnimationDataHolder>)[] { (bar._RefUiAnimation, toProfile[false]), (bar.mRefUiAnimation, toProfile[true]) })
        {
            if (!bar.IsActive || !carried.Any())
                continue;
            animation.StartAnimationScoreValue(carried, isProfileAlreadyCredited: true);
            if (hurriedBy != null)
                animation.Hurry();
            while (animation is { IsAlive: true, IsRunning: true })
            {
                if (SkipKeys.Pressed is { } pressed)
                {
                    hurriedBy ??= pressed;
                    animation.Hurry();
                }
                yield return Wait.NextTick;
            }
        }
        if (hurriedBy is { } held && passesPressOn)
            yield return Wait.For(() => !World.Current.Input.IsHeld(held));
        else if (hurriedBy != null)
            yield return Wait.Seconds(SecondsToSeeSums, Clocks.Screen);
        if (bar.IsAlive)
        {
            lender.TakeBack();
            bar.SetDisable(!couldBePressed);
            if (bar.Layout == during)
                bar.Lay(before);
        }
        layer.Destroy();
        if (hurriedBy is { } key && passesPressOn)
            World.Current.Ui.PassOn(key);
    }
}
