/*
 * Gives the wicket its shadow in night matches. While enabled it listens for changes of the game
 * manager's state, and the first RUNNING in a stadium whose scene name contains "_Night" hangs a
 * decal under this object.
 */
using Framework.Graphics;
using Game.Match;

namespace Game.Engine;

/// <summary>Under floodlights the stumps throw a soft shadow, drawn on the ground.</summary>
public sealed class StumpShadow : Component
{
    private SceneObject? shadow;

    protected override void Enabled() => GameManager.RegisterGameManagerStateChangeCallBack(StateChanged);

    protected override void Disabled() => GameManager.UnRegisterGameManagerStateChangeCallBack(StateChanged);

    private void StateChanged(GameManagerStates state)
    {
        // Without match data the comparison is null != true, so no shadow is made and a later
        // RUNNING tries again.
        if (state != GameManagerStates.RUNNING || shadow != null
            || ProfileManager.Instance.mCurrPlayingMatchData?._StadiumSceneName.Contains("_Night", StringComparison.Ordinal) != true)
            return;
        shadow = new SceneObject("stump shadow", Object);
        shadow.Transform.LocalPosition = new(0, 0.001f, 0);
        var decal = shadow.AddComponent<Decal>();
        decal.Material = new Material { Texture = "marks/soft_shadow" };
        decal.Size = new(0.9f);
    }
}
