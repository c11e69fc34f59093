/*
 * Fills the board of an event and the player's own reward panels. Show clears the collected lines
 * and asks the event's board for its pages. Each answer comes to Took, which adds the page to the
 * lines and draws both the rows and the panels again. A counter of requests ties each answer to
 * the latest Show, so pages of an earlier request can't mix with the new list.
 */
using Framework.Ui;
using Game.Home;

namespace Game.Events;

/// <summary>The board of an event, bracket by bracket, and beside it what the player would win now.</summary>
public sealed class EventBoardPanel : Component
{
    private const int RowsBelow = 3;

    public Rows _Rows = null!;
    public SceneObject _Loading = null!;
    public Label _Message = null!;
    public Button _Retry = null!;
    public Label txtLeaderboardRank = null!;
    public SceneObject _HowToRank = null!;
    public SceneObject userRewardBracketParent = null!;
    public RewardBlockPanel _Reward = null!;
    public SceneObject nextRewardBracketParent = null!;
    public RewardBlockPanel _NextReward = null!;

    private readonly List<Line> lines = [];
    private EventData shown = null!;
    /// <summary>
    /// Number of the latest request. It is 0 until Show has run once, which keeps Enabled from
    /// loading without an event.
    /// </summary>
    private int asked;

    private List<EventRewardData> Brackets => shown.Config.mEventRewardList;

    public void Show(EventData of)
    {
        shown = of;
        lines.Clear();
        ShowLines();
        (_Loading.IsActive, _Message.Text, _Retry.Object.IsActive) = (true, "", false);
        ShowOwn();
        var current = ++asked;
        of.Board.Load(this, (outcome, page) =>
        {
            // An answer to an older request is dropped, or its rows would land in the list that
            // has been cleared since.
            if (current == asked)
                Took(outcome, page);
        });
    }

    public void OnRetry() => Show(shown);

    /// <summary>All that there is to win.</summary>
    public void OnRewards() => EventRewardsBlockPopup.Open(shown);

    // What was answered while he looked at the milestones never came here.
    protected override void Enabled()
    {
        if (asked > 0 && _Loading.IsActive)
            Show(shown);
    }

    private void Took(ResponseTypeEnum outcome, EventBoard.Page page)
    {
        // Stays on between pages and goes off with the last page or a failure. Enabled takes it as
        // the sign of a load that did not finish.
        _Loading.IsActive = outcome == ResponseTypeEnum.eSuccess && !page.IsLast;
        if (outcome != ResponseTypeEnum.eSuccess)
        {
            _Message.Text = outcome == ResponseTypeEnum.eNotEligibleForLB ? WhyNotOnBoard() : I2Utility.GetTermValue("KEY_EVENT_BOARD_FAILED");
            // Ineligibility is the one failure without a retry button. Rows from pages that came
            // before a failure stay in view.
            _Retry.Object.IsActive = outcome != ResponseTypeEnum.eNotEligibleForLB;
            return;
        }
        // An empty page gets no heading, and neither does bracket 0, whose rows stand at the top
        // without one.
        if (page.Rows.Count > 0 && page.Bracket > 0)
            lines.Add(new(Brackets[page.Bracket].Heading, null));
        lines.AddRange(page.Rows.Select(static row => new Line(null, row)));
        ShowLines();
        ShowOwn();
    }

    private void ShowLines()
    {
        var own = lines.FindIndex(static line => line.Row is { _isUser: true });
        _Rows.ShowAround(Math.Max(own, 0), lines, static (EventBoardRow row, Line line) => row.Show(line));
        // Aims a few lines past his row so that those below him are seen too, but not past the
        // end: row 10 of 12 lines gives min(13, 11) = 11.
        if (own >= 0)
            _Rows.ScrollTo(Math.Min(own + RowsBelow, lines.Count - 1));
    }

    private string WhyNotOnBoard() => shown.EligibleForLB
        ? I2Utility.GetTermValue("KEY_NOT_ELIGIBLE_FOR_LB")
        : I2Utility.Format("KEY_EVENT_BOARD_LOCKED", shown.Milestones.LeaderboardUnlocksAt);

    // Without a place the last bracket is the next one to win.
    private void ShowOwn()
    {
        var own = shown.Board.Own is { _Rank: > 0 } row ? row : null;
        var bracket = own?._RewardBracket;
        // A lower index is a better bracket. From bracket 2 the next is 1, from bracket 0 it is -1
        // and the panel hides. Without a bracket, 5 of them give 4, and an empty list gives -1.
        var next = (bracket ?? Brackets.Count) - 1;
        txtLeaderboardRank.Text = own == null ? I2Utility.GetTermValue("KEY_EVENT_NOT_RANKED") : $"#{own._Rank.InFigures()}";
        _HowToRank.IsActive = own == null && Brackets.Count > 0;
        userRewardBracketParent.IsActive = bracket != null;
        if (bracket != null)
            _Reward.SetRewards(Brackets[bracket.Value]._RewardBlockList);
        nextRewardBracketParent.IsActive = next >= 0;
        if (next >= 0)
            _NextReward.SetRewards(Brackets[next]._RewardBlockList);
    }

    /// <summary>Either the heading of a bracket or a row of it.</summary>
    public readonly record struct Line(string? Heading, LeaderboardData? Row);
}
