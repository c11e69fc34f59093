/*
 * Draws the Counter whose kind is _Kind. Its number goes through the AnimateScore of the label,
 * which either shows an amount at once or counts up to it. A deduction only plays the falling
 * minus; the number itself changes through Refresh.
 */
using System.Numerics;
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Economy;

namespace Game.Home;

/// <summary>One balance in the top bar.</summary>
public sealed class CounterView : Component
{
    private const float DeductionSeconds = 0.6f;
    private const float DeductionDrop = 70;
    private const float StampSeconds = 0.45f;
    private const float StampScale = 1.5f;

    public SetRewardType _Kind;
    public Picture _Icon = null!;
    public Label _Count = null!;
    public SceneObject _Plus = null!;
    public Label _Deduction = null!;
    public CanvasGroup _DeductionFader = null!;

    /// <summary>
    /// Looked up at first use and kept, so _Kind must be set by then and have an entry in
    /// Counter.All.
    /// </summary>
    public Counter Counter => field ??= Counter.Of(_Kind)!;

    public AnimateScore Score => AnimateScore.Of(_Count);

    public void OnAdd() => Object.GetComponentInParents<UiTopBar>()!.TopUp(_Kind);

    public void Refresh(bool leavesGain)
    {
        // The server's word for a reward comes while that is being counted up.
        if (!Score.IsCounting)
            Score.Show(Counter.Refresh(leavesGain));
    }

    public void CountUp(int added, float seconds)
    {
        // Settled first, so that a refresh after the count finds no gain left to hold back. With a
        // balance of 120 and 20 added, the label runs from 100 to 120.
        Counter.Settle();
        Score.StartCount(Math.Max(0, Counter.Balance - added), Counter.Balance, seconds);
    }

    /// <summary>A minus drops out of it. The tickets of a league are stamped first.</summary>
    public Tween Deduct(int amount)
    {
        var isStamped = _Kind is SetRewardType.LEAGUE_TICKET or SetRewardType.CHAMPIONS_PVP_TICKET;
        // The sine goes from 0 to 1 and back to 0, so the icon swells to 1.5 at half time and ends
        // at its own size.
        if (isStamped)
            Tween.Start(_Icon.Object, 2 * StampSeconds, part => _Icon.Scale = new Vector2(float.Lerp(1, StampScale, MathF.Sin(part * MathF.PI))), Clocks.Screen);
        _Deduction.Text = $"-{amount.InFigures()}";
        // The minus waits out the whole stamp, 2 × 0.45 = 0.9 seconds; without a stamp it falls at
        // once.
        return Tween.Start(_Deduction.Object, DeductionSeconds, Drop, Clocks.Screen).Ease(Ease.Linear).After(isStamped ? 2 * StampSeconds : 0);
    }

    protected override void Created()
    {
        _Icon.Source = Counter.Icon;
        _Plus.IsActive = GetComponent<Button>()!.IsInteractable = Counter.StorePage != null && HomeEntries.Store.IsBuilt && FeaturePlaces.IsInTheGame(Counter.Reward);
    }

    private void Drop(float part)
    {
        _Deduction.Object.IsActive = part < 1;
        _Deduction.Offset = new Vector2(0, -DeductionDrop * Ease.OutQuad(part));
        _DeductionFader.Alpha = 1 - Ease.InQuad(part);
    }
}
