using Framework.Ui;
using static Game.Data.Cricketer.BOWLING_TYPE;

namespace Game.Tournaments;

/// <summary>One player, in the squad or in the eleven.</summary>
public sealed class PlayerManagementWidget : Component
{
    public Button _Row = null!;
    public SceneObject _Chosen = null!;
    public Label PlayerName = null!;
    public Label BattingRating = null!;
    public Label BowlingRating = null!;
    public Label BowlingType = null!;
    public Picture PlayerType = null!;

    /// <summary>His place in the batting order; empty for one who doesn't play.</summary>
    public Label _Place = null!;

    /// <summary>The star's mark: he keeps his place.</summary>
    public SceneObject _Star = null!;

    private Action? pressed;

    /// <param name="place">From 0; −1 for one who isn't in the eleven.</param>
    /// <param name="onClick">None where he can only be looked at.</param>
    public void UpdateView(int place, Cricketer player, Action? onClick, bool isOn)
    {
        pressed = onClick;
        var isStar = player._CricketerId == Cricketer.StarId;
        _Chosen.IsActive = isOn;
        _Row.IsInteractable = onClick != null && !isStar;
        _Star.IsActive = isStar;
        _Place.Text = place < 0 ? "" : $"{place + 1}";
        PlayerName.Text = player._Name.ToUpperInvariant();
        BattingRating.Text = $"{player._BaseBattingPower}";
        BowlingRating.Text = $"{player._BaseBowlingPower}";
        BowlingType.Term = TermOf(player._BowlingType);
        PlayerType.Source = $"icons/trades/{player._PlayingMode}";
    }

    public void Press() => pressed?.Invoke();

    private static string TermOf(Cricketer.BOWLING_TYPE type) => type switch
    {
        FAST or FAST_YORVIX or FAST_PESTREL => "KEY_XI_FAST",
        FAST_MEDIUM => "KEY_XI_FAST_MEDIUM",
        MEDIUM_FAST => "KEY_XI_MEDIUM_FAST",
        MEDIUM => "KEY_XI_MEDIUM",
        LEG_SPIN or LEG_SPIN_WENDROW => "KEY_XI_LEG_SPIN",
        OFF_SPIN or OFF_SPIN_SCARPO => "KEY_XI_OFF_SPIN",
        _ => "KEY_XI_NO_BOWLER",
    };
}
