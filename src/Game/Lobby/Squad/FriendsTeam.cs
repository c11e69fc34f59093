using Game.Match;
using Game.Services;
using Game.VersusUi;

namespace Game.Lobby;

/// <summary>The player's own side in rooms: put together from a first squad that is given to him, later from all his cards.</summary>
public static class FriendsTeam
{
    private const string FirstSideMark = "friends-eleven";
    private const int BoostersOfEach = 2;
    private const int Tickets = 10;

    private static ProfileManager Player => ProfileManager.Instance;

    private static StaticGameData Tables => StaticGameData.Instance;

    private static LobbyModeGlobalData Settings => Tables.mLobbyModeGlobalData;

    public static LobbyModeGWData Record => Tables.GetLobbyModeData().GetLobbyModeGwData();

    public static LineUpRules Rules => new(Settings._LobbyModeMaxBatsman, Settings._LobbyModeMaxWicketKeeper, Settings._LobbyModeMaxAllRounder, Settings._LobbyModeMaxBowler);

    public static bool IsReady => Elevens.IsWhole(Record._LineUp);

    /// <summary>"SAM XI".</summary>
    public static string Name => MatchDataBase.OwnSideOf(Player.GetUserName());

    public static CricketerCard[] Cards => Record.MY_TEAM_SELECT
        ? Player.GetOwnedCricketerCards()
        : CricketerCard.ByRarityAndPower(Player.GetLobbyPlayerCricketerCard(Tables.GetTeamInfo(RealtimeData.MY_TEAM_ID, GameMode.LOBBY)!, isOnlyOwned: false));

    /// <summary>A side as it plays: the player's own one has the eleven that he has put together.</summary>
    public static TeamDataContainer? Find(int teamId)
    {
        var team = Tables.GetTeamInfo(teamId, GameMode.LOBBY);
        if (team == null || teamId != RealtimeData.MY_TEAM_ID || !IsReady)
            return team;
        var own = team.Copy();
        own._DisplayName = Name;
        own.SetCustomCricketerList(Record._LineUp);
        return own;
    }

    /// <summary>Keeps it as his side. The first time its cards become his, and there are boosters and tickets to begin with.</summary>
    /// <returns>The tickets that he was given.</returns>
    public static int Take(LineUp side)
    {
        var tickets = 0;
        if (Record.MY_TEAM_SELECT || !Player.PayOnce(FirstSideMark, () => tickets = GiveFirstSide(side)))
            Player.Together(() => Keep(side));
        return tickets;
    }

    private static int GiveFirstSide(LineUp side)
    {
        foreach (var card in side.Cards.Where(static card => !card.IsOwnedByUser()))
            Player.AddCardToInventoryForAddOrLiquid(card.pProduct!, 1, aTag: $"{card.pCricketer!._CricketerId}");
        Keep(side);
        if (Player.IsLobbyModeFtueReward())
            return 0;
        var items = Tables.pGlobalDataInstance;
        foreach (var booster in new[] { items._StoreItemIdForBoosterFreeHit, items._StoreItemIdForBoosterBonusBall, items._StoreItemIdForBoosterDoubleScore })
            Player.AddItemToInventory(booster, BoostersOfEach, aTag: SyncPoint.TAG_USER_INVENTORY);
        Player.AddItemToInventory(items._StoreItemIdForFriendsTicket, Tickets, aTag: SyncPoint.TAG_USER_INVENTORY);
        Player.SaveLobbyFtue(ProfileData.FTUEMode.LOBBY_REWARD, SyncPoint.TAG_USER_ATTRIB);
        return Tickets;
    }

    private static void Keep(LineUp side)
    {
        var record = Record;
        (record._LineUp, record._BattingPower, record._BowlingPower, record.MY_TEAM_SELECT) = (side.Ids, side.Batting, side.Bowling, true);
        Tables.GetLobbyModeData().SaveLobbyModeGwData(record);
        if (Player.IsLobbyModeFtueCompleted() > 0)
            return;
        Player.SaveLobbyModeFtue(1);
        Player.SynchLobbyModeFtue();
    }
}
