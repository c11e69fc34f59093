/*
 * Shows one series with its trophy and entry cost, and takes the player into it. BtnTileClick
 * opens a run that needs no tokens at once. Otherwise AskToPay checks the balance and asks, Pay
 * takes the tokens and begins the run, and WaitToEnter opens the next screen after the animation.
 * _IsFlagFirstEntry in the Record ties this together: BeginRun clears it, which makes IsUnderWay
 * true and TokensDue 0.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Match;
using Game.Services;

namespace Game.Career;

/// <summary>The tile of a series. Each run of it is paid for here, with tokens.</summary>
public sealed class UISeriesTile : SeasonTile
{
    /// <summary>
    /// How long WaitToEnter holds back the next screen after it has started the top bar's
    /// animation.
    /// </summary>
    private const float DeductionSeconds = 1.6f;

    public SeasonTrophy _Trophy = null!;
    public SceneObject seasonNameBanner = null!;
    public SceneObject entryCostSection = null!;
    public Label txtEntryCost = null!;

    /// <summary>
    /// True from the payment until the tile is disabled. The list reads it to refuse clicks and
    /// leaving in that time.
    /// </summary>
    public bool isplayingDeductionAnimation { get; private set; }

    public override bool IsUnderWay => !Record._IsFlagFirstEntry;

    /// <summary>Who has paid for this run, or has won the series before, is let in at any level.</summary>
    public override bool IsLocked => LacksLevel && !IsUnderWay && !WasWon;

    public bool WasWon => Record._TotalTourWinCount > 0;

    /// <summary>He can go on with it, or has the tokens for a new run.</summary>
    public bool IsOpenToHim => !IsLocked && TokensDue <= Player.GetCurrPlayoffTokenCnt();

    public bool IsFree => TokensDue == 0;

    /// <summary>
    /// The sign is dropped, so -3 and 3 both cost 3, and a series without a required count costs 0.
    /// </summary>
    private int Cost => Math.Abs(Season!.GetRequiredItemCountForEntry().FirstOrDefault());

    /// <summary>
    /// With a Cost of 3, a new run is due 3 tokens, but a run under way or a subscriber is due 0.
    /// </summary>
    private int TokensDue => IsUnderWay || Player.IsUserSubscribedForFeature(ESubscriptionRewards.PLAY_OFF_UNLIMITED_ENTRY) ? 0 : Cost;

    /// <summary>
    /// A team ID of 0 is a valid choice; a negative one means that no team is chosen yet.
    /// </summary>
    private int NextScreen => Record._CurrentUserTeamID >= 0 ? UiScreenID.SCREEN_SEASON_MODE_FIXTURE : UiScreenID.SCREEN_SEASON_MODE_SERIES_TEAM_SELECTION_SCREEN;

    public override void Refresh()
    {
        base.Refresh();
        _SeasonNameText.Text = Season!.SeasonName;
        _Trophy.Show(Season);
        seasonNameBanner.IsActive = WasWon;
        _Entry.IsActive = !IsLocked;
        // The order of the tests decides: a run under way says "continue" even though its
        // TokensDue is 0 as well, and a free replay says "free entry".
        lblEntry.Term = IsUnderWay ? "KEY_CONTINUE" : TokensDue == 0 ? "KEY_FREE_ENTRY" : Record._TourReplay ? "KEY_RE_ENTER" : "KEY_ENTER";
        entryCostSection.IsActive = TokensDue > 0;
        txtEntryCost.Text = $"{TokensDue}";
    }

    public override void BtnTileClick()
    {
        if (Season == null || Object.GetComponentInParents<UiSeasonAllSeasonList>() is { IsPlayingDeductionAnimation: true })
            return;
        if (CareerScreen.IsInTutorial)
            AnalyticsEvent.TournamentFTUEEvent("Kick_off_Enter", "");
        if (!Choose() || mUserCurrentStatus != SeasonModeData.UserSeasonStatus.ePlayingSeasonMode)
            return;
        // The run isn't begun here: AskToPay may still end without payment, and then the record
        // stays as it was.
        if (TokensDue > 0)
        {
            AskToPay(TokensDue);
            return;
        }
        if (!IsUnderWay || Cost == 0)
            FireTournamentEnterEvent();
        if (!IsUnderWay)
            BeginRun();
        Open(NextScreen);
    }

    protected override void Disabled()
    {
        base.Disabled();
        // Also calls off the screen change that WaitToEnter has pending. The run is already paid
        // and begun by then, so the player can continue it later.
        isplayingDeductionAnimation = false;
    }

    /// <summary>Nothing gives the tokens back, and they may be all that he has.</summary>
    private void AskToPay(int tokens)
    {
        var fee = new Cost(StaticGameData.Instance.GetRewardType(Season!.GetRequiredStoreItemIdsForEntry().FirstOrDefault()), tokens);
        // WaitToEnter animates playoff tokens, and the dialogs speak of tokens, so another kind of
        // fee is turned away before anything is asked.
        if (fee.Kind != RewardTypeEnum.ePlayoffToken)
        {
            Log.Warning($"The series {Season.SeasonId} asks for something else than tokens, and can't be entered.");
            return;
        }
        if (!fee.IsCovered)
        {
            fee.SayMissing("KEY_NOTOKENS_POPUP_TITLE", "KEY_NOTOKENS_POPUP_INFO_SERIES_ENTRY");
            return;
        }
        var fixtures = Season.FixtureDetails;
        Dialogs.Confirm(
            new("KEY_SERIES_ENTRY_TITLE", Season.SeasonName),
            new("KEY_SERIES_ENTRY_INFO", fixtures.Count, fixtures.FirstOrDefault()?.OverCount ?? 0, tokens, fee.Balance),
            () => Pay(fee));
    }

    private void Pay(Cost fee)
    {
        Player.Together(() =>
        {
            fee.TryPay();
            BeginRun();
        });
        FireTournamentEnterEvent();
        // The amount comes from the fee, because TokensDue is 0 once the run has begun.
        StartTask(WaitToEnter(fee.Amount));
    }

    private void BeginRun()
    {
        var record = Record;
        (record._CurrentSeasonID, record._IsFlagFirstEntry) = (Season!.SeasonId, false);
        // Lifts a negative index to 0 and keeps progress already made: -1 becomes 0, while 4 stays
        // 4.
        record._LastUnlockMacthIndex = Math.Max(0, record._LastUnlockMacthIndex);
        Season.SaveSeasonModeGwData(record, updateOnServer: true);
    }

    private IEnumerator<Wait> WaitToEnter(int tokens)
    {
        isplayingDeductionAnimation = true;
        UiTopBar.Current?.AnimateCurrencyDeduction(RewardTypeEnum.ePlayoffToken, tokens);
        yield return Wait.Seconds(DeductionSeconds, Clocks.Screen);

        // The player may have gone elsewhere by the top bar.
        if (isplayingDeductionAnimation)
            Open(NextScreen);
    }

    private void FireTournamentEnterEvent()
    {
        // A new run may have no team yet, so the first team of the series stands in for the
        // report.
        var team = Record._CurrentUserTeamID >= 0 ? Record._CurrentUserTeamID : Season!.GetTeamIds().FirstOrDefault();
        AnalyticsEvent.Tournament_Enter(StaticGameData.Instance.GetTeamInfo(team, GameMode.SEASON)?._DisplayName ?? "", Season!.IsTimeBase, Season.SeasonName, Cost);
    }
}
