using Framework.Ui;

namespace Game.Lobby;

/// <summary>One challenge: what it asks, how far the player is, and what he gets for it.</summary>
public sealed class UIChallangeRow : Component
{
    private const float SecondsOfWholeBar = 2;

    public Label _currentChallangeText = null!;
    public Label _progrssionText = null!;
    public ProgressBar _progressionSlider = null!;
    public Button _rewardButton = null!;

    /// <summary>Rides on the end of the bar while it fills.</summary>
    public SceneObject _Marker = null!;

    /// <summary>The match that he comes from has completed it.</summary>
    public SceneObject _Glint = null!;

    private Action claim = null!;

    public void Init(SocialChallange_ChallangesFetch challenge, Action<UIChallangeRow, SocialChallange_ChallangesFetch> claimed)
    {
        claim = () => claimed(this, challenge);
        _currentChallangeText.Term = challenge.TextID;
        _progrssionText.Text = challenge.progressText;
        _rewardButton.Text = $"{challenge.reward.SP}";
        var (from, to, isComplete) = (challenge.oldProgression, challenge.progression, challenge.isChallangeComplete);
        _progressionSlider.Amount = from;
        _rewardButton.IsInteractable = isComplete && to <= from;
        (_Marker.IsActive, _Glint.IsActive) = (to > from, false);
        if (to > from)
            _progressionSlider.GlideTo(to, SecondsOfWholeBar * (to - from)).Then(() =>
            {
                _Marker.IsActive = false;
                _rewardButton.IsInteractable = _Glint.IsActive = isComplete;
            });
    }

    /// <summary>It can't be pressed twice while the points fly.</summary>
    public void OnClaimBtnClicked()
    {
        _rewardButton.IsInteractable = false;
        claim();
    }
}
