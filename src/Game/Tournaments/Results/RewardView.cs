/*
 * Shows XP and tickets as signed totals, with two panels that explain them. The plain Show hides
 * the info toggles; the one for a match calls it first, then brings them back and fills the lines
 * of both panels. The toggles lead to Open, which scales a panel in or out and keeps the two from
 * being open together.
 */
using System.Numerics;
using Framework.Tweens;
using Framework.Ui;
using Game.Modes;

namespace Game.Tournaments;

/// <summary>What a match or a whole tournament has earned: XP and tickets, and on request how they add up.</summary>
public sealed class RewardView : Component
{
    private const float PanelSeconds = 0.2f;

    public Label _TextXP = null!;
    public Label _TextTickets = null!;
    public Toggle _ToggleXPInfo = null!;
    public Toggle _ToggleTicketsInfo = null!;
    public Transform _XPInfo = null!;
    public Transform _TicketsInfo = null!;

    /// <summary>Result, difficulty, overs, autoplay.</summary>
    public Label[] _XPLines = [];
    public Label[] _TicketsLines = [];

    /// <summary>Without a breakdown.</summary>
    public void Show(Earnings total)
    {
        _TextXP.Text = total.Xp.WithSign();
        _TextTickets.Text = total.Tickets.WithSign();
        _ToggleXPInfo.Object.IsActive = _ToggleTicketsInfo.Object.IsActive = false;
    }

    public void Show(MatchReward reward, bool isWon)
    {
        Show(reward.Total);
        // Must follow the call above, which has just switched both toggles off.
        _ToggleXPInfo.Object.IsActive = _ToggleTicketsInfo.Object.IsActive = true;
        // The outcome changes only the label of the first line; the amounts come from the reward
        // as it is.
        Break(_XPLines, isWon ? "KEY_REWARD_WIN_XP" : "KEY_REWARD_LOSE_XP", static part => part.Xp);
        Break(_TicketsLines, isWon ? "KEY_REWARD_WIN_TICKETS" : "KEY_REWARD_LOSE_TICKETS", static part => part.Tickets);

        // Labels and parts are paired by position, so the labels must be in the order of this
        // list. Zip ends with the shorter one: with three labels, the autoplay line is left out
        // without an error.
        void Break(Label[] lines, string first, Func<Earnings, int> amount)
        {
            (string Key, Earnings Part)[] parts =
                [(first, reward.Result), ("KEY_REWARD_DIFFICULTY", reward.Difficulty), ("KEY_REWARD_OVERS", reward.Overs), ("KEY_REWARD_AUTOPLAY", reward.Autoplay)];
            foreach (var (line, (key, part)) in lines.Zip(parts))
                line.Text = $"{I2Utility.GetTermValue(key)}: {amount(part).InFigures()}";
        }
    }

    public void OnToggleXPInfo(bool isOn) => Open(_XPInfo, isOn, other: _ToggleTicketsInfo);

    public void OnToggleTicketsInfo(bool isOn) => Open(_TicketsInfo, isOn, other: _ToggleXPInfo);

    private static void Open(Transform panel, bool isOn, Toggle other)
    {
        panel.ScaleTo(isOn ? Vector3.One : Vector3.Zero, PanelSeconds, Clocks.Screen);
        // Only opening touches the other toggle. If closing did too, switching one off would also
        // disturb the one just opened.
        if (isOn)
            other.IsOn = false;
    }
}
