/*
 * Holds three separate trials with figures. UIVfxTest creates an umpire and fires a trigger at its
 * animator, LoadTestScene defines a scene from a template and loads it at the press of a button,
 * and FigureParade gives each of its views a kind to show.
 */
using Framework.Animation;
using Framework.Input;
using Game.App.Screens;
using Game.Presentation.Characters;

namespace Game.App.Developer.Trials;

/// <summary>The Q key fires the trigger "six" at a figure in the middle of the ground.</summary>
internal sealed class UIVfxTest : Trial
{
    private Animator? animator;

    protected override void Started()
    {
        Panel.AddLine("Q fires \"six\".");
        animator = CharacterTemplates.Create(CharacterTemplates.Umpire).GetComponent<Animator>();
    }

    protected override void Tick()
    {
        // Fires as the key comes up, so holding it down does nothing yet.
        if (World.Current.Input.WentUp(Key.Q))
            animator!.SetTrigger("six");
    }

    /// <summary>
    /// The figure isn't handed to the panel, so it is destroyed here. The animator is null if
    /// Started hasn't run.
    /// </summary>
    protected override void Destroyed() => animator?.Object.Destroy();
}

internal sealed class LoadTestScene : Trial
{
    private const string Name = "CharacterVariationTest";

    public static void LoadNextScene()
    {
        // The name has to be defined before Load can ask for it.
        World.Current.Scenes.Define(Name, static _ => World.Current.Ui.Templates.Get(Name).Create());
        World.Current.Scenes.Load(Name);
    }

    protected override void Started() => Panel.AddButton(Name, LoadNextScene);
}

/// <summary>The kinds of figure, side by side.</summary>
public sealed class FigureParade : Component
{
    private static readonly string[] Kinds =
        [CharacterTemplates.YoungHero, CharacterTemplates.SeniorHero, CharacterTemplates.Fielder, CharacterTemplates.WicketKeeper, CharacterTemplates.PrimeHero];

    public FigureView[] _Figures = [];

    public void GoHome() => MainContoller.pInstance.SwitchScene(SceneNames.Home);

    protected override void Started()
    {
        // Zip ends with the shorter list: three views get the first three kinds, and a sixth view
        // would get none.
        foreach (var (view, kind) in _Figures.Zip(Kinds))
            view.Show(kind);
    }
}
