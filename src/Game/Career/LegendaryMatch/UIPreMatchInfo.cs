/*
 * Presents the coming legendary match and leads into it, with or without an advert for gems. Show
 * fills in the facts and starts PlayShot, which plays the stroke behind the panel. OnPlay goes to
 * GoToGamePlay directly, or by way of the rewarded advert, GiveAdsRewardToUser and the flight of
 * the gems. GoToGamePlay undoes what PlayShot has set up before it starts the match. In between,
 * the interactable state of _CanvasGroup tells whether the screen is waiting for something.
 */
using System.Globalization;
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Hud;
using Game.Match;
using Game.Modes;
using Game.Presentation.CutScenes;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.Career;

/// <summary>Before a legendary match: its story and what is asked, while the star plays a stroke over and over behind it.</summary>
public sealed class UIPreMatchInfo : UiOverlayScreen
{
    private const string AdName = "Legendary_Match_Start";
    private const string ModeName = "LEGENDRYMODE";
    private const float ShotBeginsAfter = 1;
    private const float PictureFadesIn = 0.25f;

    public CanvasGroup _CanvasGroup = null!;

    /// <summary>Covers the ground until the stroke begins.</summary>
    public CanvasGroup _LoadingImg = null!;

    public Label _TextMatchName = null!;
    public Picture _TeamBadge = null!;
    public Picture _OpponentBadge = null!;
    public Label TextTeamName = null!;
    public Label TextOppoTeamName = null!;
    public Label _TextScoreTeamName = null!;
    public Label TextStadiumName = null!;
    public Label TextDate = null!;
    public Label TextMatchInfo = null!;
    public Label TextCurrentScore = null!;
    public Label TextTargetScore = null!;
    public Label _TextChase = null!;

    public Panel _ObjWatchAdPanel = null!;
    public Toggle _WatchAd = null!;
    public Picture _GemIconImg = null!;
    public Label _GetGemsCountText = null!;

    /// <summary>
    /// Kept so that GoToGamePlay can stop it: a player who presses play within the first second
    /// would otherwise get the stroke during the match.
    /// </summary>
    private RunningTask? shotTask;

    protected override int Id => UiScreenID.SCREEN_LEGEND_PREMATCH;

    private GamePlayLegendaryMode Match => (GamePlayLegendaryMode)_RefGamePlayAdapter!;

    private TimeLineManager Director => _RefGameManager!.mCoreEngineRef._TimeLineManager;

    public override void Show()
    {
        base.Show();
        SoundManager.Instance?.StopSFXSound();
        SoundManager.Instance?.PlayMusicSound(SoundManager.MUSIC.INGAME_CUTSCENE, loop: true);
        SetInfo();
        _ObjWatchAdPanel.Object.IsActive = GemsBeforeMatch.IsOnOffer;
        // Without an offer the toggle must be off, not just out of sight, because OnPlay looks
        // only at the toggle. With an offer it starts as the player last left it.
        _WatchAd.IsOn = GemsBeforeMatch.IsOnOffer && GemsBeforeMatch.WasWanted;
        _GetGemsCountText.Text = $"+{GemsBeforeMatch.Gems}";
        shotTask = StartTask(PlayShot());
        AnalyticsEvent.FBScreenEvents("MatchDetailsScreen", ModeName);
    }

    /// <summary>The match has been saved together with the energy that it took, so it waits in the story.</summary>
    public override void OnBack()
    {
        // Not interactable means that OnPlay or OnBack has already been accepted, so leaving now
        // would cut across an advert, a flight of gems or a change of scene.
        if (!_CanvasGroup.IsInteractable)
        {
            Notices.RefuseBackKeyWhileWaiting();
            return;
        }
        _CanvasGroup.IsInteractable = false;
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }

    public void OnPlay()
    {
        SoundManager.Instance?.PlaySFXSound(SoundManager.SFX.CROWD_AMBIENT, loop: true);
        _CanvasGroup.IsInteractable = false;
        // Stored before the advert runs. If the advert isn't watched to the end, the toggle is
        // cleared but this wish stays, and the next Show ticks it again while gems are on offer.
        GemsBeforeMatch.WasWanted = _WatchAd.IsOn;
        if (!_WatchAd.IsOn)
        {
            GoToGamePlay();
            return;
        }
        AnalyticsEvent.ADClicksEvent(AdName);
        RewardedAd.Watch(this, AdsManager.AdsPlacementName.PrematchGems, GiveAdsRewardToUser);
    }

