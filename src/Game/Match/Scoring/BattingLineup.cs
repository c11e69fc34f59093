using Game.Data;

namespace Game.Match;

/// <summary>The batting order, with the two who are in and who of them is on strike.</summary>
public sealed partial class BattingLineup
{
    public BatsMan[] _ListBatsMan = [];
    public BatsMan _BatsManOnStrike = new();
    public BatsMan _BatsManNonStrike = new();

    private readonly IGamePlay? gamePlay;
    private readonly int starId;

    public BattingLineup(IGamePlay? aGamePlayRef = null, TeamDataContainer? aTeam = null, int aRavloCricketerId = 1)
    {
        gamePlay = aGamePlayRef;
        starId = aRavloCricketerId;
        if (aTeam != null)
            InitBattingLineUp(aTeam);
    }

    public void InitBattingLineUp(TeamDataContainer aTeam)
    {
    }
}
