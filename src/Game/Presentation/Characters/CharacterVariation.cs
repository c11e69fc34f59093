using Framework;

namespace Game.Presentation.Characters;

/// <summary>Makes a general figure one cricketer of one team: skin and face, hair and beard, kit, name and number.</summary>
public partial class CharacterVariation : Component
{
}
