using Game.Services;

namespace Game.Hud;

/// <summary>A HUD that the rules and screens of its mode reach by its class.</summary>
public abstract class MatchHud<TSelf>(HudMode mode) : MatchHud(mode)
    where TSelf : MatchHud<TSelf>
{
    private static readonly PerWorld<TSelf?> Latest = new();

    /// <summary>The HUD of the match that is being played in this mode.</summary>
    public static TSelf? Instance => Latest.Value is { IsAlive: true } hud ? hud : null;

    protected override void Created()
    {
        base.Created();
        Latest.Value = (TSelf)this;
    }
}

public sealed class UIQMTModeHud() : MatchHud<UIQMTModeHud>(HudMode.QuickPlay);

public sealed class UISeasonModeHud() : MatchHud<UISeasonModeHud>(HudMode.Season);

public sealed class UILegendaryModeHUD() : MatchHud<UILegendaryModeHUD>(HudMode.Legendary);

public sealed class UIEventModeHud() : MatchHud(HudMode.Event)
{
    public override void Show()
    {
        base.Show();
        AdsManager.Instance?.IncreaseMatchPlayedCounter();
    }
}

public sealed class UIOfflineModeHud() : MatchHud(HudMode.Offline);
