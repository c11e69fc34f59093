/*
 * Shows the state of the live season on its tile and decides where a click leads. Refresh derives
 * the labels, the clock and the entry button from mUserCurrentStatus and the player's Record. A
 * click opens the fixtures or the team selection while the season is open, and otherwise looks for
 * rewards still owed. The same look follows a status response, and HandOut then runs the reward
 * chain and asks for the status anew.
 */
using Framework.Ui;
using Game.App.Screens;
using static Game.Data.SeasonModeData;
using static Game.Data.SeasonModeData.UserSeasonStatus;

namespace Game.Career;

/// <summary>The tile of the live season. When that is over for the player, it also hands him what he has won and not collected.</summary>
public sealed class UISeasonTile : SeasonTile
{
    public SceneObject goLive = null!;
    public SceneObject _Champion = null!;
    public Label _SeasonStatusText = null!;
    public Countdown _TimerText = null!;

    /// <summary>Also when only its trophy is still to be shown to him.</summary>
    public override bool IsUnderWay => mUserCurrentStatus == ePlayingSeasonMode || (mUserCurrentStatus == eAllMatchesWon && !Record._TourComplete);

    public override bool IsLocked => LacksLevel;

    protected override bool CanBePlayedNow => base.CanBePlayedNow && IsOpen;

    private bool IsOpen => IsUnderWay || mUserCurrentStatus == eNotEnterYet;

    /// <summary>
    /// The record can still hold the team of an earlier season, so its season must match before the
    /// team counts.
    /// </summary>
    private bool HasTeam => Record._CurrentSeasonID == Season!.SeasonId && Season.GetTeamIds().Contains(Record._CurrentUserTeamID);

    public override void Refresh()
    {
        base.Refresh();
        var timer = Season!.pSeasonTimer;
        _SeasonNameText.Term = "KEY_TILE_TEXT_LIVE_SERIES";
        goLive.IsActive = mUserCurrentStatus == eNotEnterYet;
        // Once all matches are won, _TourComplete decides: while it is false the tile still says
        // "continue", and when it is true the champion mark takes over.
        _Champion.IsActive = mUserCurrentStatus == eAllMatchesWon && Record._TourComplete;
        _Entry.IsActive = IsOpen && !IsLocked;
        lblEntry.Term = IsUnderWay ? "KEY_CONTINUE" : "KEY_ENTER";
        _SeasonStatusText.Term = mUserCurrentStatus switch
        {
            eWaitingForSeasonStart => "KEY_SEASON_STARTS_IN_TEXT",
            eNotEnterYet => "KEY_SEASON_ENDS_IN_TEXT",
            ePlayingSeasonMode => "KEY_COMPLETE_SEASON_WITHIN_TEXT",
            _ => timer._Timer == null ? "KEY_NEXT_SEASON_SOON" : "KEY_NEXT_SEASON_COMING_IN_TEXT",
        };
        _SeasonStatusText.Object.IsActive = mUserCurrentStatus != eNone;
        // Without a _Timer there is nothing to count down to, and the text above says "soon"
        // instead of "coming in".
        _TimerText.Object.IsActive = mUserCurrentStatus != eNone && timer._Timer != null;
        if (_TimerText.Object.IsActive)
            _TimerText.Follow(() => timer.Left);
    }

    public override void BtnTileClick()
    {
        if (Season == null || !Choose())
            return;
        // A player under way whose team isn't among this season's teams is sent to choose one, not
        // to the fixtures.
        if (IsOpen)
            Open(HasTeam && IsUnderWay ? UiScreenID.SCREEN_SEASON_MODE_FIXTURE : UiScreenID.SCREEN_SEASON_MODE_TEAM_SELECTION_SCREEN);
        else
            CheckForPendingReward();
    }

    protected override void HandleSeasonStatusResponse(UserSeasonStatus status)
    {
        base.HandleSeasonStatusResponse(status);
        CheckForPendingReward();
    }

    // While the season is played, its fixtures show the rewards.
    private void CheckForPendingReward()
    {
        // SeasonRewardChain.IsRunning keeps a second chain from starting when a click and a
        // response come close together. The comparison with the current season data stops a tile
        // that holds another season from paying out.
        if (!IsUnderWay && !Player.isGameOffline && !SeasonRewardChain.IsRunning && StaticGameData.Instance.GetSeasonModeData() == Season && OwesRewards(Season!.SeasonId))
            StartTask(HandOut(Season));
    }

    private IEnumerator<Wait> HandOut(SeasonModeData season)
    {
        new SeasonRewardChain(this, season, RewardHost.LiveTile).Resume();
        // The chain runs on its own, so the status is asked for only after it has ended.
        yield return Wait.For(static () => !SeasonRewardChain.IsRunning);

        // The next season may have waited for this.
        season.UpdateUserSeasonStatus();
        season.RequestForUserSeasonStatus(StatusFor.eSeasonRelated);
    }
}
