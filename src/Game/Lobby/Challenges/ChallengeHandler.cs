/*
 * Lists the challenges that haven't been claimed yet and keeps the list up to date.
 * ReadChallengesFromServer is the common path: it renews a set that has run out, fills the rows,
 * starts the countdown and marks the progress as seen. A row hands its claim to OnClaimed, which
 * has FriendlyPvpChallenges pay it and reads the list again after the reward has flown. In
 * developer mode, Tick lets three keys stand for the events of a match and then takes the same
 * path.
 */
using Framework.Input;
using Framework.Ui;
using Game.App.Developer;
using Game.App.Screens;
using Game.Home;
using Game.Services;
using static Game.Data.ConditionsEnum;

namespace Game.Lobby;

/// <summary>The day's challenges on the screen where friends meet. What a match has brought fills up when it is first seen.</summary>
public sealed class ChallengeHandler : Component
{
    private static readonly (ConditionsEnum Condition, int Value)[] TestMatch =
    [
        (ONES, 5), (TWOS, 2), (FOUR, 15), (SIX, 15), (BOOSTER_FREE_HIT, 2), (BOOSTER_BONUS_BALL, 0), (BOOSTER_DOUBLE_SCORE, 3),
        (ANY_BOOSTERS, 5), (WICKETS_SAVED, 10), (RUNS_SCORED, 100), (MATCH, 1), (WIN, 1),
    ];

    public Rows _container = null!;
    public Countdown _textHeaderTimer = null!;
    public Label _AllDone = null!;

    /// <summary>The team with which a developer's match is played.</summary>
    public int mMyTeamTest = RealtimeData.MY_TEAM_ID;

    private readonly FriendlyPvpChallenges challenges = new();
    /// <summary>
    /// Tick decides by the value of the tick before. So a key still counts in the tick in which
    /// editing begins, and is still ignored in the first tick after editing ends.
    /// </summary>
    private bool isTyping;

    public void ReadChallengesFromServer()
    {
        // Renewal has to come before the list is read, because it may replace the stored set. Its
        // result is what the old set still owed, so the flight plays only above zero.
        if (challenges.RenewWhenDue() is > 0 and var late)
            RewardFlight.Play([RewardFlight.Of(RewardTypeEnum.eSocialPoint, _container.Object, late)], passesPressOn: true);
        var open = challenges.GetChallengesFromServer().FindAll(static challenge => !challenge.isClaimed);
        _AllDone.Object.IsActive = open.Count == 0;
        _container.Show(open, (UIChallangeRow row, SocialChallange_ChallangesFetch challenge) => row.Init(challenge, OnClaimed));
        _textHeaderTimer.Follow(static () => FriendlyPvpChallenges.TimeLeft, ReadChallengesFromServer);
        // Must follow the filling of the rows: each row starts its bar at oldProgression, and
        // raising that earlier would leave nothing to fill.
        RememberSeen(open);
    }

    /// <summary>J has opened a room, K has joined one, and L has won a match.</summary>
    protected override void Tick()
    {
        // The key that begins a code counts here too.
        var wasTyping = isTyping;
        isTyping = World.Current.Ui.Focused is InputField { IsEditing: true };
        if (!DeveloperMode.IsOn || wasTyping)
            return;
        var input = World.Current.Input;
        if (input.WentDown(Key.J))
            challenges.UpdateChallengeIfExist(MATCH_HOST_SUCCESS, 1);
        else if (input.WentDown(Key.K))
            challenges.UpdateChallengeIfExist(MATCH_JOIN_SUCCESS, 1);
        else if (input.WentDown(Key.L))
            WinTestMatch();
        else
            return;
        ReadChallengesFromServer();
    }

    private void WinTestMatch()
    {
        foreach (var (condition, value) in TestMatch)
            challenges.SetStatsData(condition, value);
        // Sets the player's team as well as the figure, since without a recorded innings the team
        // check reads RealtimeData.
        challenges.SetStatsData(PLAYED_WITH_TEAM, RealtimeData.PLAYER_TEAM_ID = mMyTeamTest);
        challenges.UpdateChallengesData([], 0, updateOnServer: true);
    }

    private void RememberSeen(List<SocialChallange_ChallangesFetch> shown)
    {
        // The filtered lists hold the same objects as the stored one, so changing them here
        // changes the record. The save below therefore writes the full list, claimed challenges
        // included.
        var moved = shown.FindAll(static challenge => challenge.oldProgression < challenge.progression);
        moved.ForEach(static challenge => challenge.oldProgression = challenge.progression);
        if (moved.Count > 0)
            challenges.UpdateChallengesToServer(challenges.GetChallengesFromServer());
    }

    private void OnClaimed(UIChallangeRow row, SocialChallange_ChallangesFetch challenge)
    {
        var points = challenges.Claim(challenge.Challange_ID);
        // Zero comes back for a challenge that is incomplete, already claimed or not paid, and
        // then nothing flies and the list stays.
        if (points == 0)
            return;
        AnalyticsEvent.SocialClaimPopupEvent(challenge.TextID, challenge.Challange_ID, challenge.isClaimed, points, ProfileManager.Instance.GetCurrSoicalPointsCnt());
        RewardFlight.Play([RewardFlight.Of(RewardTypeEnum.eSocialPoint, row._rewardButton.Object, points)], Refresh, passesPressOn: true);

        void Refresh()
        {
            // The flight may end after this screen has gone.
            if (IsAlive)
                ReadChallengesFromServer();
        }
    }
}
