/*
 * Runs what the win and the lose screen of a legendary match have in common. Show fills the
 * labels, hides the buttons and then either leaves the sync popup to call OnSyncCompleted or, with
 * nothing left to sync, calls it directly. From there a booked result leads to LetPlayerGoOn and
 * an interstitial, a failed one to OnContinue and so to the home scene. A subclass supplies IsWon,
 * which picks the screen id, the sound and what is reported, and SetReward, which fills its own
 * labels.
 */
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Modes;
using Game.Presentation.Characters;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.Career;

/// <summary>Closes a legendary match. All that it shows is booked already; it waits until the server has it too.</summary>
public abstract class LegendaryResultScreen : UiOverlayScreen
{
    private const float SoundAfterSeconds = 1;
    private const float InterstitialAfterSeconds = 1.5f;
    private const float HomeAfterSeconds = 0.2f;

    /// <summary>Without a connection the wait for the server fails at once, and the result is still to be read.</summary>
    private const float LeastSecondsShown = 4;

    /// <summary>A key that was meant to skip the replay must not press one.</summary>
    private const float ButtonsAfterSeconds = 0.8f;

    public FigureView _Star = null!;

    /// <summary>The clip that he plays.</summary>
    public string _Pose = "";

    public Label _TextMatchName = null!;
    public Label _TextScore = null!;
    public Label _TextRP = null!;
    public Panel _Buttons = null!;

    private double shownAt;

    protected override int Id => IsWon ? UiScreenID.SCREEN_LEGEND_WIN : UiScreenID.SCREEN_LEGEND_LOSE;

    protected abstract bool IsWon { get; }

    /// <summary>
    /// Works only while the adapter is the legendary mode: with another mode the cast throws.
    /// </summary>
    protected GamePlayLegendaryMode Match => (GamePlayLegendaryMode)_RefGamePlayAdapter!;

    protected static UserProfileDataContainer Result => ProfileManager.Instance.mUserData;

    public override void Show()
    {
        base.Show();
        // Must be set before the popup opens, because a failed sync measures from here how long
        // the result could be read.
        shownAt = Clocks.Screen.Now;
        _Buttons.Object.IsActive = false;
        _TextMatchName.Term = Match.mLegendaryMatchData._MatchName;
        // The three parts of the format are for plus, minus and zero: 12 shows as "+12", -5 as
        // "-5" and 0 as "0".
        _TextRP.Text = $"{Result.mCurrentReultRP:+0;-0;0}";
        ShowStar();
        SetReward();
        var sound = IsWon ? SoundManager.UISOUND.WIN : SoundManager.UISOUND.LOSE;
        Tween.Call(Object, SoundAfterSeconds, sound, static name => SoundManager.Instance?.PlayUISound(name), Clocks.Screen);
        if (SyncPoint.pInstance.IsBusy())
            SyncPoint.pInstance.ShowSyncPopup(OnSyncCompleted, aForceRetry: true);
        else
            OnSyncCompleted(isBooked: true);
    }

    public override void OnBack() => Notices.RefuseBackKey();

    public void OnContinue()
    {
        // Hidden at once, so that a second press can't switch the scene again.
        _Buttons.Object.IsActive = false;
        SoundManager.Instance?.StopSFXSound();
        ProfileManager.Instance.SetMatchFinishedFlag();
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }

    protected abstract void SetReward();

    /// <summary>The server has the result: the buttons may come.</summary>
    protected virtual void LetPlayerGoOn() => _Buttons.Object.IsActive = true;

    // No advert comes over the next attempt.
    protected override void Disabled() => Tween.Stop(Object, ShowInterstitialScript.AdPlacementNames.Legend_MatchEnd);

    private void ShowStar()
    {
        var (team, animator) = (Match.mBattingTeam, _Star.Show(CharacterTemplates.HeroAt(Match.mLegendaryMatchData._WhichRavlo)));
        // Read only after Show has been called above, since the shirt and the bare head are
        // applied to the figure that it put up.
        var figure = _Star.Figure!;
        StartTask(figure.AddComponent<CharacterVariation>().ApplyOnlyForHero(figure, team._JersyId, team._JerseyNumberColor));
        figure.GetComponent<HeroCricketerCharacter>()!.DeactivateHelmet();
        animator.Play(_Pose);
    }

    private void OnSyncCompleted(bool isBooked)
    {
        // Comes before the check of isBooked, so the match is reported whether or not the sync
        // succeeded.
        LegendaryBooking.Report(Match, IsWon ? "Win" : Match.loseReason, IsWon);
        AnalyticsEvent.FBScreenEvents("MatchResultScreen", "RESULTSCREEN");
        if (IsWon)
            AnalyticsEvent.FBEarnIngameCurrencyEvent("coins", Result.mCurrentReultGrindCurrency, "match_win");
        if (!isBooked)
        {
            SoundManager.Instance?.StopAllAudio();
            // Tops the time on screen up to four seconds. If the sync fails 1.5 seconds after
            // Show, 2.5 remain; if it fails after 6, the difference is -2 and the floor of 0.2 is
            // used.
            var seconds = Math.Max(HomeAfterSeconds, LeastSecondsShown - (float)(Clocks.Screen.Now - shownAt));
            Tween.Call(Object, seconds, this, static screen => screen.OnContinue(), Clocks.Screen);
            return;
        }
        Tween.Call(Object, ButtonsAfterSeconds, this, static screen => screen.LetPlayerGoOn(), Clocks.Screen);
        AdsManager.Instance?.IncreaseMatchPlayedCounter();
        // Fires 0.7 seconds after LetPlayerGoOn, so the player may already have left by then. The
        // placement name doubles as the key by which Disabled stops this tween.
        Tween.Call(Object, InterstitialAfterSeconds, AdsManager.Instance, static ads => ads?.ShowInterstitial(ShowInterstitialScript.AdPlacementNames.Legend_MatchEnd), Clocks.Screen)
            .Replacing(ShowInterstitialScript.AdPlacementNames.Legend_MatchEnd);
    }
}
