using Framework;

namespace Game.Engine;

/// <summary>The stumps at both ends.</summary>
public sealed class wicketScript : Component
{
    /// <summary>Stands both sets up again for the next ball.</summary>
    public void resetWickets(bool animReset)
    {
    }

    public void StumpIdel()
    {
    }

    public void HitStumpInDRS()
    {
    }

    public void SetBattingWkColliderCloseBounds()
    {
    }

    public void SetOriginalWkColliderBounds()
    {
    }
}
