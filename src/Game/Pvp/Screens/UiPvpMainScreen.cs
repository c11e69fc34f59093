/*
 * Shows his league, the board and the rules of the round, and opens the way to a match. Fill locks
 * the play button and asks Season.Visit; Took sorts the answer into no season, failure, no team
 * chosen yet, or a visit to show. Only Show unlocks the button. When an advancement starts while
 * the screen is ready, Fill runs again and any news of his promotion or demotion is told over the
 * fresh board.
 */
using System.Globalization;
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Events;

namespace Game.Pvp;

/// <summary>The season's first screen: his league, his board, and the way to the next match.</summary>
public sealed class UiPvpMainScreen : PvpScreen
{
    public Label _ScreenTitle = null!;
    public Label _ScreenEyebrow = null!;
    public Countdown _Round = null!;
    public TableView _Board = null!;
    public Label _Rank = null!;
    public Label _Points = null!;
    public Label _Streak = null!;
    public Label _Division = null!;
    public Label _RuleUp = null!;
    public Label _RuleDown = null!;
    public Button _Play = null!;

    protected override int Id => UiScreenID.SCREEN_PVP_MODE_MAIN_SCREEN;

    // A round has ended: he hears at once what it has brought him.
    private Action Reload => field ??= () =>
    {
        if (IsReady)
            Fill();
    };

    public override void OnBack() => mUiHome.OnClickPvpLobby();

    public void OnPlay()
    {
        // In the buffer time he is told that the round ends, and isn't led on to a match.
        if (Season.GetBufferTimeFlag())
            SayRoundEnds();
        else
            mUiHome.OnClickPvpEntry();
    }

    protected override void Fill()
    {
        PvpTutorial.SeeSeason();
        (_LoadingBar.IsActive, _Play.IsInteractable) = (true, false);
        Season.Visit(this, Took);
    }

    protected override void Enabled()
    {
        base.Enabled();
        Season.AdvancementStarted.Add(Reload);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Season.AdvancementStarted.Remove(Reload);
    }

    private static string Figure(long number) => number.ToString("N0", CultureInfo.InvariantCulture);

    private void Took(ResponseTypeEnum outcome, PvpVisit? visit)
    {
        _LoadingBar.IsActive = false;
        // Asked before the null check, since without a season a retry would bring nothing new.
        if (outcome == ResponseTypeEnum.eNoSeason)
            Dialogs.Tell("KEY_PVP_SEASON", "KEY_PVP_NO_SEASON", mUiHome.OnClickHome);
        else if (visit == null)
            Dialogs.AskToRetry(() => Dialogs.Connect(Fill), mUiHome.OnClickHome);
        else if (PvpSquad.IsTeamChosen)
            Show(visit);
        else
            mUiHome.OnClickPvpMode();
    }

    private void Show(PvpVisit visit)
    {
        // Neither is checked for null, so a visit may only arrive once the season and the league
        // are set.
        var (season, league) = (Season.mPlayingSeason!, Season.League!);
        var own = visit.Board.Find(static row => row.local_user);
        _ScreenEyebrow.Text = season.mSeasonName;
        _ScreenTitle.Text = league.tier_name;
        _Division.Text = league.division_name;
        // A count of 0 means nobody moves that way, so the text for the top league stands in; the
        // next line does the same for the bottom.
        _RuleUp.Text = league.PromotionCount > 0 ? I2Utility.Format("KEY_PVP_RULE_UP", league.PromotionCount) : I2Utility.GetTermValue("KEY_PVP_RULE_TOP");
        _RuleDown.Text = league.DemotionCount > 0 ? I2Utility.Format("KEY_PVP_RULE_DOWN", league.DemotionCount) : I2Utility.GetTermValue("KEY_PVP_RULE_BOTTOM");
        _Round.Follow(() => season.RoundLeft);
        _Rank.Text = $"#{own.rank}";
        _Points.Text = Figure(own.trophy);
        _Streak.Text = Figure(Record._CurrentWinStreak);
        _Board.Show(visit.Board, row => [$"{row.rank}", row.displayname, row.country, MoveOf(row), Figure(row.trophy)], static row => row.local_user);
        _Play.IsInteractable = true;
        // Told last, when the board behind the dialog is complete.
        if (visit.Advancement is { } news)
            Tell(news);

        // With 3 promoted and a first demoted rank of 9, ranks 1 to 3 are "up", 4 to 8 have no
        // mark and 9 onwards are "down". Promotion is tested first and wins if the two ranges
        // overlap.
        string? MoveOf(GWPvpSeasonLB row) => row.rank <= league.PromotionCount ? "up" : row.rank >= league.FirstDemotedRank ? "down" : null;
    }

    private static void Tell(GWPvpSeasonUserStatus news) => Dialogs.Tell(
        news.new_tier > news.old_tier ? "KEY_PVP_PROMOTED" : news.new_tier < news.old_tier ? "KEY_PVP_DEMOTED" : "KEY_PVP_STAYED",
        new("KEY_PVP_ROUND_RESULT", news.rank, news.score, Season.GetTierData(news.new_tier)?.tier_name ?? ""));
}
