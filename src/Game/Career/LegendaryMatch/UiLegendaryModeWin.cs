/*
 * Shows what a won legendary match has earned and flies the rewards off before the buttons appear.
 * The base class calls SetReward while it opens and LetPlayerGoOn once the result is booked. Both
 * read the same booked figures, so the labels and the flight agree.
 */
using System.Numerics;
using Framework.Tweens;
using Framework.Ui;
using Game.Home;
using Game.Modes;

namespace Game.Career;

/// <summary>The star has done it: his innings, and what it has earned.</summary>
public sealed class UiLegendaryModeWin : LegendaryResultScreen
{
    private const float InfoUnfoldsIn = 0.2f;

    public Label _TextXP = null!;
    public Label _TextRxp = null!;
    public Label _TextGrindCurrency = null!;
    public Picture _ObjectImageXP = null!;
    public Picture _ObjectImageRxp = null!;
    public Picture _ObjectImageRP = null!;
    public Picture _ObjectImageGrindCurrency = null!;

    /// <summary>What the reputation is made of.</summary>
    public Panel _RPInfo = null!;
    public Label _TextInfoRPTotal = null!;
    public Label _TextInfo4s = null!;
    public Label _TextInfo6s = null!;
    public Label _TextInfo4sRP = null!;
    public Label _TextInfo6sRP = null!;

    protected override bool IsWon => true;

    /// <summary>
    /// The panel is opened and closed by its scale alone: at zero it takes up no space on the
    /// screen, though its object stays active.
    /// </summary>
    public void OnRpInfo(bool isShown) => _RPInfo.Transform.ScaleTo(isShown ? Vector3.One : Vector3.Zero, InfoUnfoldsIn, Clocks.Screen);

    protected override void SetReward()
    {
        var (star, settings) = (Match.Star, StaticGameData.Instance.pGlobalDataInstance);
        // Recomputed from the innings, as the booked reputation is a single sum. With 2 for a four
        // and 3 for a six, 4 fours and 2 sixes give 8 and 6.
        var (forFours, forSixes) = (star.m4s * settings._RP_4s, star.m6s * settings._RP_6s);
        _TextScore.Text = $"{star.mRun}({star.mBall})";
        _TextXP.Text = Result.mCurrentReultXP.InFigures();
        _TextRxp.Text = $"+{LegendaryBooking.TournamentXp}";
        _TextGrindCurrency.Text = Result.mCurrentReultGrindCurrency.InFigures();
        (_TextInfo4s.Text, _TextInfo4sRP.Text) = ($" ={star.m4s}", $"+{forFours}");
        (_TextInfo6s.Text, _TextInfo6sRP.Text) = ($" ={star.m6s}", $"+{forSixes}");
        // What is left once the boundaries are taken out: of 50 in all, with 8 for fours and 6 for
        // sixes, it shows "+36".
        _TextInfoRPTotal.Text = $"+{Result.mCurrentReultRP - forFours - forSixes}";
    }

    /// <summary>
    /// The base method is handed over as the callback, so the buttons wait until the flight is
    /// over.
    /// </summary>
    protected override void LetPlayerGoOn() => RewardFlight.Play(
        [
            new(SetRewardType.XP, _ObjectImageXP.Object, Result.mCurrentReultXP),
            new(SetRewardType.RXP, _ObjectImageRxp.Object, LegendaryBooking.TournamentXp),
            new(SetRewardType.RP, _ObjectImageRP.Object, Result.mCurrentReultRP),
            new(SetRewardType.GRINDCURRENCY, _ObjectImageGrindCurrency.Object, Result.mCurrentReultGrindCurrency),
        ],
        base.LetPlayerGoOn);
}
