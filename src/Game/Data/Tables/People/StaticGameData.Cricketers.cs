using Game.Match;

namespace Game.Data;

/// <summary>Who plays: each mode has its own table of cricketers.</summary>
public sealed partial class StaticGameData
{
    public List<Cricketer> mList_CommonCricketerData = [];
    public List<Cricketer> mList_LegendaryCricketerData = [];

    /// <summary>The squads of the two sides of a quick match.</summary>
    public List<Cricketer> mList_UserGlobalCricketerData = [];
    public List<Cricketer> mList_OpponentGlobalCricketerData = [];

    /// <summary>The cricketer at a position of the mode's table, none outside it.</summary>
    public Cricketer? GetCricketerInfo(int index, GameMode mode, bool fromUserDeck = true)
    {
        if (mode == GameMode.PRACTICE)
            return new Cricketer { _PlayingMode = Cricketer.Mode.ALL_ROUNDER };
        return CricketersOf(mode, fromUserDeck).ElementAtOrDefault(index);
    }

    public List<Cricketer> GetCircketerData(GameMode mode) =>
        mode == GameMode.LEGEND ? mList_LegendaryCricketerData : mList_CommonCricketerData;

    /// <summary>Where a cricketer stands in the squad of a quick match, −1 when he isn't in it.</summary>
    public int GetIndexInCricketerDataById(int id, GameMode mode, bool fromUserDeck) =>
        mode.IsQuickMatch() ? CricketersOf(mode, fromUserDeck).FindIndex(cricketer => cricketer._CricketerId == id) : -1;

    /// <summary>A cricketer of a quick match's squad.</summary>
    public Cricketer? GetCricketerDataById(int id, GameMode mode, bool fromUserDeck) =>
        mode.IsQuickMatch() ? Find(CricketersOf(mode, fromUserDeck), id) : null;

    /// <summary>A cricketer of the tables that all other modes share.</summary>
    public Cricketer? GetAllCricketerDataById(int id, GameMode mode) =>
        mode.IsQuickMatch() ? null : Find(CricketersOf(mode, fromUserDeck: true), id);

    private static Cricketer? Find(List<Cricketer> cricketers, int id) =>
        cricketers.Find(cricketer => cricketer._CricketerId == id);

    private List<Cricketer> CricketersOf(GameMode mode, bool fromUserDeck) => mode switch
    {
        GameMode.LEGEND => mList_LegendaryCricketerData,
        GameMode.EVENT or GameMode.OFFLINE or GameMode.SEASON or GameMode.PVP or GameMode.LOBBY or GameMode.PVP_ESPORTS => mList_CommonCricketerData,
        GameMode.QUICK_MATCH or GameMode.TOURNAMENTS or GameMode.LIVETOURNAMENT_EVENT => fromUserDeck ? mList_UserGlobalCricketerData : mList_OpponentGlobalCricketerData,
        GameMode.NONE or GameMode.PRACTICE or GameMode.FTUE_LEGEND => [],
    };
}
