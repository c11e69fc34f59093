using Framework.Ui;
using Game.Modes;
using Game.Presentation.Sound;

namespace Game.Career;

/// <summary>The star fell short: by how much, what it has cost, and the way into another attempt.</summary>
public sealed class UiLegendaryModeLose : LegendaryResultScreen
{
    public Label _TextTarget = null!;

    /// <summary>What another attempt takes.</summary>
    public SceneObject _Energy = null!;

    protected override bool IsWon => false;

    public void RetryButtonClickEvent() => LegendaryRestart.Retry(Match);

    protected override void SetReward()
    {
        SoundManager.Instance?.StopCommentary();
        _Energy.IsActive = !ProfileManager.Instance.HasUnlimitedEnergy;
        _TextScore.Text = $"{Match.Star.mRun}";
        _TextTarget.Text = $"{Match.mLegendaryMatchData._TargetScore}";
    }
}
