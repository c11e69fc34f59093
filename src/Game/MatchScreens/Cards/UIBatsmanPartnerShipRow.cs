/*
 * Fills one row from a partnership, looking up both names in the batting lineup by cricketer id.
 */
using Framework.Ui;
using Game.Match;

namespace Game.MatchScreens;

/// <summary>One partnership: each batsman's runs as a bar that grows from their total in the middle.</summary>
public sealed class UIBatsmanPartnerShipRow : Component
{
    /// <summary>
    /// Each batsman's bar is measured on its own against this: 50 runs fill a quarter.
    /// </summary>
    private const float RunsOfFullBar = 200;

    public Label _Wicket = null!;
    public SceneObject _Pair = null!;
    public Label _NameP1 = null!;
    public Label _NameP2 = null!;
    public Label _ScoreP1 = null!;
    public Label _ScoreP2 = null!;
    public Label _ScoreTotal = null!;
    public ProgressBar _FillP1 = null!;
    public ProgressBar _FillP2 = null!;

    public void SetRow(ScoreCard.PartnerShipData data, BattingLineup side)
    {
        // The number follows the row's place among its siblings, from 1, so moving rows renumbers
        // them.
        _Wicket.Text = $"{Transform.SiblingIndex + 1}";
        _Pair.IsActive = data.isSet;
        // An unknown pair is hidden but keeps its wicket number; its old texts stay behind it,
        // unseen.
        if (!data.isSet)
            return;
        _NameP1.Text = side.GetBatsmanUsingCricketerID(data.firstBatsmanId)?.mAssignedCricketer._Name ?? "";
        _NameP2.Text = side.GetBatsmanUsingCricketerID(data.secondBatsmanId)?.mAssignedCricketer._Name ?? "";
        (_ScoreP1.Text, _FillP1.Amount) = ($"{data.firstBatsmanRun}", data.firstBatsmanRun / RunsOfFullBar);
        (_ScoreP2.Text, _FillP2.Amount) = ($"{data.secondBatsmanRun}", data.secondBatsmanRun / RunsOfFullBar);
        // Extras count in the total but belong to neither bar: 30 and 20 runs with 5 extras, off
        // 28 and 20 balls, read "55 (48)".
        _ScoreTotal.Text = $"{data.firstBatsmanRun + data.secondBatsmanRun + data.extra} ({data.firstBatsmanBall + data.secondBatsmanBall})";
    }
}
