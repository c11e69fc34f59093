/*
 * Shows the title and the shot counts over the wagon wheel of the cricketer chosen on the
 * selection screen. SetInfo takes his id from the root, writes the title, has the controller draw,
 * and starts ShowDataPanel, which waits for the arcs before it reveals the counts. Disabled clears
 * the wheel again, however the screen is left.
 */
using Framework.Ui;
using Game.Match;

namespace Game.MatchScreens;

/// <summary>What lies over the wagon wheel: whose it is, and how many shots of each colour there are.</summary>
public class WagonWheelScreen : MatchChildScreen
{
    private const float SecondsPerCount = 0.2f;

    /// <summary>What a shot brought, by the number of its label.</summary>
    private static readonly int[] Kinds = [1, 2, 3, 4, 6];

    public Label _CricketNameScore = null!;

    /// <summary>One for each kind of shot, each in a panel of its own.</summary>
    public Label[] _Counts = [];

    /// <summary>The number of the screen that leads here.</summary>
    internal int SelectionScreen { get; set; }

    protected override bool DriftsCamera => false;

    private static WagonWheelController Wheel => WagonWheelController.Instance!;

    protected override void SetInfo()
    {
        var id = ((FullMatchRoot)Root).GetCricketerIdForWagonWheel();
        // An id of 0 finds nobody, and a null batsman means the whole side from here on.
        var batsman = Array.Find(GamePlay.mBattingLineup._ListBatsMan, one => id != 0 && one.mAssignedCricketer._CricketerId == id);
        // A batsman on 45 from 30 balls reads "45*(30)" while he is in and "45 (30)" once he is
        // out.
        _CricketNameScore.Text = I2Utility.Format("KEY_WHEEL_OF", batsman == null
            ? $"{I2Utility.GetTermValue(GamePlay.mBattingTeam._CountryShortName)} {Score.mRun}*({OverCount.Of(Score.mBall)})"
            : $"{batsman.mAssignedCricketer._Name} {batsman.mRun}{(batsman.mIsOut ? " " : "*")}({batsman.mBall})");
        // Runs on the card can exceed those of the stored shots, say 52 against 40; the title then
        // adds that the wheel covers only the balls played.
        if (Wheel.GetWagonDatOfCricketer(id).Sum(static shot => shot._Run) < (batsman?.mRun ?? GamePlay.mBattingLineup._ListBatsMan.Sum(static one => one.mRun)))
            _CricketNameScore.Text += $", {I2Utility.GetTermValue("KEY_WHEEL_PLAYED_BALLS")}";
        // Has to come before the side names and the panel: it clears the last wheel and makes the
        // drawing that the names hang under.
        Wheel.ShowWagonWheel(id);
        // Off and on depend on the batting hand, so the whole side gets no such names.
        if (batsman != null)
            SetGroundText(batsman.mAssignedCricketer._BattingHand);
        StartTask(ShowDataPanel());
        SetReady(true);
    }

    protected override void GoOn() => Root.ShowChildScreen(SelectionScreen);

    protected override void Disabled()
    {
        base.Disabled();
        // The controller may be gone already when the scene closes, hence no use of Wheel here.
        WagonWheelController.Instance?.ClearWagonWheel();
    }

    private static void SetGroundText(Cricketer.HAND hand)
    {
        var (off, on) = (I2Utility.GetTermValue("KEY_WHEEL_OFF_SIDE"), I2Utility.GetTermValue("KEY_WHEEL_ON_SIDE"));
        // For a left-hander the two sides of the field change places.
        if (hand == Cricketer.HAND.LEFT)
            Wheel.NameSides(on, off);
        else
            Wheel.NameSides(off, on);
    }

    private IEnumerator<Wait> ShowDataPanel()
    {
        foreach (var count in _Counts)
            count.Transform.Parent!.Object.IsActive = false;
        yield return Wait.For(Wheel.GetDataSetStatus);
        // Labels and kinds are paired by position, so the fifth label counts sixes. Zip stops at
        // the shorter of the two, and a label beyond the kinds stays hidden.
        foreach (var (count, runs) in _Counts.Zip(Kinds))
        {
            count.Text = I2Utility.Format($"KEY_WHEEL_{runs}", Wheel.GetRunCount(runs));
            count.Transform.Parent!.Object.IsActive = true;
            yield return Wait.Seconds(SecondsPerCount, Clocks.Screen);
        }
    }
}
