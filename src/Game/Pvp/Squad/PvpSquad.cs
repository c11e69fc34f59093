using Game.Match;
using Game.VersusUi;

namespace Game.Pvp;

/// <summary>The cricketers of a country from whom the player puts his side together: some are his, the others he hires.</summary>
public static class PvpSquad
{
    private static ProfileManager Player => ProfileManager.Instance;

    private static PvpModeGlobalData Settings => StaticGameData.Instance.mPvpModeGlobalData;

    private static PvpModeGWData Record => StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData();

    public static LineUpRules Rules => new(Settings._PvpModeMaxBatsman, Settings._PvpModeMaxWicketKeeper, Settings._PvpModeMaxAllRounder, Settings._PvpModeMaxBowler);

    /// <summary>He plays this season for a country, and stays with it.</summary>
    public static bool IsTeamChosen => Record._TeamSelect && Record._CurrentUserTeamID > 0;

    /// <summary>His country, or the one that he has just picked and not confirmed.</summary>
    public static int TeamId => IsTeamChosen ? Record._CurrentUserTeamID : Player.GetPvpModeFTUETeamId();

    /// <summary>None before he has picked one.</summary>
    public static TeamDataContainer? Team => TeamId > 0 ? StaticGameData.Instance.GetTeamInfo(TeamId, GameMode.PVP) : null;

    /// <summary>The rarest first.</summary>
    public static CricketerCard[] CardsOf(TeamDataContainer team) => CricketerCard.ByRarityAndPower(Player.GetPvpPlayerCricketerCard(team));

    /// <summary>Whom a side that is picked for him takes first: who costs nothing, and then who is best at his trade.</summary>
    public static IReadOnlyCollection<CricketerCard> InOrderOfWorth(IEnumerable<CricketerCard> from)
    {
        var isFree = PvpHiring.IsFree;
        return [.. from.OrderByDescending(card => isFree || !PvpHiring.IsStranger(card)).ThenByDescending(static card => LineUp.SkillOf(card.pCricketer!))];
    }
}
