using Game.Match;
using Game.Presentation.Characters;

namespace Game.Data;

public sealed partial class StaticGameData
{
    /// <summary>The star's team in the quick-match modes.</summary>
    public const int StarsCountry = 2;

    /// <summary>The star's card.</summary>
    public Cricketer? GetRavloCard(GameMode mode) => mode.IsQuickMatch()
        ? new Cricketer
        {
            _CricketerId = Cricketer.StarId,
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
}
