using System.Numerics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.Career;

/// <summary>One cell of the timeline: a card of its kind over its stretch of the line. It is largest in the middle of the screen.</summary>
public sealed class UiTimelineItem : Component
{
    private const float GrowSeconds = 0.25f;

    /// <summary>How large a card beside the middle is.</summary>
    public float _Aside = 1;

    public Panel _Item = null!;
    public UiTemplate _Match = null!;
    public UiTemplate _Note = null!;
    public UiTemplate _Reward = null!;
    public Label _Date = null!;
    public SceneObject _Reached = null!;

    private bool isCentred;

    public LegendaryDetails Details { get; private set; } = null!;

    public TimelineCard Card { get; private set; } = null!;

    public bool IsCentred
    {
        get => isCentred;
        set
        {
            if (value == isCentred)
                return;
            Card._Button.IsDefault = isCentred = value;
            var (from, to) = (_Item.Scale.X, value ? 1 : _Aside);
            Tween.Start(_Item.Object, GrowSeconds, part => _Item.Scale = new Vector2(float.Lerp(from, to, part)), Clocks.Screen).Replacing("grow");
        }
    }

    public void Setup(LegendaryDetails details, UiLegendaryTimeline timeline)
    {
        Details = details;
        _Item.Scale = new Vector2(_Aside);
        _Date.Text = details.Date;
        Card = (details.IsReward ? _Reward : details.Place.IsNote ? _Note : _Match).Create<TimelineCard>(_Item.Object);
        Card.Setup(details, timeline);
    }

    public void Refresh()
    {
        _Reached.IsActive = Details.IsReached;
        Card.Refresh();
    }

    protected override void Disabled()
    {
        base.Disabled();
        _Item.Scale = new Vector2(isCentred ? 1 : _Aside);
    }
}
