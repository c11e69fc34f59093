using Game.Economy;
using Game.Match;

namespace Game.Data;

public sealed partial class TeamDataContainer
{
    private Cricketer[]? mCricketerRefArray;
    private Cricketer[]? mTotalCricketerRefArray;

    /// <summary>A team that stands in no table, such as one whose match was played elsewhere.</summary>
    public static TeamDataContainer Of(string name, params Cricketer[] eleven) =>
        new() { _DisplayName = name, mCricketerRefArray = eleven };

    /// <summary>The eleven.</summary>
    public Cricketer[] GetCricketerList() => mCricketerRefArray ??= Resolve(_PlayerList);

    /// <summary>The whole squad.</summary>
    public Cricketer[] GetTotalCricketerList() => mTotalCricketerRefArray ??= Resolve(_TotalPlayerList);

    public Cricketer GetCricketer(int index) => GetCricketerList()[index];

    public Cricketer GetCricketerFromTotel(int index) => GetTotalCricketerList()[index];

    public void SetCustomCricketerList(int[] list)
    {
        _PlayerList = list;
        mCricketerRefArray = null;
    }

    public int GetRarityCount(Cricketer.Rarity rarity) => GetCricketerList().Count(cricketer => cricketer._Rarity == rarity);

    public int GetBattingStrength() => GetCricketerList().Sum(cricketer => cricketer._BaseBattingPower);

    public int GetBowlingStrength() => GetCricketerList().Sum(cricketer => cricketer._BaseBowlingPower);

    public void SetUserTeamFlag(bool flag) => mIsUserTeam = flag;

    public bool GetUserTeamFlag() => mIsUserTeam;

    private Cricketer[] Resolve(int[] references)
    {
        var cricketers = new Cricketer[references.Length];
        for (var i = 0; i < references.Length; i++)
            cricketers[i] = Resolve(_GameMode.IsQuickMatch() ? references[i] : references[i] - 1);
        return cricketers;
    }

    /// <summary>A team without a mode is one of the tutorial's. A cricketer who is in no table plays without a name.</summary>
    private Cricketer Resolve(int position) => _GameMode == GameMode.NONE
        ? StaticGameData.Instance.GetFTUECricketerData(position)
        : StaticGameData.Instance.GetCricketerInfo(position, _GameMode, mIsUserTeam) ?? new Cricketer { _CricketerId = position };
}
