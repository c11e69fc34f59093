/*
 * Checks how XML templates become scene objects and how mistakes in them are reported. Create
 * writes a template into a temporary folder, points the world's Templates at a new library over
 * that folder and builds the object; a template that others use, such as Frame.xml, has to be
 * written there beforehand. TeamScreen and TeamRow are the components whose fields the templates
 * fill.
 */
using Framework.Ui;

namespace Framework.Tests.Ui;

public sealed class TemplateTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("templates").FullName;
    private readonly World world = new();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Nodes_are_put_into_the_fields_that_have_their_names_before_anything_is_created()
    {
        var screen = Create("""
            <Panel>
              <TeamScreen _Overs="20"/>
              <Label name="_Title" text="KEY_TEAMS"/>
              <Button name="ok" field="_Buttons" press="Choose(3, value)"/>
              <Button name="cancel" field="_Buttons"/>
              <Template name="_Row"><Panel><TeamRow/><Label name="_Name"/></Panel></Template>
            </Panel>
            """).GetComponent<TeamScreen>()!;

        Assert.Equal("KEY_TEAMS", screen.TitleWhenCreated);
        Assert.Equal(20, screen._Overs);
        // Both buttons name the same field, so the array collects them in document order. Its type
        // is Label, so what lands there is the label inside each button, and the button's name is
        // found on the parent.
        Assert.Equal(["ok", "cancel"], screen._Buttons.Select(label => label.Object.Parent!.Name));
        // Raise brings no value, so value is null in Choose(3, value) and Chosen becomes 3; with a
        // value it would be 0.
        screen._Buttons[0].Object.Parent!.GetComponent<Button>()!.Clicked!.Raise();
        Assert.Equal(3, screen.Chosen);

        var row = screen._Row!.Create<TeamRow>(screen.Object);
        Assert.Equal("Row(Clone)", row.Object.Name);
        Assert.NotNull(row._Name);
        Assert.NotSame(row._Name, screen._Row.Create<TeamRow>(screen.Object)._Name);
    }

    [Fact]
    public void A_part_takes_parameters_passes_on_its_slot_and_gives_the_rest_to_its_outermost_widget()
    {
        File.WriteAllText(Path.Combine(folder, "Frame.xml"), """
            <Part title="KEY_USUAL" icon=""><Panel gap="4" width="10"><Picture if="{icon}"/><Label name="_Title" text="{title}"/><Slot width="7"/></Panel></Part>
            """);
        File.WriteAllText(Path.Combine(folder, "Sheet.xml"), """<Part title=""><Frame title="{title}"><Slot/></Frame></Part>""");
        var made = Create("""<Sheet width="30"><TeamScreen/><Rows><Panel><TeamRow/><Label name="_Name"/></Panel></Rows></Sheet>""");

        var (frame, rows) = (made.GetComponent<Panel>()!, made.GetComponentInChildren<Rows>()!);
        // Sheet passes width 30 on to the panel in Frame, where it replaces 10, while the gap of 4
        // stays and the slot's 7 goes to Rows.
        Assert.Equal((30f, 4f, 7f), (frame.Width.Value, frame.Gap, rows.Width.Value));
        // An empty icon makes the if on Picture fail, so only the label and the rows are left;
        // TeamScreen became a component of the panel and no child.
        Assert.Equal(["_Title", "Rows"], frame.Children.Select(child => child.Object.Name));
        // The empty title that Sheet hands on does not displace the default of Frame.
        Assert.Equal("KEY_USUAL", made.GetComponent<TeamScreen>()!.TitleWhenCreated);
        Assert.Equal(["good"], world.Ui.Templates.Names);

        rows.Show(["a", "b", "c"], (TeamRow row, string name) => row._Name.Text = name);
        rows.Show(["d"], (TeamRow row, string name) => row._Name.Text = name);
        Assert.Equal(["d"], rows.Children.Select(row => row.GetComponent<TeamRow>()!._Name.Text));
    }

    [Theory]
    [InlineData("<Panel><Use template='bad'/></Panel>", "bad.xml:1: Panel uses itself")]
    [InlineData("<Panel><Nothing/></Panel>", "bad.xml:1: nothing is named Nothing")]
    [InlineData("<Panel>\n<Label colour='#12'/></Panel>", "bad.xml:2: colour: #12 is no colour; write it like #FF9E1B")]
    [InlineData("<Panel wide='3'/>", "bad.xml:1: a Panel has no wide")]
    [InlineData("<Panel><TeamScreen _Over='3'/></Panel>", "bad.xml:1: TeamScreen has no field _Over")]
    public void A_mistake_is_told_with_its_place(string template, string message) =>
        Assert.Equal(message, Assert.Throws<TemplateException>(() => Create(template, "bad")).Message);

    private SceneObject Create(string template, string name = "good")
    {
        File.WriteAllText(Path.Combine(folder, name + ".xml"), template);
        world.Ui.Templates = new TemplateLibrary(folder);
        return world.Ui.Templates.Get(name).Create();
    }

    public sealed class TeamScreen : Component
    {
        public Label _Title = null!;
        public Label[] _Buttons = [];
        public UiTemplate? _Row;
        public int _Overs;

        public string? TitleWhenCreated { get; private set; }

        public int Chosen { get; private set; }

        public void Choose(int team, object? value) => Chosen = value == null ? team : 0;

        /// <summary>
        /// Reads _Title at once, so it would throw if the fields were filled only after creation.
        /// </summary>
        protected override void Created() => TitleWhenCreated = _Title.Text;
    }

    public sealed class TeamRow : Component
    {
        public Label _Name = null!;
    }
}
