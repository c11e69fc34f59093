/*
 * Draws the booster buttons and passes the player's choice to the match's RaceBoosters, which
 * keeps the choice and the rules. Buttons and keys both end in OnBooster, which chooses and then
 * draws everything again. The HUD decides when the strip is shown and when ReadKeys runs.
 */
using System.Globalization;
using Framework.Input;
using Framework.Ui;
using Game.Hud;
using Game.Match;
using Game.Modes;
using static Game.Match.eBoosterType;

namespace Game.VersusUi;

/// <summary>The boosters that the player may put on the next ball, one at a time.</summary>
public sealed class BoosterStrip : HudPart
{
    /// <summary>
    /// The position is the link to _Buttons and to the argument of OnBooster: 1 is DOUBLE_SCORE, on
    /// key 6. Change the order in both.
    /// </summary>
    private static readonly (eBoosterType Booster, Key Key)[] Places = [(FREE_HIT, Key.Digit5), (DOUBLE_SCORE, Key.Digit6), (BONUS_BALL, Key.Digit7)];

    /// <summary>One for each, in that order.</summary>
    public Toggle[] _Buttons = [];
    public Label _TxtBoostersAllowed = null!;
    public Label _Info = null!;

    private RaceBoosters Boosters => ((VersusHud)Hud).Match.Boosters;

    public void OnBooster(int place)
    {
        Boosters.Choose(Places[place].Booster);
        Draw();
    }

    internal void Show(bool shown)
    {
        // In e-sports the strip stays hidden even when it is asked to show.
        Object.IsActive = shown && GameManager.pGameMode != GameMode.PVP_ESPORTS;
        if (Object.IsActive)
            Draw();
    }

    internal void ReadKeys()
    {
        // A hidden strip takes no keys, and a key counts only if its button would accept a press.
        for (var place = 0; place < Places.Length && Object.IsActive; place++)
            if (World.Current.Input.WentDown(Places[place].Key) && _Buttons[place].AcceptsInput)
                OnBooster(place);
    }

    private void Draw()
    {
        var any = false;
        foreach (var (place, (booster, _)) in Places.Index())
        {
            // Only mirrors the choice; telling of the change could bring it back into OnBooster.
            _Buttons[place].SetWithoutTelling(Boosters.Chosen == booster);
            _Buttons[place].IsInteractable = Boosters.MayUse(booster);
            any |= Boosters.Has(booster);
        }
        // The text for none available needs uses left but no booster to spend them on. With no
        // uses left the count is shown, and never below 0.
        _TxtBoostersAllowed.Text = any || Boosters.Left <= 0
            ? $"{I2Utility.GetTermValue("KEY_PVP_BOOSTERS_ALLOWED")} {Math.Max(0, Boosters.Left).ToString(CultureInfo.InvariantCulture)}"
            : I2Utility.GetTermValue("KEY_PVP_NO_BOOSTERS_AVAILABLE");
        _Info.Text = Boosters.Chosen switch
        {
            FREE_HIT => I2Utility.GetTermValue("KEY_PVP_FREEHIT_TOOLTIP_INFO"),
            DOUBLE_SCORE => I2Utility.GetTermValue("KEY_PVP_DOUBLE_SCORE_TOOLTIP_INFO"),
            BONUS_BALL => I2Utility.GetTermValue("KEY_PVP_BONUS_BALL_TOOLTIP_INFO"),
            _ => "",
        };
    }
}
