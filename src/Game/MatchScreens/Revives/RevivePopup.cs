using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.Presentation.Sound;
using Game.Services;
using static Game.App.Content.RewardTypeEnum;

namespace Game.MatchScreens;

/// <summary>Shows who is out, how the match stands, and the ways to take the ball back. A <see cref="ReviveOffer"/> hears its buttons.</summary>
public sealed class RevivePopup : UiDialog
{
    public const int GiveUp = 3;
    public const int ByGems = 4;
    public const int BySubscription = 6;
    public const int ByVideo = 7;
    public const int Restart = 8;

    /// <summary>A key that was meant to skip the umpire's signal must not answer.</summary>
    private const float DeafForSeconds = 0.6f;
    private const float Swell = 1.06f;
    private const float SwellSeconds = 0.2f;

    public Button _Video = null!;
    public Label _Batsman = null!;
    public Label _HowOut = null!;
    public Label _Innings = null!;
    public Label _Standing = null!;
    public SceneObject entryFeeSection = null!;
    public PriceButton _GemPrice = null!;
    public SceneObject revivebyAdSection = null!;
    public PriceButton _SubscriberPrice = null!;
    public SceneObject reviveTokenObject = null!;
    public Label txtAvialableTokens = null!;

    /// <summary>Set by the template: a subscriber may pay in gems too.</summary>
    public bool showEntryFeeForSubscribedPlayer;

    public void SetInfo(ReviveOffer offer, BatsMan batsman)
    {
        var (data, score) = (offer.Match.pCurrMatchData, offer.Match.mScoreCard.mScore);
        SetBodyText(offer.Terms.Text);
        (_Batsman.Text, _HowOut.Text, _Innings.Text) = (offer.Batsman, batsman.mOutStatus, new Hud.ScoreTexts(offer.Match.mScoreCard, data).ScoreOf(batsman));

        // As it would stand with the ball taken back: its runs go too, and an extra has used none up.
        var last = offer.Match.mScoreCard.mCurrBallResultParameter;
        var ballsLeft = offer.BallsLeft + (last._IsValidBall ? 1 : 0);
        var runsLeft = offer.RunsLeft + last.Total;
        _Standing.Text = data.HasTarget
            ? I2Utility.Format("KEY_REVIVE_CHASING", runsLeft, ballsLeft)
            : I2Utility.Format("KEY_REVIVE_SETTING", $"{score.mRun - last.Total}/{score.mWicket - 1}", ballsLeft);

        // Nobody should pay for a match that he can't win any more.
        if (data.HasTarget && !MatchDataBase.IsWithinReach(runsLeft, ballsLeft))
            SetBodyText("KEY_REVIVE_IN_VAIN");
        ShowPrices(offer);
        Lock(true);
        Tween.Call(Object, DeafForSeconds, this, static popup => popup.Wake(), Clocks.Screen);
    }

    /// <summary>Again after anything that may have changed what he has.</summary>
    public void ShowPrices(ReviveOffer offer)
    {
        var (terms, gems, tokens) = (offer.Terms, new Cost(ePremium, offer.Terms.Gems), new Cost(ePlayoffToken, offer.Terms.Tokens));
        entryFeeSection.IsActive = _GemAvailablePanel!.IsActive = terms.Gems > 0 && (showEntryFeeForSubscribedPlayer || !offer.IsSubscribed);
        _GemPrice.Show(gems.Icon, gems.Figure);
        _TextUserGemCount!.Text = gems.Balance.InFigures();
        revivebyAdSection.IsActive = terms.Video is { } video && AdsManager.IsVideoAdAvailable($"{video.Placement}");
        reviveTokenObject.IsActive = terms.Tokens > 0;
        txtAvialableTokens.Text = tokens.Balance.InFigures();
        _SubscriberPrice.Show(terms.Tokens > 0 ? tokens.Icon : null, terms.Tokens > 0 ? tokens.Figure : I2Utility.GetTermValue("KEY_FREE_REVIVE"));
        SetMainButton(offer);
    }

    public void Lock(bool isLocked) => _CanvasGroup!.IsInteractable = !isLocked;

    public void PlayBtnClickAnimation()
    {
        var button = _SubscriberPrice.Transform;
        button.ScaleTo(new(Swell), SwellSeconds, Clocks.Screen).Then(() => button.ScaleTo(new(1), SwellSeconds, Clocks.Screen));
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.PREMIUM_ACTION);
    }

    // Enter never pays and never loses a wicket: where every way out has a price, the player goes to one himself.
    private void SetMainButton(ReviveOffer offer)
    {
        _SubscriberPrice.Button.IsDefault = offer is { IsSubscribed: true, Terms.Tokens: 0 };
        _Video.IsDefault = revivebyAdSection.IsActive && !_SubscriberPrice.Button.IsDefault;
    }

    private void Wake()
    {
        Lock(false);
        World.Current.Ui.FocusMainButton();
    }
}
