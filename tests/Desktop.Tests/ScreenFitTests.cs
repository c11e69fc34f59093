/*
 * Creates a sample of each screen template in a fresh world, lets it run for 60 ticks and checks
 * its labels with the real text shaper. Faults yields a sentence for each label that had to shrink
 * too far or that leaves the screen. The sentences are gathered over all templates, so one run
 * names all the faults of a window size.
 */
using System.Numerics;
using Desktop.Screens;
using Framework.Ui;
using Game.Launch;

namespace Desktop.Tests;

/// <summary>Lays every screen out with the real fonts in windows of every shape.</summary>
public class ScreenFitTests
{
    /// <summary>A text may shrink a little to fit; less than this is a mistake in the template.</summary>
    private const float LeastShare = 0.75f;

    public static TheoryData<int, int> Windows => new() { { 1280, 720 }, { 1280, 800 }, { 1920, 1080 }, { 2560, 1080 }, { 1024, 768 } };

    [Theory]
    [MemberData(nameof(Windows))]
    public void Texts_are_whole_and_on_the_screen(int width, int height)
    {
        using var shaper = new TextShaper();
        var faults = new List<string>();
        // This world only supplies the names. Each template then gets its own, so no screen meets
        // the remains of another.
        foreach (var name in Startup.CreateWorld(seed: 1).Ui.Templates.Names)
        {
            var world = Startup.CreateWorld(seed: 1);
            world.Drawn.ScreenSize = new Vector2(width, height);
            world.Ui.TextMeasurer = shaper;
            LastingObjects.Create();
            // The labels are gathered before the ticks, so one that is added later is not checked.
            // Whether a label is active and has text is judged after them.
            var labels = world.Ui.Templates.Get(name).CreateSample().GetComponentsInChildren<Label>().ToArray();
            world.Tick(60);
            faults.AddRange(labels.Where(static label => label.IsActive && label.Text.Length > 0).SelectMany(label => Faults(world.Ui, name, label)));
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
    }

    private static IEnumerable<string> Faults(UiSystem ui, string template, Label label)
    {
        // A text of size 40 may shrink to 30 and no further.
        if (label.FittedSize < label.TextSize * LeastShare)
            yield return $"{template}: \"{label.Text}\" has too little room";
        // What scrolls or turns pages may well lie outside the screen, so only its size is
        // checked.
        if (label.Object.GetComponentInParents<ScrollView>() != null || label.Object.GetComponentInParents<Pager>() != null)
            yield break;
        var corner = Vector2.Transform(Vector2.Zero, label.ToScreen());
        // The label's two opposite corners are compared in screen units, with one unit of
        // tolerance for rounding.
        var end = Vector2.Transform(label.Size, label.ToScreen());
        if (corner.X < -1 || corner.Y < -1 || end.X > ui.Size.X + 1 || end.Y > ui.Size.Y + 1)
            yield return $"{template}: \"{label.Text}\" lies outside the screen";
    }
}
