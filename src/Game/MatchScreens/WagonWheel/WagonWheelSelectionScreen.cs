using Framework.Ui;

namespace Game.MatchScreens;

/// <summary>Asks whose shots the wagon wheel shall show: the whole side's or one batsman's.</summary>
public class WagonWheelSelectionScreen : MatchChildScreen
{
    public TeamHeading _Heading = null!;
    public Rows _Players = null!;

    /// <summary>The number of the screen that shows them.</summary>
    internal int ViewScreen { get; set; }

    /// <param name="cricketerId">0 for the whole side.</param>
    public void View(int cricketerId)
    {
        ((FullMatchRoot)Root).SetCricketerIdForWagonWheel(cricketerId);
        Root.ShowChildScreen(ViewScreen);
    }

    protected override void SetInfo()
    {
        var side = GamePlay.mBattingLineup;
        _Heading.Show(GamePlay.mBattingTeam, Score);
        var rows = _Players.Show<UIWagonWheelRow>(side._ListBatsMan.Length + 1);
        rows[0].SetRow(GamePlay.mBattingTeam, Score);
        foreach (var (place, batsman) in side._ListBatsMan.Index())
            rows[place + 1].SetRow(batsman, isActive: batsman == side._BatsManOnStrike || batsman == side._BatsManNonStrike);
        Unfold(rows);
    }

    protected override void GoOn()
    {
        Hide();
        Root.ShowMainHudScreen();
    }
}
