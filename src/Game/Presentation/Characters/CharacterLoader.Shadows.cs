using System.Numerics;
using Framework.Graphics;

namespace Game.Presentation.Characters;

// Under floodlights every shadow is faint, so a soft disc keeps the feet on the ground.
public sealed partial class CharacterLoader
{
    private static readonly Material Disc = new() { Texture = "blob", Tint = Rgba.Black.WithAlpha(0.35f) };

    public void CreateShadowFor(SceneObject model)
    {
        var shadow = new SceneObject("shadow", Object);
        shadow.AddComponent(new Decal { Material = Disc, Size = new Vector2(1.1f, 1.1f) });
        shadow.AddComponent<UpdatePosition>().Attach(model.Transform);
        mList_Shadow.Add(shadow);
        if (model.GetComponent<CricketCharacter>() is { } character)
            character._BlobShadow = shadow;
    }
}
