/*
 * Builds cricketers and teams in code, without reading a table. Three arrays, each with eleven
 * bowlers followed by one batsman, are made once per StaticGameData, and the getters hand out
 * those same objects on every call. The team methods instead build a new container each time and
 * name their players by id, so the ids in _PlayerList and in the arrays must stay in step.
 */
using Game.Presentation.Characters;

namespace Game.Data;

/// <summary>Sides that no table holds: those of a new player's first match and of the built-in matches against others.</summary>
public sealed partial class StaticGameData
{
    /// <summary>
    /// Must stay outside 1 to 11, which are the bowlers' ids.
    /// </summary>
    private const int BuiltInBatsmanId = 624;
    /// <summary>
    /// Serves as the number of bowlers, their highest id and the batsman's position in the arrays.
    /// </summary>
    private const int BuiltInBowlers = 11;

    /// <summary>
    /// Each use has an array of its own, so changing a tutorial cricketer leaves the other two
    /// line-ups alone.
    /// </summary>
    private readonly Cricketer[] tutorialCricketers = BuiltInCricketers();
    private readonly Cricketer[] pvpCricketers = BuiltInCricketers();
    private readonly Cricketer[] lobbyCricketers = BuiltInCricketers(bowlersName: "Player1", batsmansName: "Player2");

    /// <summary>Positions 0 to 10 are the bowling side, every later one is the batsman.</summary>
    public Cricketer GetFTUECricketerData(int index) => tutorialCricketers[Math.Min(index, BuiltInBowlers)];

    /// <summary>
    /// Index 4 gives the bowler with id 5, while 11 and 15 both give the batsman; a negative index
    /// throws.
    /// </summary>
    public Cricketer GetPvpCricketerData(int index) => pvpCricketers[Math.Min(index, BuiltInBowlers)];

    public Cricketer GetLobbyCricketerData(int index) => lobbyCricketers[Math.Min(index, BuiltInBowlers)];

    public TeamDataContainer GetFTUEMyTeamDataContainer()
    {
        var team = BattingSide("team_white");
        team.GetCricketer(0)._ZonePower = "default_power";
        return team;
    }

    public TeamDataContainer GetFTUEOppTeamDataContainer() => BowlingSide("team_white");

    public TeamDataContainer GetLobbyMyTeamDataContainer() => BattingSide("costume_ravlo_test");

    public TeamDataContainer GetLobbyOppTeamDataContainer() => BowlingSide("costume_test");

    /// <summary>
    /// One batsman fills all eleven places, so the list repeats his id.
    /// </summary>
    private static TeamDataContainer BattingSide(string kit) => new()
    {
        _TeamId = 1,
        _DisplayName = "M1_TEAM",
        _PlayerList = [.. Enumerable.Repeat(BuiltInBatsmanId, 11)],
        _JersyId = kit,
        _FlagId = "FLAG_TARNWICK",
    };

    private static TeamDataContainer BowlingSide(string kit) => new()
    {
        _TeamId = 109,
        _DisplayName = "M1_TEAM",
        _PlayerList = [.. Enumerable.Range(1, BuiltInBowlers)],
        _JersyId = kit,
        _FlagId = "FLAG_ORVALE",
    };

    /// <summary>
    /// Bowlers come first because the getters take position 11 for the batsman.
    /// </summary>
    private static Cricketer[] BuiltInCricketers(string bowlersName = "", string batsmansName = "") =>
    [
        .. Enumerable.Range(1, BuiltInBowlers).Select(id => BuiltInCricketer(id, Cricketer.Mode.BOWLER, bowlersName)),
        BuiltInCricketer(BuiltInBatsmanId, Cricketer.Mode.BATSMAN, batsmansName),
    ];

    private static Cricketer BuiltInCricketer(int id, Cricketer.Mode mode, string name) => new()
    {
        _CricketerId = id,
        _Name = name,
        _PlayingMode = mode,
        _Rarity = Cricketer.Rarity.COMMON,
        _FaceTextureName = "Face_Texture_01",
        _Complexion = CharacterVariation.Complexion.ASIAN,
        _BeardStyle = CharacterVariation.BeardStyle.STYLE_0,
        _HairStyle = CharacterVariation.HairStyle.STYLE_2,
        _BowlingType = Cricketer.BOWLING_TYPE.LEG_SPIN,
        _BaseBattingPower = 100,
        _BaseBowlingPower = 100,
    };
}
