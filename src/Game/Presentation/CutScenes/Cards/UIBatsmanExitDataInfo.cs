/*
 * Copies a dismissed batsman's name, manner of dismissal and score into the labels of his card
 * once, when SetInfo is called, so later changes to the batsman don't show until it is called
 * again.
 */
using Framework.Ui;
using Game.Match;
using static System.FormattableString;

namespace Game.Presentation.CutScenes;

/// <summary>The card of a batsman who walks off: how he was out, and what he has made.</summary>
public sealed class UIBatsmanExitDataInfo : Component
{
    public Label _Name = null!;
    public Label _OutReason = null!;
    public Label _Stats = null!;
    public Label _Runs = null!;
    public Label _Balls = null!;
    public Label _4_Count = null!;
    public Label _6_Count = null!;
    public Label _StrikeRate = null!;

    public void SetInfo(BatsMan batsman)
    {
        _Name.Text = batsman.mAssignedCricketer._Name;
        _OutReason.Text = batsman.mOutStatus;
        _Stats.Text = $"{batsman.mAssignedCricketer._BaseBattingPower}";
        _Runs.Text = $"{batsman.mRun}";
        _Balls.Text = $"{batsman.mBall}";
        _4_Count.Text = $"{batsman.m4s}";
        _6_Count.Text = $"{batsman.m6s}";
        // Invariant keeps the decimal point a point, whatever language the device is set to.
        _StrikeRate.Text = Invariant($"{batsman.GetStrikeRate()}");
    }
}
