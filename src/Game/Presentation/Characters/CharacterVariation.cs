namespace Game.Presentation.Characters;

/// <summary>Makes a general figure one cricketer of one team: skin and face, hair and beard, kit, name and number.</summary>
public partial class CharacterVariation : Component
{
    private const string HeroName = "KOLVANE";
    private const int HeroNumber = 21;

    // Looks don't touch play, so they have chance of their own.
    private readonly RandomSource chance = new(RandomSource.Play.State.Item1);

    /// <summary>Dresses a figure of a team. It is done a tick later.</summary>
    /// <param name="isToss">He stands at the toss: a kit of his own, and no cap.</param>
    public IEnumerator<Wait> Apply(bool isToss, SceneObject model, string jerseyId, Cricketer cricketer, string numberColour)
    {
        var character = CharacterOf(model);
        SetSkintoneMaterial(character, cricketer._Complexion, cricketer);
        SetCostumeMaterialToAllObject(character, jerseyId, isItsOwn: isToss);
        SetBeard(character, cricketer._BeardStyle);
        SetJerseyNumber(character, cricketer, numberColour, jerseyId);
        if (character.pCharacterType == CharacterType.FIELDER_BOWLER)
            DressFielder(character, cricketer, isToss);
        else if (character.pCharacterType != CharacterType.UMPIRE)
            SetHair(character, cricketer._HairStyle, isHalf: true);
        yield return Wait.NextTick;
    }

    /// <summary>The star has a face, a name and a number that are his alone.</summary>
    public IEnumerator<Wait> ApplyOnlyForHero(SceneObject model, string jerseyId, string numberColour)
    {
        var character = CharacterOf(model);
        SetCostumeMaterialToAllObject(character, jerseyId, isItsOwn: true);
        LetterJersey(character, jerseyId, HeroName, HeroNumber, numberColour);
        yield return Wait.NextTick;
    }

    /// <summary>Dresses the figure that shows a batting preset.</summary>
    public IEnumerator<Wait> ApplyForShotPreview(SceneObject model, string jerseyId, string name, int number, string numberColour)
    {
        LetterJersey(CharacterOf(model), jerseyId, name, number, numberColour);
        yield return Wait.NextTick;
    }

    /// <summary>Another batsman takes over a figure that already wears his side's kit.</summary>
    public void ApplyOnBatsmanWithoutJersey(SceneObject model, string jerseyId, Cricketer cricketer, string numberColour)
    {
        var character = CharacterOf(model);
        SetSkintoneMaterial(character, cricketer._Complexion, cricketer);
        SetBeard(character, cricketer._BeardStyle);
        SetJerseyNumber(character, cricketer, numberColour, jerseyId);
        SetHair(character, cricketer._HairStyle, isHalf: true);
    }

    /// <summary>Half of the fielders go bareheaded.</summary>
    private void DressFielder(CricketCharacter character, Cricketer cricketer, bool isToss)
    {
        var isBareheaded = chance.Range(0, 2) == 1;
        // He needs both: whoever comes on to bowl puts his cap on.
        SetHair(character, cricketer._HairStyle, isHalf: true);
        SetHair(character, cricketer._HairStyle, isHalf: false);
        character.EnableProps(isCap: !isBareheaded && !isToss, isHelmet: false);
    }

    private static CricketCharacter CharacterOf(SceneObject model) =>
        model.GetComponentInChildren<CricketCharacter>() ?? throw new ArgumentException($"{model.Name} is nobody's figure");
}
