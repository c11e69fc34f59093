/*
 * Sets sizes, margins and anchors on small trees of widgets and compares the resulting places with
 * figures worked out by hand. Some tests call UpdateLayout before they read Bounds; others read
 * Size or ScreenPosition directly and expect them to be up to date.
 */
using System.Numerics;
using Framework.Ui;

namespace Framework.Tests.Ui;

public class LayoutTests
{
    private readonly World world = new();

    public LayoutTests() => world.Drawn.ScreenSize = new Vector2(1920, 1080);

    [Fact]
    public void A_row_gives_what_is_left_to_those_that_fill()
    {
        var row = Make<Panel>(null, 1000, 100);
        (row.Arrangement, row.Gap, row.Padding) = (Arrangement.Row, 10, new Edges(20, 0, 20, 0));
        var label = Make<Panel>(row, 200, 40);
        var one = Make<Panel>(row, Length.Fill, Length.Fill);
        var two = Make<Panel>(row, new Length(LengthKind.Fill, 2), Length.Fill);
        (label.AnchorY, two.Margin) = (Align.End, new Edges(0, 5, 30, 5));
        // Of 1000 the padding takes 40, two gaps 20, the label 200 and the right margin of "two"
        // 30. The remaining 710 are shared 1 to 2.
        world.Ui.UpdateLayout();

        Assert.Equal(new Rect(20, 60, 200, 40), label.Bounds);
        Assert.Equal(new Rect(230, 0, 710 / 3f, 100), one.Bounds);
        Assert.Equal(new Rect(240 + 710 / 3f, 5, 1420 / 3f, 90), two.Bounds);
    }

    [Fact]
    public void A_panel_grows_around_what_comes_into_it_and_shrinks_when_it_goes()
    {
        var column = Make<Panel>(null, Length.Fit, Length.Fit);
        (column.Arrangement, column.Gap, column.Padding) = (Arrangement.Column, 8, new Edges(4, 4, 4, 4));
        Make<Panel>(column, 100, 30);
        var second = Make<Panel>(column, 160, 50);
        // The wider child gives 160 + 8 across; down it is 30 + 8 + 50 and 8 of padding. Without
        // the second child its gap goes too, which leaves 38.
        Assert.Equal(new Vector2(168, 96), column.Size);
        second.Object.IsActive = false;
        Assert.Equal(new Vector2(108, 38), column.Size);
    }

    [Theory]
    [InlineData(Align.Start, Align.End, 10, 740)]
    [InlineData(Align.Center, Align.Center, 460, 360)]
    [InlineData(Align.End, Align.Start, 880, 20)]
    public void Anchors_hold_a_widget_at_its_side_with_its_margin(Align x, Align y, float left, float top)
    {
        var screen = Make<Panel>(null, 1000, 800);
        // A centred widget moves by half the difference of its margins: 450 + 10 gives 460 across,
        // and 380 - 20 gives 360 down.
        var corner = Make<Panel>(screen, 100, 40);
        (corner.AnchorX, corner.AnchorY, corner.Margin) = (x, y, x == Align.Center ? new Edges(20, -20, 0, 20) : new Edges(10, 20, 20, 20));
        world.Ui.UpdateLayout();
        Assert.Equal(new Vector2(left, top), new Vector2(corner.Bounds.X, corner.Bounds.Y));
    }

    [Theory]
    [InlineData(1280, 720, 1920, 1080)]
    [InlineData(2560, 1080, 2560, 1080)]
    [InlineData(1280, 800, 1728, 1080)]
    [InlineData(1024, 768, 1728, 1296)]
    public void Screens_are_as_high_as_designed_and_never_too_narrow(int pixelsAcross, int pixelsDown, float across, float down)
    {
        // The height is 1080 unless the width would fall below 1728. At 1024 by 768 it would be
        // 1440, so the width is held at 1728 and the height grows to 1296.
        world.Drawn.ScreenSize = new Vector2(pixelsAcross, pixelsDown);
        Assert.Equal(across, world.Ui.Size.X, 1);
        Assert.Equal(down, world.Ui.Size.Y, 1);
    }

    [Fact]
    public void A_long_text_gets_smaller_before_it_is_cut_off()
    {
        var label = Make<Label>(null, 200, 50);
        label.Text = "The bowler runs in from the pavilion end";
        world.Ui.UpdateLayout();
        // The label is 200 wide; the extra 1 allows for rounding.
        Assert.True(world.Ui.TextMeasurer.Measure(label.Text, label.Style, label.FittedSize, float.PositiveInfinity).X <= 201);
        Assert.True(label.FittedSize < label.TextSize);
    }

    [Fact]
    public void A_widget_can_be_put_over_a_point_of_the_picture()
    {
        var screen = Make<Panel>(null, Length.Fill, Length.Fill);
        screen.Scale = new Vector2(0.5f);
        var tag = Make<Panel>(screen, 80, 20);
        // The parent is drawn at half size, so setting the position has to undo that scale for the
        // same point to be read back.
        tag.ScreenPosition = new Vector2(700, 400);
        Assert.Equal(700, tag.ScreenPosition.X, 2);
        Assert.Equal(400, tag.ScreenPosition.Y, 2);
    }

    private static T Make<T>(Widget? parent, Length width, Length height)
        where T : Widget, new()
    {
        var widget = new SceneObject(typeof(T).Name, parent?.Object).AddComponent<T>();
        (widget.Width, widget.Height) = (width, height);
        return widget;
    }
}
