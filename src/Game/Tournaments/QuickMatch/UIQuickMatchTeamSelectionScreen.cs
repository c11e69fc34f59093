/*
 * Gathers the choices for a quick match and turns them into stored settings. The toggle handlers
 * write each choice to the player's profile, the two team sections hold the sides, and StartMatch
 * reads all of it back into a QuickMatchPrefs. OnClickContinue stands in front and checks the
 * sides and the price first. No currency is taken here: it only has to be enough, and
 * EntryPrice.Pay is called later, by ComingQuickMatch.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Match;
using Game.Modes;
using Game.Services;

namespace Game.Tournaments;

/// <summary>Where a quick match begins: the two sides, the overs, the difficulty and the ground.</summary>
public sealed class UIQuickMatchTeamSelectionScreen : ModeScreen
{
    private const GameMode Mode = GameMode.QUICK_MATCH;
    /// <summary>
    /// An index into each row of choices, not a value: for the overs, 1 means kOvers[1], which is
    /// 5.
    /// </summary>
    private const int UsualChoice = 1;
    /// <summary>
    /// Pages count from 0 in the sorted list, so 5 is the sixth team. It differs from both opponent
    /// pages, 11 and 1, so the two sides don't start on the same team.
    /// </summary>
    private const int OwnFirstPage = 5;

    /// <summary>In the order of their tabs, each with the page on which the opponent starts.</summary>
    private static readonly (TeamType Type, int OpponentPage)[] Pools = [(TeamType.International, 11), (TeamType.PremierLeague, 1)];

    /// <summary>The player's side, then the other.</summary>
    public UITeamSelectionContentSection[] m_TeamContents = [];
    public Choices _Pools = null!;
    public Choices _ItemOverSelection = null!;
    public Choices _ItemGameDiff = null!;
    public Choices _ItemStadium = null!;
    public MessageLine _Message = null!;
    public SceneObject continueConditionsParentObj = null!;
    public Picture _PriceIcon = null!;
    public Label _PriceText = null!;

    protected override int Id => UiScreenID.SCREEN_QUICKMATCH_TEAMSELECTION_SCREEN;

    private static ProfileManager Player => ProfileManager.Instance;

    public override void OnBack() => mUiHome.OnClickHome();

    public void OnPoolToggle(int index)
    {
        var (pool, opponentPage) = Pools[index];
        // Stored before the price is worked out below, because EntryPrice.OfChosenMatch reads the
        // pool from the profile.
        Player.mCurrentTeamTypeForQM = pool;
        StaticGameData.Instance.FetchTournamentQMRelatedData();
        // Sorted ordinally by the name's term key and not by its translation, so the fixed first
        // pages land on the same teams in any language. Both sections get this one list.
        TeamDataContainer[] teams =
        [
            .. StaticGameData.Instance.GetAllTeamsInfo(Mode)!.Values.Where(team => team._TeamType == (int)pool).OrderBy(static team => team._DisplayName, StringComparer.Ordinal),
        ];
        m_TeamContents[0].Show(teams, OwnFirstPage);
        m_TeamContents[1].Show(teams, opponentPage);
        SetMatchEntryCost();
    }

    public void OnOversToggle(int index)
    {
        // The index is what is stored; StartMatch maps it through kOvers, so 2 becomes 10 overs.
        // The price is refreshed because it can depend on the length.
        Player.SetQMTGameOvers(index, Mode);
        SetMatchEntryCost();
    }

    public void OnDifficultyToggle(int index) => Player.SetGameDifficulty((GameDifficulty)index, Mode);

    public void OnStadiumToggle(int index) => Player.SetQMTStadium(index, Mode);

    public void OnClickContinue()
    {
        if (!IsReady)
            return;
        var price = EntryPrice.OfChosenMatch();
        // Equal sides are refused before the price is looked at, so a player short of currency
        // hears of the teams first. Missing is Amount less what he holds: a price of 50 with 80 in
        // hand gives -30, which passes. It is 0 for a free match or one paid with an ad.
        if (m_TeamContents[0].Chosen == m_TeamContents[1].Chosen)
        {
            var complaint = I2Utility.GetTermValue("KEY_QM_UNIQUE_TEAMS_BODY");
            _Message.Show(complaint);
            Dialogs.Tell("KEY_QM_UNIQUE_TEAMS", complaint);
        }
        else if (price.Missing > 0)
        {
            _Message.Show(I2Utility.GetTermValue("KEY_QM_NOT_ENOUGH_CURRENCY"));
            price.ShowInsufficientCurrencyPopup();
        }
        else if (price.Type == MatchEntryType.ADS)
        {
            RewardedAd.Watch(this, AdsManager.AdsPlacementName.Dummy_RV, AdEnded);
        }
        else
        {
            StartMatch();
        }
    }

    public void StartMatch()
    {
        var (own, opponent) = (m_TeamContents[0].Chosen, m_TeamContents[1].Chosen);
        var (stadium, difficulty) = ((StadiumName)Player.GetQMTStadium(Mode), Player.GetGameDifficulty(Mode));
        // Asked once and kept, since the answer can be random: the prefs and the analytics event
        // must name the same light.
        var light = QuickMatchEntry.TimeOfDay(stadium, Player.mCurrentTeamTypeForQM);
        var prefs = new QuickMatchPrefs
        {
            UserTeamId = own._TeamId,
            OpponentTeamId = opponent._TeamId,
            Overs = QuickMatchEntry.kOvers[Player.GetQMTGameOvers(Mode)],
            GameDifficulty = (int)difficulty,
            StadiumId = (int)stadium,
            StadiumMode = (int)light,
        };
        // Saves the prefs and deletes the earlier match's data, so it has to come before the
        // screen on which the elevens are picked.
        QuickMatchEntry.SetUp(prefs, Mode);
        AnalyticsEvent.QMTeamSelectEvent(
            GameEntryConfig.QuickMatchIndex, I2Utility.GetTermValue(own._DisplayName), I2Utility.GetTermValue(opponent._DisplayName), prefs.Overs, $"{difficulty}", $"{stadium}.{light}");
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_QMT_PLAYING_XI_MANAGEMENT);
    }

    protected override void Fill()
    {
        _Message.Hide();
        // The rows are set without telling their handlers, so the handlers are called by hand
        // below; without those calls the profile would keep its earlier choices.
        foreach (var row in (Choices[])[_ItemOverSelection, _ItemGameDiff, _ItemStadium])
            row.SetWithoutTelling(UsualChoice);
        OnOversToggle(UsualChoice);
        OnDifficultyToggle(UsualChoice);
        OnStadiumToggle(UsualChoice);
        _Pools.SetWithoutTelling(0);
        // Comes last: OnOversToggle above has priced the match with whatever pool was set before,
        // and this works the price out again for the first pool.
        OnPoolToggle(0);
    }

    /// <summary>
    /// A video that wasn't watched to the end changes nothing, and the player can press Continue
    /// again.
    /// </summary>
    private void AdEnded(bool wasWatched)
    {
        if (wasWatched)
            StartMatch();
    }

    private void SetMatchEntryCost()
    {
        // The last arm also catches a free match, but then the parent object is hidden and its
        // icon and text aren't seen.
        var price = EntryPrice.OfChosenMatch();
        continueConditionsParentObj.IsActive = price.Type != MatchEntryType.FREE;
        (_PriceIcon.Source, _PriceText.Text) = price.Type switch
        {
            MatchEntryType.GEMS => ("icons/rewards/ePremium", price.Amount.InFigures()),
            MatchEntryType.COINS => ("icons/rewards/eGrind", price.Amount.InFigures()),
            _ => ("play", I2Utility.GetTermValue("KEY_QM_FOR_AN_AD")),
        };
    }
}
