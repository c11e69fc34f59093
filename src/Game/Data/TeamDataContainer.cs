using System.Text.Json.Serialization;
using Game.Match;

namespace Game.Data;

/// <summary>One team: its name, its kit and flag, its squad and its eleven.</summary>
public sealed partial class TeamDataContainer
{
    public int _TeamId;
    public string _DisplayName = "";
    public string _CountryShortName = "";

    /// <summary>The eleven: positions in the team's cricketer table, from 0 in the quick-match modes, from 1 elsewhere.</summary>
    public int[] _PlayerList = [];

    /// <summary>The whole squad, in the same way.</summary>
    public int[] _TotalPlayerList = [];

    public string _JersyId = "";

    /// <summary>The text on the front of the kit.</summary>
    public string _JsersyDisplayName = "";

    public string _FlagId = "";
    public string _HomeGround = "";
    public string _StadiumScene = "";

    /// <summary>The team's card packs in the store.</summary>
    public int[] _CardPackProductId = [];
    public int[] _OffersProductIdForWhales = [];

    public int _BaseHireCost;

    /// <summary>How much dearer each further hire of the team gets.</summary>
    public float _HireCostMultiplier;

    public string _DisplayNameForOpponent = "";
    public string _JsersyDisplayNameForOpponent = "";
    public string _JerseyNumberColor = "";

    /// <summary>The mode whose cricketer table the eleven is looked up in.</summary>
    public GameMode _GameMode;

    [JsonIgnore]
    public bool mIsUserTeam = true;

    public string _SquadFileName = "";

    /// <summary>The pool of teams it is offered in.</summary>
    public int _TeamType;

    /// <summary>Ratings from 1 to 100 decide matches between two teams that nobody plays.</summary>
    public int _Rating_Bat;
    public int _Rating_Bowl;
    public int _Rating_Field;
}
