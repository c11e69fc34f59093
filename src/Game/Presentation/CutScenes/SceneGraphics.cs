using System.Numerics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.Presentation.CutScenes;

/// <summary>What a broadcaster lays over a cut-scene: the wipe, a caption, and the way to skip it.</summary>
public sealed class SceneGraphics : Component
{
    /// <summary>Seconds until a sweep covers the picture.</summary>
    public const float SweepCoversAfter = 0.4f;

    /// <summary>The share of the wipe's speed that is left while it covers the picture.</summary>
    private const float Slowest = 0.3f;

    private const string KeyOfGround = "KEY_GROUND_";
    private const string KeyOfHundred = "KEY_SCENE_HUNDRED";
    private const int RunsToMilestone = 50;

    public readonly Signal SkipIsPressed = new();

    public SceneObject _TapButton = null!;
    public Widget _Wipe = null!;
    public SceneObject _Caption = null!;
    public Label _CaptionOver = null!;
    public Label _CaptionText = null!;
    public Picture _CaptionIcon = null!;

    /// <summary>Points from the middle to where the wipe is out of any window.</summary>
    public float _WipeReach;

    internal Cast? Cast { get; set; }

    public void OnSkip() => SkipIsPressed.Raise();

    /// <summary>"caption", the keys of its two lines, and its icon.</summary>
    public void Show(string[] words)
    {
        if (words is not ["caption", var over, var text, var icon])
            return;
        if (text.StartsWith(KeyOfGround, StringComparison.Ordinal) && ProfileManager.Instance?.mCurrPlayingMatchData?.GroundName is { Length: > 0 } ground)
            text = ground;
        var milestone = (Cast?.StrikersRuns ?? 0) / RunsToMilestone * RunsToMilestone;
        var isPastHundred = text == KeyOfHundred && milestone > 100;
        (_CaptionOver.Text, _CaptionIcon.Source) = (I2Utility.GetTermValue(over), icon);
        _CaptionText.Text = isPastHundred ? I2Utility.Format("KEY_SCENE_RUNS", milestone) : I2Utility.GetTermValue(text);
        _Caption.IsActive = true;
    }

    /// <param name="progress">From 0 to 1; half-way it covers the whole picture.</param>
    public void Wipe(float progress)
    {
        var away = 2 * progress - 1;
        _Wipe.Object.IsActive = true;
        _Wipe.Transform.LocalPosition = new Vector3(_WipeReach * away * float.Lerp(Slowest, 1, away * away), 0, 0);
    }

    /// <summary>The whole wipe, by itself.</summary>
    public void Sweep() =>
        Tween.Start(Object, 2 * SweepCoversAfter, this, static (graphics, t) => graphics.Wipe(t), Clocks.Screen)
            .Then(static graphics => graphics._Wipe.Object.IsActive = false)
            .Replacing("sweep");

    public void Clear() => _TapButton.IsActive = _Wipe.Object.IsActive = _Caption.IsActive = false;
}
