/*
 * Picks the partnership list of the current innings and shows a row for each pair, set or not. The
 * overs and score below come from the latest pair that is set, the extras from all pairs together.
 */
using Framework.Ui;
using Game.Match;

namespace Game.MatchScreens;

/// <summary>The ten partnerships of the innings, and who made what in each.</summary>
public class PartnershipsScreen : MatchChildScreen
{
    public TeamHeading _Heading = null!;
    public Rows _Table = null!;
    public Label _ExtrasText = null!;
    public Label _OverText = null!;
    public Label _ScoreText = null!;

    protected override void SetInfo()
    {
        var card = GamePlay.mScoreCard;
        // The first list serves just the first innings of a BOTH match; any other mode or innings
        // reads the second.
        var pairs = MatchData is { _gamePlayMode: GamePlayMode.BOTH, _matchInning: Inning.FIRST }
            ? card.mSavedPartnerShipListFirstInning
            : card.mSavedPartnerShipListSecondInning;
        // Null before any pair is known, and the texts below then fall back to zeros.
        var latest = pairs.FindLast(static pair => pair.isSet);
        _Heading.Show(GamePlay.mBattingTeam, Score);
        _ExtrasText.Text = $"{I2Utility.GetTermValue("KEY_EXTRAS")} {(latest == null ? 0 : pairs.Sum(static pair => pair.extra))}";
        _OverText.Text = $"{I2Utility.GetTermValue("KEY_OVERS")} {latest?.over ?? "0"}";
        _ScoreText.Text = latest?.run ?? "0 - 0";
        Unfold(_Table.Show(pairs, (UIBatsmanPartnerShipRow row, ScoreCard.PartnerShipData pair) => row.SetRow(pair, card.mBattingLineup)));
    }

    protected override void GoOn()
    {
        Hide();
        FullMatch.PartnerShipScreenOver();
    }
}
