using System.Numerics;
using Framework;
using Game.Data;
using Game.Match;

namespace Game.Engine;

/// <summary>The nets have stumps of their own, which take the place of the match's.</summary>
public sealed class ChangeStump : Component
{
    /// <summary>The stumps that only a match has.</summary>
    public SceneObject? _ThreeStump;

    protected override void Started()
    {
        if (ProfileManager.Instance.mCurrGameMode != GameMode.PRACTICE)
            Object.IsActive = false;
        else if (_ThreeStump != null)
            _ThreeStump.Transform.LocalScale = Vector3.Zero;
    }
}
