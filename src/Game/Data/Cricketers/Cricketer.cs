using System.Text.Json.Serialization;
using Game.Engine;
using Game.Presentation.Characters;

namespace Game.Data;

/// <summary>One cricketer: who he is, how he looks, what he can do. A row of a squad or cricketer table.</summary>
public sealed partial class Cricketer
{
    /// <summary>The id of the star, around whom the game turns.</summary>
    public const int StarId = 1;

    public int _CricketerId;
    public Rarity _Rarity;
    public string _Name = "";
    public string _Nationality = "";
    public Mode _PlayingMode;
    public BOWLING_TYPE _BowlingType;

    /// <summary>The kinds of ball he bowls, beside their rows in <see cref="_BowlerDeliveryDataLst"/>; set when a line-up is made.</summary>
    [JsonIgnore]
    public List<BOWLING_DELIVERY_TYPE> bOWLING_DELIVERY_TYPEs = [];

    public int _BaseBattingPower;
    public int _BaseBowlingPower;
    public string _FaceTextureName = "";
    public CharacterVariation.Complexion _Complexion;
    public CharacterVariation.BeardStyle _BeardStyle;
    public CharacterVariation.HairStyle _HairStyle;
    public int _MaxStamina;

    /// <summary>Which timing windows he bats with: Legend, Rare, Uncommon, Common or Bowler.</summary>
    public string _ZonePower = "";

    public int _CardPackProductIdWithoutDiscount;
    public HAND _BattingHand;
    public HAND _BowlingHand;

    /// <summary>Matches left for which the player has hired him.</summary>
    [JsonIgnore]
    public int _HireMatchCount;

    /// <summary>How good he is as a bowler when the computer bowls with him.</summary>
    public Rarity _BowlingRarity;

    public int[] _DeliverIDs = [];

    [JsonIgnore]
    public List<BowlerDeliveryData> _BowlerDeliveryDataLst = [];

    public string _JerseyName = "";
    public int _JerseyNumber;
}
