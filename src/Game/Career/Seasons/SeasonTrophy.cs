using System.Numerics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.Career;

/// <summary>The trophy of a series: a shadow of itself until it is won.</summary>
public sealed class SeasonTrophy : Component
{
    private const float UnlockSeconds = 0.9f;
    private const float UnlockDelay = 0.3f;

    public Picture trophyGlass = null!;
    public Picture _Cup = null!;

    public void Show(SeasonModeData season)
    {
        trophyGlass.Source = _Cup.Source = "pictures/trophies/" + season.Trophy;
        _Cup.Object.IsActive = season.GetSeasonModeGwData()._TotalTourWinCount > 0;
    }

    /// <summary>It grows out of its shadow.</summary>
    public void Unlock()
    {
        _Cup.Scale = Vector2.Zero;
        Tween.Start(Object, UnlockSeconds, grown => _Cup.Scale = new Vector2(grown), Clocks.Screen).After(UnlockDelay).Ease(Ease.OutBack);
    }

    protected override void Disabled() => _Cup.Scale = Vector2.One;
}
