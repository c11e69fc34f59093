using Framework.Ui;
using Game.Match;
using static System.FormattableString;
using static Game.Data.Cricketer.BOWLING_TYPE;

namespace Game.Presentation.CutScenes;

/// <summary>The card of a bowler who begins a spell, with his figures so far.</summary>
public sealed class UIBowlerEntryDataInfo : Component
{
    public Label _Name = null!;
    public Label _Type = null!;
    public Label _OversBowled = null!;
    public Label _Wickets = null!;
    public Label _Runs = null!;
    public Label _Economy = null!;
    public Label _MaidenOversBowled = null!;

    public void SetInfo(Bowler bowler)
    {
        var cricketer = bowler.mAssignedCricketer;
        _Name.Text = cricketer._Name;
        _Type.Text = $"{cricketer._BowlingHand}-ARM {KindOf(cricketer._BowlingType).ToString().Replace('_', ' ')}";
        _OversBowled.Text = $"{bowler.mBall / CurrentOver.BallsInOver}";
        _Wickets.Text = $"{bowler.mWicket}";
        _Runs.Text = $"{bowler.mRun}";
        _Economy.Text = Invariant($"{bowler.GetEconomyRate()}");
        _MaidenOversBowled.Text = $"{bowler.mMadenOver}";
    }

    /// <summary>An action of his own doesn't change what kind of bowler he is.</summary>
    private static Cricketer.BOWLING_TYPE KindOf(Cricketer.BOWLING_TYPE type) => type switch
    {
        FAST_YORVIX => FAST,
        FAST_PESTREL => FAST_MEDIUM,
        LEG_SPIN_WENDROW => LEG_SPIN,
        OFF_SPIN_SCARPO => OFF_SPIN,
        _ => type,
    };
}
