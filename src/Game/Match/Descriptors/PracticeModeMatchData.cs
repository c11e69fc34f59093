namespace Game.Match;

/// <summary>The nets: one batsman and one bowler, eleven times over.</summary>
public sealed class PracticeModeMatchData : MatchDataBase
{
    private const int Players = 11;
    private const int Batsman = 1;
    private const int Bowler = 5;

    /// <summary>The region of the ground that the player aims at.</summary>
    public string _SelectedRegion = "";
    public Cricketer.HAND _SelectedBattingHand;
    public Cricketer.BOWLING_TYPE _SelectedBowlingType;

    public override TeamDataContainer GetUserTeamInfo() =>
        mUserTeamContainer ??= Side(Batsman, "costume_india", isPlayers: true);

    public override TeamDataContainer GetOppoTeamInfo() =>
        mAITeamContainer ??= Side(Bowler, "costume_Orvale", isPlayers: false);

    private static TeamDataContainer Side(int cricketer, string kit, bool isPlayers)
    {
        var side = new TeamDataContainer { _JersyId = kit, _GameMode = GameMode.PRACTICE, mIsUserTeam = isPlayers };
        side.SetCustomCricketerList([.. Enumerable.Repeat(cricketer, Players)]);
        return side;
    }
}
