/*
 * Fills one row of the list from which a wagon wheel is chosen, and passes the choice on. Both
 * SetRow overloads end in Show, which keeps the id that BtnView later hands to the selection
 * screen above it; the side's own row keeps 0.
 */
using Framework.Ui;
using Game.Match;

namespace Game.MatchScreens;

/// <summary>A batsman, or the whole side, whose wagon wheel can be looked at.</summary>
public sealed class UIWagonWheelRow : Component
{
    public Widget _ButtontnView = null!;

    private int _CrickterID;

    public void SetRow(TeamDataContainer team, Matchscore score) =>
        Show(0, ["icons/hud/wagon-wheel", Words.NameOf(team), $"{score.mRun} ({score.mBall})"], hasBatted: true, isActive: false);

    public void SetRow(BatsMan batsman, bool isActive)
    {
        // A batsman at the crease can be looked at before his first ball, and mIsOut covers one
        // who was run out without facing any.
        var (cricketer, hasBatted) = (batsman.mAssignedCricketer, batsman.mBall > 0 || batsman.mIsOut || isActive);
        Show(cricketer._CricketerId, [Words.RoleIcon(cricketer), cricketer._Name, hasBatted ? $"{batsman.mRun} ({batsman.mBall})" : ""], hasBatted, isActive);
    }

    public void BtnView() => Object.GetComponentInParents<WagonWheelSelectionScreen>()!.View(_CrickterID);

    private void Show(int cricketerId, string?[] cells, bool hasBatted, bool isActive)
    {
        _CrickterID = cricketerId;
        var row = GetComponent<TableRow>()!;
        row.Show(cells);
        row.IsMarked = isActive;
        GetComponent<Button>()!.IsInteractable = _ButtontnView.Object.IsActive = hasBatted;
    }
}
