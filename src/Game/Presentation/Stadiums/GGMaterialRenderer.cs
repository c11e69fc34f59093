using Framework.Graphics;
using Framework.Tweens;

namespace Game.Presentation.Stadiums;

/// <summary>Scrolls the boards round the rope from advert to advert.</summary>
public sealed class GGMaterialRenderer : Component
{
    private const int Adverts = 8;
    private const float multiplyValue = 1f / Adverts;
    private const float inTime = 0.5f;
    private const float inDelayTime = 5;

    public Material Boards = World.Current.Drawn.SharedMaterial("boards");

    /// <summary>Steps taken in the current round.</summary>
    public int repetCount;

    protected override void Started()
    {
        Boards.TextureScale = new(1, 0.5f);
        Boards.TextureOffset = default;
        if (StaticGameData.Instance is { mGlobalDataInstance._BoundaryAdAnimation: > 0 })
            StartMoveTexture();
    }

    private void StartMoveTexture()
    {
        // The picture repeats, so its end is its beginning.
        if (repetCount == Adverts)
            repetCount = 0;
        repetCount++;
        Tween.Start(Object, inTime, this, static (boards, t) => boards.UpdateOffset(multiplyValue * (boards.repetCount - 1 + t)), Clocks.Match)
            .Then(static boards => boards.StartMoveTexture())
            .After(inDelayTime);
    }

    private void UpdateOffset(float offset) => Boards.TextureOffset = new(0, offset);
}
