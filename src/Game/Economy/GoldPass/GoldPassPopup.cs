/*
 * Compares the fan points with the number last shown, which is kept in the player preferences.
 * InitializeData sets the texts and the bar's starting point, then either runs the fill animation
 * or goes straight to Rest. The animation stores the new number and ends in Rest too, which
 * chooses between the default and the achieved view.
 */
using Framework.Ui;
using Game.Presentation.Sound;
using static Game.Presentation.Sound.SoundManager.UISOUND;

namespace Game.Economy;

/// <summary>How far the fan points have come. Those that are new since he last looked fill the bar, once. It reports 1 to go on and 2 for the rules.</summary>
public sealed class GoldPassPopup : StoreDialog
{
    private const float FillSeconds = 1;
    private const int SoundsOfAFill = 10;

    public SceneObject defaultObj = null!;
    public SceneObject fanPointsAchievedObj = null!;
    public SceneObject goldPassAchievedObj = null!;
    public ProgressBar progress = null!;
    public Label txtProgress = null!;
    public Label txtEarnedFanPoints = null!;
    public Label txtInviteMsgDefault = null!;
    public Label _PassesWon = null!;

    /// <summary>
    /// While this is true the store manager ignores the button that goes on, so the popup isn't
    /// closed in the middle of a fill.
    /// </summary>
    public bool pIsPlayingAnimation { get; private set; }

    /// <summary>
    /// At least 1, because it is used as a divisor.
    /// </summary>
    private static int Target => Math.Max(1, StaticGameData.Instance.pGlobalDataInstance._TargetFanPoints);

    public void InitializeData()
    {
        Play(GOLD_PASS_OPEN);
        var player = ProfileManager.Instance;
        // Points beyond the target count as the target, so the bar and the figures stop at full.
        var (shown, points) = (PlayerPrefsPlus.GetInt(GoldPassCycle.AchievedKey), Math.Clamp(player.GetCurrUserFanPoints(), 0, Target));
        txtInviteMsgDefault.Text = I2Utility.Format("KEY_GOLD_PASS_DEFAULT_INVITE_MSG", Target, GoldPassCycle.PeriodEnd);
        _PassesWon.Text = I2Utility.Format("KEY_GOLD_PASS_COUNT", player.GetCurrUserGoldPass());
        txtProgress.Text = $"{points.InFigures()}/{Target.InFigures()}";
        // The bar starts at the old number: with a target of 100, 40 shown and 70 earned, it
        // stands at 0.4 and then glides to 0.7, while the text reads 70/100 from the start.
        progress.Amount = Math.Min(1, (float)shown / Target);
        if (shown < points)
            StartTask(PlayFanPointProgressAnimation(shown, points));
        else
            Rest(shown);
    }

    private static void Play(SoundManager.UISOUND sound) => SoundManager.Instance?.PlayUISound(sound, false, 1);

    private IEnumerator<Wait> PlayFanPointProgressAnimation(int aStartValue, int aEndValue)
    {
        pIsPlayingAnimation = true;
        txtEarnedFanPoints.Text = I2Utility.Format("KEY_GOLD_PASS_NEW_POINTS", aEndValue);
        ShowOnly(fanPointsAchievedObj);
        progress.GlideTo((float)aEndValue / Target, FillSeconds);
        // Ten sounds a tenth of a second apart last as long as the glide, so this loop is also the
        // wait for the bar.
        for (var sound = 0; sound < SoundsOfAFill; sound++)
        {
            Play(ADD_FAN_POINTS_TO_GOLD_PASS);
            yield return Wait.Seconds(FillSeconds / SoundsOfAFill, Clocks.Screen);
        }
        // Stored only after the fill, so if the run is cut short the points still count as new
        // next time.
        PlayerPrefsPlus.SetInt(GoldPassCycle.AchievedKey, aEndValue);
        Rest(aEndValue);
        if (aEndValue == Target)
            Play(GOLD_PASS_COLLECTED);
        pIsPlayingAnimation = false;
    }

    private void Rest(int shown)
    {
        ShowOnly(shown >= Target ? goldPassAchievedObj : defaultObj);
        // Replaces the figures set earlier, so it has to come after them.
        if (shown >= Target)
            txtProgress.Term = "KEY_GOLD_PASS_ACHIEVED_PROGRESS";
    }

    private void ShowOnly(SceneObject view)
    {
        foreach (var each in (SceneObject[])[defaultObj, fanPointsAchievedObj, goldPassAchievedObj])
            each.IsActive = each == view;
    }
}
