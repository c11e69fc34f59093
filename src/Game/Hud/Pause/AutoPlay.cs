using Game.App.Screens;
using Game.Match;
using Game.Modes;
using Game.Services;
using static Game.Modes.SimulatorUtility;
using static Game.Modes.SimulatorUtility.eSimulationType;

namespace Game.Hud;

/// <summary>Lets some overs play themselves, once the player has paid with a video or with gems. The pause lasts until they are played.</summary>
internal sealed class AutoPlay(MatchHud hud)
{
    public const int GemsForAutoplay = 20;

    private const string AutoPlayedKey = "KEY_IS_SEASON_MODE_MATCH_AUTOPLAYED";
    private const float RewardComesAfter = 0.5f;

    /// <summary>What each button of the pause plays, in a season and in the quick modes.</summary>
    private static readonly Dictionary<int, (eSimulationType Season, eSimulationType Quick, bool QuickCostsGems)> Buttons = new()
    {
        [100] = (ONE_OVER, ONE_OVER, false),
        [101] = (THREE_OVER, THREE_OVER, false),
        [102] = (FIVE_OVERS, FIVE_OVERS, false),
        [103] = (FULL_INNINGS, FULL_INNINGS, true),
        [104] = (CUSTOM_OVERS, CUSTOM_OVERS, false),
        [105] = (TEN_OVERS, FIVE_OVERS, true),
    };

    /// <summary>What has been asked for and is not paid yet.</summary>
    private eSimulationType mSimulationType;
    private RunningTask? reward;
    private int request;

    /// <summary>The video has been watched, and the overs begin at any moment: no button of the pause may come before them.</summary>
    public bool IsPaid => reward != null;

    private GamePlayBase Match => hud.GamePlay;

    public void Choose(int button)
    {
        if (hud.IsBallUnderWay || Match is not GamePlayFullMatch { IsBetweenBallsOrBowling: true })
        {
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_AUTO_PLAY_BALL_IN_PLAY"));
            return;
        }
        var (season, quick, costsGems) = Buttons[button];
        var isQuick = Match.pGameMode.IsQuickMatch();
        Abandon();
        mSimulationType = isQuick ? quick : season;
        if (isQuick && costsGems)
            AutoplayWithCurrency();
        else
            TriggerAdForAutoPlay();
    }

    /// <summary>From here on no video plays any overs: one that ends later belongs to somebody else.</summary>
    public void Abandon()
    {
        request++;
        reward?.Stop();
        (mSimulationType, reward) = (NONE, null);
    }

    private void TriggerAdForAutoPlay()
    {
        if (!RewardedAd.CanBeOffered)
        {
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_AUTO_PLAY_NO_VIDEO"));
            return;
        }
        var report = new AutoPlayReport(Match, mSimulationType);
        var mine = request;
        AnalyticsEvent.ADClicksEvent(report.AdvertName);
        RewardedAd.Watch(hud, report.Placement, wasWatched =>
        {
            if (!wasWatched || mine != request)
                return;
            hud.Pause.Popup?._HideOnBack = false;
            reward = hud.StartTask(WaitAndGiveReward());
        });
    }

    private IEnumerator<Wait> WaitAndGiveReward()
    {
        yield return Wait.For(() => !InterruptHandler.Instance.IsPaused);
        yield return Wait.Seconds(RewardComesAfter, Clocks.Screen);
        reward = null;
        if (new AutoPlayReport(Match, mSimulationType).AdvertName is { Length: > 0 } name)
            AnalyticsEvent.AdWatchedEvent(name, gems: 0, coins: 0);
        TriggerMatchSimulation();
    }

    /// <summary>Who has bought the gems that he lacked chooses again: nothing is spent unasked.</summary>
    private void AutoplayWithCurrency()
    {
        var price = new Cost(RewardTypeEnum.ePremium, GemsForAutoplay);
        if (!price.IsCovered)
            StoreFront.OfferBestFit(price, static _ => { });
        else if (price.PayOrSay())
            TriggerMatchSimulation();
    }

    private void TriggerMatchSimulation()
    {
        var type = mSimulationType;
        var overs = type == CUSTOM_OVERS ? hud.Pause.Popup?._SimulationPanel?.OversSelectedForSimulation ?? 0 : 0;
        new AutoPlayReport(Match, type).FireAutoPlayEvent(overs);
        PlayerPrefsPlus.SetBool(AutoPlayedKey + StaticGameData.Instance.CurrentSeriesId, true);
        SimulateMatch(hud.Pause.Resume, type, Match, overs);
    }
}
