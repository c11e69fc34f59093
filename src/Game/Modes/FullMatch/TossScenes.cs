/*
 * Plays the toss in two halves with the player's call between them. ThrowCoin keeps its callback
 * in coinIsUp until the first clip pauses or is destroyed; ShowCoin then clears that clip and
 * plays the one that matches the toss face.
 */
using Game.Engine;
using Game.Match;
using Game.Presentation.CutScenes;

namespace Game.Modes;

/// <summary>The cut-scenes of the toss: the coin goes up and hangs there for the call, then it comes down.</summary>
internal sealed class TossScenes(CoreEngineInterfaceScript engine)
{
    private Action? coinIsUp;

    private TimeLineManager Director => engine._TimeLineManager;

    public void ThrowCoin(Action then)
    {
        coinIsUp = then;
        // The clip isn't destroyed at its end, so it reports a pause there, while a skipped one
        // reports its destruction. Both lead to the same handler, which takes itself off both.
        Director.RegisterAllAnimationPaused(CutSceneOverBeforeToss);
        Director.RegisterAllAnimationDestroy(CutSceneOverBeforeToss);
        Director.SetCamera();
        Director.PlayAnimation(TimelineType.eUmpireTossPart1, autoDestroy: false);
    }

    public void ShowCoin(Action then)
    {
        Director.ForceSkipAnimation();
        Play([StaticGameData.Instance.pTossFace == TossFace.HEAD ? TimelineType.eUmpireTossHead : TimelineType.eUmpireTossTail], () =>
        {
            engine.AskForCommentary(CoreEngineInterfaceScript.TriggerCommentaryType.TOSS_RESULT);
            then();
        });
    }

    public void Play(TimelineType[] scenes, Action then)
    {
        Director.RegisterAllAnimationDestroy(then);
        Director.SetCamera();
        foreach (var scene in scenes)
            Director.PlayAnimation(scene);
    }

    // It holds on its last frame, unless it was skipped.
    private void CutSceneOverBeforeToss()
    {
        Director.UnRegisterAllAnimationPaused(CutSceneOverBeforeToss);
        Director.UnRegisterAllAnimationDestroy(CutSceneOverBeforeToss);
        var then = coinIsUp;
        // Emptied before the call, so that a second report finds nothing to invoke and a new throw
        // made inside the callback keeps its own.
        coinIsUp = null;
        then?.Invoke();
    }
}
