/*
 * Puts cricketers' looks on figures that the loader has already made, or that it makes on demand
 * for the toss and the star. The loads are iterators: nothing happens until they are stepped, and
 * each yields a wait on the dressing task it starts. The batting and bowling loads index the
 * figure lists, so Created has to have filled those first. UpdateBatsmanModelDetails works at
 * once, without a wait.
 */
using System.Numerics;
using Game.Match;

namespace Game.Presentation.Characters;

// Dresses the figures as the cricketers of two teams. Each load waits for the one before it.
public sealed partial class CharacterLoader
{
    private const int TossCricketer = 3;
    private const int HeroSlot = 2;

    public IEnumerator<Wait> LoadTossTeam(TeamDataContainer first, TeamDataContainer second)
    {
        // Reading the two properties makes the figures if they aren't there; the array is built
        // before the loop, so both exist before the first is dressed.
        foreach (var (figure, team) in new[] { (TossPlayerFirst, first), (TossPlayerSecond, second) })
            yield return Wait.For(Dress(figure, team, team.GetCricketer(TossCricketer), isToss: true));
    }

    /// <summary>The star gets a figure of his own. It joins the batsmen's list out of view.</summary>
    public IEnumerator<Wait> LoadBattingHero(BatsMan batsman, TeamDataContainer team, RavloModelType year)
    {
        // When this is true he is a general batsman, dressed from his record. Otherwise the
        // template brings his face and hair, and only kit and lettering are put on.
        var isGeneral = MainContoller.Instance?._LoadLefthanded == true;
        var hero = Make(isGeneral ? CharacterTemplates.Batsman : CharacterTemplates.HeroAt(year), "hero");
        hero.Transform.Place(new Vector3(0, OutOfView, 0), Quaternion.Identity);
        // Appending gives him slot 2, which is HeroSlot, only while the list holds just the two
        // general batsmen.
        mList_BatsmanGO.Add(hero);
        yield return Wait.For(isGeneral
            ? Dress(hero, team, team.GetCricketer(batsman._IndexTeam))
            : variation.StartTask(variation.ApplyOnlyForHero(hero, team._JersyId, team._JerseyNumberColor)));
    }

    /// <summary>Dresses the figure of one of the two at the crease.</summary>
    public IEnumerator<Wait> LoadBattingTeam(BatsMan batsman, BatsMan other, TeamDataContainer team)
    {
        // A batsman on the star's slot is dressed on the general figure that his partner leaves
        // free: slots 2 and 0 give 1, slots 2 and 1 give 0.
        var slot = batsman.modelIndex != HeroSlot ? batsman.modelIndex : other.modelIndex == 0 ? 1 : 0;
        var figure = mList_BatsmanGO[slot];
        var cricketer = team.GetCricketer(batsman._IndexInModelList);
        yield return Wait.For(Dress(figure, team, cricketer));
        Name(figure, cricketer, batsman._IndexInModelList);
    }

    public IEnumerator<Wait> LoadBowlingTeam(TeamDataContainer team)
    {
        for (var index = 0; index < FieldingSide; index++)
        {
            var cricketer = team.GetCricketer(index);
            yield return Wait.For(Dress(mList_FielderGO[index], team, cricketer));
            Name(mList_FielderGO[index], cricketer, index);
        }
    }

    /// <summary>Another batsman has come in on this figure; the kit stays. The star's own never changes.</summary>
    public void UpdateBatsmanModelDetails(BatsMan? batsman, TeamDataContainer team)
    {
        if (batsman == null || batsman.modelIndex == HeroSlot)
            return;
        var figure = mList_BatsmanGO[batsman.modelIndex];
        var cricketer = team.GetCricketer(batsman._IndexInModelList);
        variation.ApplyOnBatsmanWithoutJersey(figure, team._JersyId, cricketer, team._JerseyNumberColor);
        Name(figure, cricketer, batsman._IndexInModelList);
        var character = figure.GetComponent<CricketCharacter>();
        character?._BatRight?.IsActive = true;
        character?._BatLeft?.IsActive = false;
    }

    private RunningTask Dress(SceneObject figure, TeamDataContainer team, Cricketer cricketer, bool isToss = false) =>
        variation.StartTask(variation.Apply(isToss, figure, team._JersyId, cricketer, team._JerseyNumberColor));

    private static void Name(SceneObject figure, Cricketer cricketer, int index) => figure.Name = $"{cricketer._Name}_index_{index}";
}