    private void SetInfo()
    {
        var (match, score) = (Match.mLegendaryMatchData, Match.mScoreCard.mScore);
        _TextMatchName.Term = match._MatchName;
        TextTeamName.Term = _TextScoreTeamName.Term = Match.mBattingTeam._DisplayName;
        TextOppoTeamName.Term = Match.mBowlingTeam._DisplayName;
        TeamBadge.Show(Match.mBattingTeam._FlagId, _TeamBadge);
        TeamBadge.Show(Match.mBowlingTeam._FlagId, _OpponentBadge);
        TextStadiumName.Term = match._StadiumNameDisplay;
        TextMatchInfo.Term = match._Description;
        // The invariant culture keeps the month in English, whatever the language of the device.
        TextDate.Text = match.GetMatchDateTimeObject().ToString("d MMM yyyy", CultureInfo.InvariantCulture);
        TextCurrentScore.Text = $"{score.mRun}/{score.mWicket}";
        // Runs first, balls in brackets: 36 runs from 24 balls shows as "36(24)".
        TextTargetScore.Text = $"{Match.RemainingRuns}({Match.RemainingBalls})";
        _TextChase.Text = I2Utility.Format("KEY_LEGEND_CHASE", Match.RemainingRuns, Match.RemainingBalls);
    }

    private IEnumerator<Wait> PlayShot()
    {
        yield return Wait.Seconds(ShotBeginsAfter, Clocks.Screen);
        Match.ActivateHelmet();
        // The director calls the method again when the animations are destroyed, which is what
        // repeats the stroke. GoToGamePlay has to unregister this same method.
        Director.RegisterAllAnimationDestroy(Director.PlayShotTimeline);
        Director.PlayShotTimeline();
        // The cover goes from opaque to clear as shown runs from 0 to 1; halfway, its alpha is
        // 0.5.
        Tween.Start(_LoadingImg.Object, PictureFadesIn, shown => _LoadingImg.Alpha = 1 - shown, Clocks.Screen);
    }

    private void GiveAdsRewardToUser(bool wasWatched)
    {
        // Gives the screen back with the toggle off, so the next press on play goes straight to
        // the match unless the player ticks it again.
        if (!wasWatched)
        {
            (_WatchAd.IsOn, _CanvasGroup.IsInteractable) = (false, true);
            return;
        }
        // Paid before the flight, so the gems don't depend on the animation coming to its end. The
        // flight then only has to call GoToGamePlay.
        GemsBeforeMatch.Pay();
        AnalyticsEvent.AdWatchedEvent(AdName, GemsBeforeMatch.Gems, coins: 0);
        RewardFlight.Play([RewardFlight.Of(RewardTypeEnum.ePremium, _GemIconImg.Object, GemsBeforeMatch.Gems)], GoToGamePlay);
    }

    private void GoToGamePlay()
    {
        // The flight of the gems calls this later, when the screen may be gone; the match must not
        // start then.
        if (!IsAlive)
            return;
        var player = ProfileManager.Instance;
        // A ticked toggle means a watched advert here, because GiveAdsRewardToUser clears it when
        // the advert was not watched.
        AnalyticsEvent.MatchStartEvent($"{player.GetGameDifficultyForLegendaryMode()}", _WatchAd.IsOn);
        AnalyticsEvent.FBScreenEvents("GameplayScreen", ModeName);
        AnalyticsEvent.MatchEnter(player.GetCurrentMatchId() - 1, $"{Match.mBattingTeam._JsersyDisplayName} Vs {Match.mBowlingTeam._JsersyDisplayName}", "", GameMode.LEGEND);
        shotTask?.Stop();
        // Unregistered before the stop, so that ending the timeline can't set off another stroke.
        // The players take their places only after that, and the match starts last.
        Director.UnRegisterAllAnimationDestroy(Director.PlayShotTimeline);
        Director.CallStopShotTimeline();
        SoundManager.Instance?.StopMusic();
        Match.SetAllCharcterPosOnGround();
        _RefGameManager!.StartMatch();
    }
}
