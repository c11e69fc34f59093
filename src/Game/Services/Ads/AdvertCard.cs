using System.Globalization;
using Framework.Graphics;
using Framework.Ui;

namespace Game.Services;

/// <summary>An advert over the whole window. The match stands still behind it and gets no key; its time runs only while the player looks.</summary>
public sealed class AdvertCard : Component
{
    public const float Seconds = 5;

    /// <summary>One that pays nothing may be closed after so long; one that pays, at any time and without its reward.</summary>
    public const float LeastSeconds = 2;

    private const float FadeSeconds = 0.2f;

    public CanvasGroup _Group = null!;
    public KeyTrap _Keys = null!;
    public Widget _Ground = null!;
    public Picture _Mark = null!;
    public Picture _Product = null!;
    public Label _Brand = null!;
    public Label _Slogan = null!;
    public Label _Praise = null!;
    public Label _Promise = null!;
    public Label _SecondsLeft = null!;
    public Picture _Ring = null!;
    public Button _Close = null!;

    private Action<bool>? closed;
    private float closableAfter;
    private float shownFor;

    /// <param name="whenClosed">Is told whether it was seen to the end.</param>
    public void Show(Sponsor sponsor, bool isRewarded, Action<bool> whenClosed)
    {
        (closed, closableAfter) = (whenClosed, isRewarded ? 0 : LeastSeconds);
        _Ground.Box = new BoxStyle { Fill = new Gradient((0, Rgba.Parse(sponsor.Ground))) };
        _Brand.Colour = _Slogan.Colour = _Praise.Colour = Rgba.Parse(sponsor.Ink);
        (_Mark.Source, _Product.Source) = (sponsor.Mark, $"pictures/adverts/{sponsor.Id}.svg");
        (_Brand.Text, _Slogan.Text, _Praise.Term) = (sponsor.Name, sponsor.Line, $"KEY_ADVERT_OF_{sponsor.Id}");
        _Promise.Term = isRewarded ? "KEY_ADVERT_PAYS" : "KEY_ADVERT_ENDS";

        // A second press of the key that began a video must not cost its reward.
        _Close.IsDefault = _Close.TakesFocus = !isRewarded;
        ShowTime();
    }

    public void Close()
    {
        if (shownFor < closableAfter || !IsAlive)
            return;
        Object.Destroy();
        closed?.Invoke(shownFor >= Seconds);
    }

    protected override void Created() => _Keys.Escaped.Add(Close);

    protected override void Enabled() => Clocks.Match.IsHeld = true;

    protected override void Disabled() => Clocks.Match.IsHeld = false;

    protected override void Tick()
    {
        if (InterruptHandler.Instance.IsPaused || closed == null)
            return;
        shownFor += Clocks.Screen.Delta;
        ShowTime();
        if (shownFor >= Seconds)
            Close();
    }

    private void ShowTime()
    {
        _Group.Alpha = MathF.Min(1, shownFor / FadeSeconds);
        _Ring.Amount = 1 - shownFor / Seconds;
        _SecondsLeft.Text = ((int)MathF.Ceiling(Seconds - shownFor)).ToString(CultureInfo.InvariantCulture);
        _Close.IsInteractable = shownFor >= closableAfter;
    }
}
