/*
 * Each template name becomes one theory case: the template is created in a new world, ticked, and
 * searched for faults, which gather in one list so that a failure shows them together. Faults come
 * from the world's Report callback, from EmptyFields, which reads fields by reflection, and from
 * UnknownWords, which looks up attribute values. FaultsOf joins the last two and calls itself for
 * rows and inner templates. The world must be created first, because FaultsOf reads World.Current.
 */
using System.Reflection;
using Framework;
using Framework.Stores;
using Framework.Ui;
using Game.App.Screens;
using Game.App.Texts;
using Game.Launch;
using Game.Presentation.Sound;

namespace Game.Tests.Screens;

/// <summary>Opens every screen template of the game and looks for what its author forgot.</summary>
public class TemplateContentTests
{
    private static readonly string[] Terms = ["text", "placeholder"];
    private static readonly string[] Calls = ["press", "change", "end"];
    /// <summary>
    /// The empty ending lets a name that already carries its own ending match as it stands.
    /// </summary>
    private static readonly string[] PictureEndings = ["", ".svg", ".png", ".jpg", ".webp"];

    public static TheoryData<string> Names => [.. CreateWorld().Ui.Templates.Names];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_template_fills_its_fields_and_knows_its_texts_and_calls(string name)
    {
        var world = CreateWorld();
        var faults = new List<string>();
        // Set before Create, so that failures during creation and the two ticks also land in the
        // list.
        world.Report = (where, fault) => faults.Add($"{where}: {fault.Message}");
        var made = world.Ui.Templates.Get(name).Create();
        world.Tick(2);
        faults.AddRange(FaultsOf(made, [name]));
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
    }

    /// <summary>Of what was made, and of a copy of every row and inner template in it.</summary>
    private static List<string> FaultsOf(SceneObject made, HashSet<string> opened)
    {
        // The array is a snapshot: the loop below adds rows and inner copies to the same tree.
        var components = made.GetComponentsInChildren<Component>().ToArray();
        List<string> faults = [.. components.SelectMany(EmptyFields), .. components.OfType<Widget>().SelectMany(UnknownWords)];
        foreach (var component in components)
        {
            // An empty list has no row to inspect, so one is shown for the purpose.
            if (component is Rows { Count: 0 } rows)
                faults.AddRange(FaultsOf(rows.Show<Widget>(1)[0].Object, opened));
            // A template the library finds under its own name is passed over here. Add comes last
            // and returns false for a field already opened, which ends the recursion when a
            // template leads back to itself.
            foreach (var field in component.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
                if (field.GetValue(component) is UiTemplate inner && World.Current.Ui.Templates.Find(inner.Name) != inner && opened.Add(field.DeclaringType + field.Name))
                    faults.AddRange(FaultsOf(inner.Create(component.Object), opened));
        }
        return faults;
    }

    private static World CreateWorld()
    {
        var world = Startup.CreateWorld(seed: 1);
        new SceneObject("screens").AddComponent<UiScreenManager>();
        LastingObjects.CreatePlayer();
        return world;
    }

    /// <summary>Fields for nodes of the template that may not be null and are.</summary>
    private static IEnumerable<string> EmptyFields(Component component)
    {
        // Widgets are left to UnknownWords.
        if (component is Widget)
            yield break;
        // WriteState follows the nullable annotations, so a field declared with a question mark
        // may stay empty.
        var nullability = new NullabilityInfoContext();
        foreach (var field in component.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
            if (HoldsNode(field.FieldType) && nullability.Create(field).WriteState == NullabilityState.NotNull && field.GetValue(component) == null)
                yield return $"{component.GetType().Name}.{field.Name} is empty";
    }

    private static bool HoldsNode(Type type) =>
        type == typeof(SceneObject) || type == typeof(Transform) || type == typeof(UiTemplate) || type.IsSubclassOf(typeof(Component));

    /// <summary>
    /// A name with a slash is a path within the content folder, any other is sought under icons:
    /// "coin" tries icons/coin, then icons/coin.svg and so on.
    /// </summary>
    private static bool IsPicture(string name) =>
        PictureEndings.Any(ending => File.Exists(ContentFolder.PathOf(name.Contains('/') ? name + ending : $"icons/{name}{ending}")));

    private static IEnumerable<string> UnknownWords(Widget widget)
    {
        foreach (var (name, value) in widget.Node?.Attributes ?? [])
        {
            // A lookup that hands back the term itself counts as not found.
            if (Terms.Contains(name) && I2Utility.GetTermValue(value) == value)
                yield return $"{widget.Node!.Place}: there is no text {value}";
            if (name is "source" or "icon" && !IsPicture(value))
                yield return $"{widget.Node!.Place}: there is no picture {value}";
            // An empty sound is accepted; any other must match a member name, case included.
            if (name == "sound" && value.Length > 0 && !Enum.IsDefined(typeof(SoundManager.UISOUND), value))
                yield return $"{widget.Node!.Place}: there is no sound {value}";
            if (Calls.Contains(name) && new Call(widget.Object, value).FindTarget() == null)
                yield return $"{widget.Node!.Place}: nothing can do {value}";
        }
    }
}
