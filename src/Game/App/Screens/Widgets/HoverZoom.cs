using System.Numerics;
using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Lets the picture of a tile come a little nearer under the pointer and the focus.</summary>
public sealed class HoverZoom : Component
{
    private const float Growth = 0.04f;

    private Button Tile => field ??= Object.GetComponentInParents<Button>()!;

    protected override void Tick() => GetComponent<Picture>()!.Scale = new Vector2(1 + Growth * Math.Max(Tile.Hover, Tile.Focus));
}
