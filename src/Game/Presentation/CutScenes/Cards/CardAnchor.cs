using System.Numerics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.Presentation.CutScenes;

/// <summary>A place over a cut-scene to which a card slides, and from which it slides away again.</summary>
public sealed class CardAnchor : Component
{
    /// <summary>Where cards come from and go to, in points from their place: x right, y up.</summary>
    public Vector2 _Away;

    /// <summary>Each with the scene in which it came.</summary>
    private readonly List<(Widget Card, long? Scene)> shown = [];

    private static long? SceneNow => World.Current.Scenes.FindFirst<TimeLineManager>()?.SceneNumber;

    public T Show<T>(string template, float seconds)
        where T : Component
    {
        var card = World.Current.Ui.Templates.Get(template).Create<T>(Object);
        var widget = card.GetComponent<Widget>()!;
        shown.Add((widget, SceneNow));
        widget.Offset = _Away;
        Slide(widget, Vector2.Zero, seconds).Ease(Ease.OutExpo);
        return card;
    }

    /// <summary>The end of a scene is told after the start of the next, whose card has to stay.</summary>
    /// <returns>Whether any card leaves.</returns>
    public bool SlideOut(float seconds, float delay = 0)
    {
        var now = SceneNow;
        var leaving = shown.FindAll(entry => now == null || entry.Scene != now);
        foreach (var (card, _) in leaving)
            Slide(card, _Away, seconds).Ease(Ease.InQuad).After(delay).Then(card.Object.Destroy);
        return shown.RemoveAll(leaving.Contains) > 0;
    }

    /// <summary>Slides out beneath the next scene; when the match goes on, its score bar is there, and the card has gone.</summary>
    public void MakeRoom(float seconds)
    {
        if (SceneNow == null)
            Clear();
        else
            SlideOut(seconds);
    }

    public void Clear()
    {
        shown.Clear();
        foreach (var card in Transform.Children.ToArray())
            card.Object.Destroy();
    }

    private static Tween Slide(Widget card, Vector2 to, float seconds) =>
        Tween.Start(card.Object, seconds, (card, from: card.Offset, to), static (way, t) => way.card.Offset = Vector2.Lerp(way.from, way.to, t), Clocks.Screen)
            .Replacing("slide");
}
