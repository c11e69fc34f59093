using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Services;

namespace Game.Lobby;

/// <summary>The day's challenges on the screen where friends meet. What a match has brought fills up when it is first seen.</summary>
public sealed class ChallengeHandler : Component
{
    public Rows _container = null!;
    public Countdown _textHeaderTimer = null!;
    public Label _AllDone = null!;

    private readonly FriendlyPvpChallenges challenges = new();

    public void ReadChallengesFromServer()
    {
        challenges.RenewWhenDue();
        var open = challenges.GetChallengesFromServer().FindAll(static challenge => !challenge.isClaimed);
        _AllDone.Object.IsActive = open.Count == 0;
        _container.Show(open, (UIChallangeRow row, SocialChallange_ChallangesFetch challenge) => row.Init(challenge, OnClaimed));
        _textHeaderTimer.Follow(static () => FriendlyPvpChallenges.TimeLeft, ReadChallengesFromServer);
        RememberSeen(open);
    }

    private void RememberSeen(List<SocialChallange_ChallangesFetch> shown)
    {
        var moved = shown.FindAll(static challenge => challenge.oldProgression < challenge.progression);
        moved.ForEach(static challenge => challenge.oldProgression = challenge.progression);
        if (moved.Count > 0)
            challenges.UpdateChallengesToServer(challenges.GetChallengesFromServer());
    }

    private void OnClaimed(UIChallangeRow row, SocialChallange_ChallangesFetch challenge)
    {
        var points = challenges.Claim(challenge.Challange_ID);
        if (points == 0)
            return;
        AnalyticsEvent.SocialClaimPopupEvent(challenge.TextID, challenge.Challange_ID, challenge.isClaimed, points, ProfileManager.Instance.GetCurrSoicalPointsCnt());
        RewardFlight.Play([RewardFlight.Of(RewardTypeEnum.eSocialPoint, row._rewardButton.Object, points)], () =>
        {
            if (IsAlive)
                ReadChallengesFromServer();
        });
    }
}
