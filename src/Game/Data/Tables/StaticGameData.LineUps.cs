/*
 * Builds in code the cricketers and teams of the first match, and the star's card for quick
 * matches. The teams hold only ids, which match those given to the tutorial cricketers here: 1 to
 * 11 for the bowling side and 624 for the batsman. The cricketers are made once per StaticGameData
 * and shared, while each call for a team makes a new one. Outside quick matches the star's card is
 * looked up as cricketer 1.
 */
using Game.Economy;
using Game.Match;
using Game.Presentation.Characters;

namespace Game.Data;

/// <summary>Cricketers that no table holds: the two sides of a new player's first match, and the star's card.</summary>
public sealed partial class StaticGameData
{
    /// <summary>
    /// Lies outside 1 to 11, so it can't be taken for one of the bowlers.
    /// </summary>
    private const int TutorialBatsmanId = 624;

    /// <summary>
    /// Position and id differ by one: position 0 holds id 1, position 10 holds id 11.
    /// </summary>
    private readonly Cricketer[] tutorialBowlers =
        [.. Enumerable.Range(1, 11).Select(id => TutorialCricketer(id, Cricketer.Mode.BOWLER))];

    /// <summary>
    /// A single object serves every position from 11 on, so a change made through one position
    /// shows in all.
    /// </summary>
    private readonly Cricketer tutorialBatsman = TutorialCricketer(TutorialBatsmanId, Cricketer.Mode.BATSMAN);

    /// <summary>Positions 0 to 10 are the bowling side, every later one is the batsman.</summary>
    public Cricketer GetFTUECricketerData(int index) =>
        index < tutorialBowlers.Length ? tutorialBowlers[index] : tutorialBatsman;

    /// <summary>
    /// The side is one batsman eleven times over.
    /// </summary>
    public TeamDataContainer GetFTUEMyTeamDataContainer()
    {
        var team = new TeamDataContainer
        {
            _TeamId = 1,
            _DisplayName = "M1_TEAM",
            _PlayerList = [.. Enumerable.Repeat(TutorialBatsmanId, 11)],
            _JersyId = "team_white",
            _FlagId = "FLAG_TARNWICK",
        };
        team.GetCricketer(0)._ZonePower = "default_power";
        return team;
    }

    /// <summary>
    /// The ids are those of tutorialBowlers, in the same order.
    /// </summary>
    public TeamDataContainer GetFTUEOppTeamDataContainer() => new()
    {
        _TeamId = 109,
        _DisplayName = "M1_TEAM",
        _PlayerList = [.. Enumerable.Range(1, 11)],
        _JersyId = "team_white",
        _FlagId = "FLAG_ORVALE",
    };

    /// <summary>The star's card.</summary>
    public Cricketer? GetRavloCard(GameMode mode) => mode.IsQuickMatch()
        ? new Cricketer
        {
            _CricketerId = 1,
            _Name = "Ravlo Kolvane",
            _Nationality = "India",
            _Rarity = Cricketer.Rarity.LEGENDARY,
            _BowlingRarity = Cricketer.Rarity.BATSMAN,
            _PlayingMode = Cricketer.Mode.BATSMAN,
            _FaceTextureName = "Face_Texture_01",
            _HairStyle = CharacterVariation.HairStyle.STYLE_2,
            _Complexion = CharacterVariation.Complexion.FAIR,
            _BeardStyle = CharacterVariation.BeardStyle.STYLE_4,
            _BaseBattingPower = 190,
            _BaseBowlingPower = 64,
            _ZonePower = "Legend",
            _BattingHand = Cricketer.HAND.RIGHT,
            _BowlingHand = Cricketer.HAND.RIGHT,
            _BowlingType = Cricketer.BOWLING_TYPE.LEG_SPIN,
            _DeliverIDs = [105, 115],
            _MaxStamina = 5,
            _JerseyName = "KOLVANE",
            _JerseyNumber = 21,
        }
        : GetAllCricketerDataById(1, ProfileManager.Instance.mCurrGameMode);

    /// <summary>
    /// Static because the field initialisers above call it, and those can't use instance methods.
    /// Bowlers and batsman differ only in id and mode.
    /// </summary>
    private static Cricketer TutorialCricketer(int id, Cricketer.Mode mode) => new()
    {
        _CricketerId = id,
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
