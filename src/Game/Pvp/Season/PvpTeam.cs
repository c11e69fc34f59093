using System.Globalization;
using Game.Match;
using Game.VersusUi;

namespace Game.Pvp;

/// <summary>The side that the player sends into the season: a country, and eleven of its cricketers whom he owns or has hired.</summary>
public static class PvpTeam
{
    private const float BattingShare = 0.4f;
    private const float BowlingShare = 0.6f;
    private const double UsualRating = 500;

    private static ProfileManager Player => ProfileManager.Instance;

    private static StaticGameData Tables => StaticGameData.Instance;

    private static PvpModeGWData Record => Tables.GetPvpModeData().GetPvpModeGwData();

    public static int[] LineUp => Player.mUserData.pPvpModeUserTeam;

    /// <summary>He has a country in this season, and each of its eleven is his or still hired.</summary>
    public static bool IsReady => Record._CurrentUserTeamID > 0 && Elevens.IsWhole(LineUp) && Player.GetPvpModeTeamReady();

    public static double Rating => Record._CurrentTeamRating > 0 ? Record._CurrentTeamRating : RatingOf(Record._CurrentTeamBattingStrength, Record._CurrentTeamBowlingStrength);

    public static double RatingOf(int battingStrength, int bowlingStrength) =>
        BattingShare * battingStrength + BowlingShare * bowlingStrength is var rating && rating > 0 ? Math.Round((double)rating, 2) : UsualRating;

    public static (int Batting, int Bowling) PowersOf(int[] lineUp)
    {
        var eleven = lineUp.Select(static id => Tables.GetAllCricketerDataById(id, GameMode.PVP)).OfType<Cricketer>().ToList();
        return (eleven.Sum(static man => man._BaseBattingPower), eleven.Sum(static man => man._BaseBowlingPower));
    }

    /// <summary>Makes it his side, and the one that others meet.</summary>
    public static void Choose(int teamId, int[] lineUp) => Player.Together(() =>
    {
        var (record, power) = (Record, PowersOf(lineUp));
        Player.SetPvpModeUserTeam(lineUp);
        (record._CurrentUserTeamID, record._TeamSelect) = (teamId, true);
        (record._CurrentTeamBattingStrength, record._CurrentTeamBowlingStrength) = power;
        record._CurrentTeamRating = RatingOf(power.Batting, power.Bowling);
        Tables.GetPvpModeData().SavePvpModeGwData(record, updateOnServer: true);
        Services.GWHelper.Instance.AddOrUpdateAttribs("country", Tables.GetTeamInfo(teamId, GameMode.PVP)!._DisplayName);
        Services.GWHelper.Instance.SetPvpTeamData(teamId, string.Join(',', lineUp.Select(static id => id.ToString(CultureInfo.InvariantCulture))), null);
    });

    /// <summary>Keeps the side as he leaves it. While somebody is missing in it, others still meet his last whole one.</summary>
    public static void Arrange(int[] lineUp)
    {
        if (LineUp.SequenceEqual(lineUp))
            return;
        Player.SetPvpModeUserTeam(lineUp);
        if (IsReady)
            Choose(Record._CurrentUserTeamID, lineUp);
    }

    /// <summary>Gives him the best eleven of a country, with everybody in it hired whom he doesn't own.</summary>
    public static void TakeReadyEleven(int teamId)
    {
        var side = new LineUp(PvpSquad.Rules);
        Player.SetPvpModeFTUETeamId(teamId);
        side.Select(PvpSquad.InOrderOfWorth(PvpSquad.CardsOf(Tables.GetTeamInfo(teamId, GameMode.PVP)!)));
        PvpHiring.TryTake(side);
        PvpTutorial.FinishTeam();
    }
}
