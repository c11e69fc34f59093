using Game.Data;
using Game.Economy;

namespace Game.Match;

/// <summary>The fielding side's bowlers, who of them is bowling, and who bowls the next over.</summary>
public partial class BowlingLineup
{
    public int _CurrBowlerIndex = -1;
    public Bowler[] _ListBowler = [];

    /// <summary>Who bowls by the fixed order of overs, in order of first appearance.</summary>
    public List<int> _List_BowlerIndex = [];

    protected BowlingLineup()
    {
    }

    public Bowler GetCurrBowler() => _ListBowler[_CurrBowlerIndex];

    public Cricketer GetAssignedCricketerForCurrBowler() => GetCurrBowler().mAssignedCricketer;

    public virtual void InitBowlingLineUp(TeamDataContainer aTeam)
    {
    }

    public virtual Cricketer GetNextBowler() => GetAssignedCricketerForCurrBowler();
}
