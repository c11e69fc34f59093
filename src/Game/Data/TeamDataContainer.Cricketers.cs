using Game.Match;

namespace Game.Data;

public sealed partial class TeamDataContainer
{
    private Cricketer[]? mCricketerRefArray;
    private Cricketer[]? mTotalCricketerRefArray;

    /// <summary>A team that stands in no table, such as one whose match was played elsewhere.</summary>
    public static TeamDataContainer Of(string name, params Cricketer[] eleven) =>
        new() { _DisplayName = name, mCricketerRefArray = eleven };

    /// <summary>A line-up that the player has yet to pick: -1 is an empty place.</summary>
    public static int[] EmptyEleven() => [.. Enumerable.Repeat(-1, 11)];

    /// <summary>The eleven.</summary>
    public Cricketer[] GetCricketerList() => mCricketerRefArray ??= Resolve(_PlayerList);

    /// <summary>The whole squad.</summary>
    public Cricketer[] GetTotalCricketerList() => mTotalCricketerRefArray ??= Resolve(_TotalPlayerList);

    /// <summary>One whose eleven and name can be changed for a match.</summary>
    public TeamDataContainer Copy()
    {
        var copy = (TeamDataContainer)MemberwiseClone();
        copy.mCricketerRefArray = copy.mTotalCricketerRefArray = null;
        return copy;
    }

    public Cricketer GetCricketer(int index) => GetCricketerList()[index];

    public Cricketer GetCricketerFromTotel(int index) => GetTotalCricketerList()[index];

    public void SetCustomCricketerList(int[] list)
    {
        _PlayerList = list;
        mCricketerRefArray = null;
    }

    /// <summary>The cricketer of that name. A new name goes to one who has none yet, or else to one who joins the eleven.</summary>
    public Cricketer Named(string name)
    {
        var eleven = GetCricketerList();
        var cricketer = Array.Find(eleven, one => one._Name == name) ?? Array.Find(eleven, static one => one._Name.Length == 0);
        if (cricketer == null)
        {
            cricketer = new Cricketer { _CricketerId = eleven.Max(static one => one._CricketerId) + 1 };
            mCricketerRefArray = [.. eleven, cricketer];
        }
        cricketer._Name = name;
        return cricketer;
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
