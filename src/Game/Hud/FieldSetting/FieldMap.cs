using System.Numerics;
using Framework.Graphics;
using Framework.Ui;
using Game.Engine;
using Game.Fielding;

namespace Game.Hud;

/// <summary>The ground with every place where a fielder may stand. It tells whom the player carries where, and shows what it is given.</summary>
public sealed class FieldMap : Component
{
    private const float BlinksEvery = 0.35f;

    /// <summary>Is told the number of the place that he comes from, and of the one where he was put down.</summary>
    public readonly Signal<int, int> Carried = new();

    /// <summary>Reaches from rope to rope.</summary>
    public Panel _Ground = null!;
    public UiTemplate _Spot = null!;
    public DragAndDrop _Carrying = null!;

    /// <summary>Names the place that the player points at.</summary>
    public Label _PointedAt = null!;
    public Label _LeftSide = null!;
    public Label _RightSide = null!;
    public Widget _Striker = null!;

    /// <summary>The fielders blink between these, to say that they can be moved.</summary>
    public Rgba _Lit;
    public Rgba _Dim;

    /// <summary>Fielders nearer to each other than this, across and down, have no room for their names.</summary>
    public Vector2 _RoomForName;

    /// <summary>How far the name of a fielder at the rope is moved towards the middle.</summary>
    public float _NameInwards;

    private FieldSpot[] spots = [];

    public IReadOnlyList<FieldSpot> Spots => spots;

    public void Show(IReadOnlyList<int> taken)
    {
        for (var place = 0; place < spots.Length; place++)
        {
            spots[place].IsTaken = taken.Contains(place);
            spots[place]._PlaceName.Object.IsActive = spots[place].IsTaken && !taken.Any(other => other != place && IsCrowded(place, other));
        }
    }

    /// <summary>Shows the field as it stands for a left-hander.</summary>
    public void Mirror()
    {
        foreach (var spot in spots)
        {
            spot.Control.Offset *= new Vector2(-1, 1);
            spot._PlaceName.Offset *= new Vector2(-1, 1);
        }
        _Striker.Scale *= new Vector2(-1, 1);
        (_LeftSide.Term, _RightSide.Term) = (_RightSide.Term, _LeftSide.Term);
    }

    protected override void Created()
    {
        spots = [.. StaticGameData.Instance._FieldingPresetDataHolder._List_IgnorList.Select((place, number) =>
        {
            var spot = _Spot.Create<FieldSpot>(_Ground.Object);
            var onGround = place._MyRectTransformPos.OnGround;
            spot.Control.Offset = -new Vector2(onGround.X, onGround.Z) / Pitch.Rope * _Ground.Width.Value / 2;
            spot._PlaceName.Term = place.Term;

            // The names of the slips stand behind them, clear of the keeper, and those at the rope on the grass.
            if (FieldingPresetDataHolder.IsOutside(number))
                TurnInwards(spot);
            else if (onGround.Z < -Pitch.StumpsZ)
                spot._PlaceName.Offset *= -1;
            return spot;
        })];
        _Carrying.Dropped.Add((from, to) => Carried.Raise(NumberOf(from), NumberOf(to)));
    }

    protected override void Tick()
    {
        var tint = (int)(Clocks.Screen.Now / BlinksEvery) % 2 == 0 ? _Lit : _Dim;
        foreach (var spot in spots)
            spot._Fielder.Tint = spot.Object == _Carrying.Held?.Object ? _Lit.WithAlpha(0.4f) : tint;
        var pointed = _Carrying.NearestToPointer?.GetComponent<FieldSpot>()
            ?? Array.Find(spots, static spot => spot.Control.Focus > 0.5f) ?? Array.Find(spots, static spot => spot.Control.Hover > 0.5f);
        _PointedAt.Text = pointed?._PlaceName.Text ?? "";
    }

    private void TurnInwards(FieldSpot spot)
    {
        var fromMiddle = spot.Control.Offset * 2 / _Ground.Width.Value;
        var name = spot._PlaceName;
        name.Offset = new Vector2(-fromMiddle.X * _NameInwards, fromMiddle.Y < 0 ? -name.Offset.Y : name.Offset.Y);
    }

    private int NumberOf(SceneObject spot) => Array.FindIndex(spots, candidate => candidate.Object == spot);

    private bool IsCrowded(int place, int other)
    {
        var apart = Vector2.Abs(spots[place].Control.Offset - spots[other].Control.Offset);
        return apart.X < _RoomForName.X && apart.Y < _RoomForName.Y;
    }
}
