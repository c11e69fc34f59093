/*
 * Tells what an event pays, in one popup with two faces: a list of brackets, and a panel for a
 * result. Open chooses between them by the state of the event, while Announce goes straight to the
 * panel for a prize already paid. For a past event ShowPast first looks up the player's rank and
 * then ends in ShowWon or ShowNone, which both set the whole panel, so one can follow the other.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Home;

namespace Game.Events;

/// <summary>What an event pays: every bracket while it runs; afterwards what the player has won, or missed.</summary>
public sealed class EventRewardsBlockPopup : UiDialog
{
    public Rows _ParentRankBlock = null!;
    public SceneObject _PastPanel = null!;

    /// <summary>Which club has won a live match.</summary>
    public Label _Result = null!;

    /// <summary>The first three are given a cup.</summary>
    public SceneObject _Podium = null!;
    public Picture _Cup = null!;
    public Label _LEarned = null!;
    public Label _Rank = null!;
    public Label _LRewardAdded = null!;
    public RewardBlockPanel _Rewards = null!;

    /// <summary>
    /// Ordered by rank, from the first place on. Its length also decides how many ranks get a cup.
    /// </summary>
    private static readonly string[] Cups = ["cup_gold", "cup_silver", "cup_bronze"];

    public static void Open(EventData shown)
    {
        var popup = Make(null);
        popup.SetTitleText(shown.mEventName);
        // A past event gets an empty list, since the panel tells its result instead. A running
        // event without brackets gets the panel as well, with a note on how it pays.
        popup.ShowBrackets(shown.mEventType == EventTypeEnum.ePast ? [] : shown.Config.mEventRewardList);
        if (shown.mEventType == EventTypeEnum.ePast)
            popup.ShowPast(shown);
        else if (shown.Config.mEventRewardList.Count == 0)
            popup.ShowNone("KEY_EVENT_NO_PRIZES", "KEY_EVENT_PAYS_BY_MATCH", []);
    }

    /// <summary>The server has paid a prize: the player is told what for.</summary>
    /// <param name="closed">Is called when he has gone on.</param>
    public static void Announce(EventRewardHolder prize, Action closed)
    {
        var popup = Make(closed);
        popup.SetTitleText(I2Utility.Format("KEY_IS_NOW_OVER", prize.GetEventName()));
        popup.ShowBrackets([]);
        popup.ShowWon(prize.GetRank(), prize.GetRewardBlockList());
        // A club id of 0 means that the prize has no winning club to tell of.
        if (prize.WinningClub != 0)
            popup.ShowDay(prize);
    }

    private void ShowDay(EventRewardHolder prize)
    {
        StaticGameData.Instance.FetchTournamentQMRelatedData();
        // If the tables don't know the club, only the line about the day's result is missing; rank
        // and rewards are shown already.
        if (LiveMatch.FindClub(prize.WinningClub) is not { } club)
            return;
        _Result.Object.IsActive = true;
        _Result.Text = I2Utility.Format("KEY_LIVE_DAY_WON", I2Utility.GetTermValue(club._DisplayName), prize.WinnersPoints, prize.LosersPoints);
    }

    private static EventRewardsBlockPopup Make(Action? closed)
    {
        // Declared ahead of the call because the closing handler refers to the popup that the call
        // is about to return.
        EventRewardsBlockPopup popup = null!;
        return popup = UiDialog.Open<EventRewardsBlockPopup>("PfEventRewardsBlockPopup", _ =>
        {
            popup.Hide();
            closed?.Invoke();
        }, aCanDissmissFromOutSide: true);
    }

    private void ShowBrackets(List<EventRewardData> brackets) =>
        _ParentRankBlock.Show(brackets, static (RewardBracketRow row, EventRewardData bracket) => row.Show(bracket));

    private void ShowPast(EventData shown)
    {
        SetTitleText(I2Utility.Format("KEY_IS_NOW_OVER", shown.mEventName));
        if (!shown.mIsParticipated)
        {
            // A player who took no part sees the rewards of the first bracket as what he missed,
            // or none if the event has no brackets.
            ShowNone("KEY_YOU_MISSED", "KEY_EVENT_REWARD_MISSEDTXT", shown.Config.mEventRewardList.FirstOrDefault()?._RewardBlockList ?? []);
            return;
        }
        // Stands in the panel while the rank is being looked up, and is replaced as soon as
        // FindOwn answers.
        ShowNone("KEY_EVENT_TOOK_PART", "KEY_EVENT_LOOKING_FOR_RANK", []);
        shown.Board.FindOwn(this, outcome =>
        {
            // _RewardBracket is a place in the event's reward list. Without it the player is told
            // that he took part but won nothing, which is kept apart from a board that couldn't be
            // read.
            if (outcome != ResponseTypeEnum.eSuccess)
                ShowNone("KEY_EVENT_TOOK_PART", "KEY_EVENT_BOARD_FAILED", []);
            else if (shown.Board.Own is { _RewardBracket: { } bracket } own)
                ShowWon((long)own._Rank, shown.Config.mEventRewardList[bracket]._RewardBlockList);
            else
                ShowNone("KEY_EVENT_TOOK_PART", "KEY_EVENT_NO_TROPHIES", []);
        });
    }

    /// <summary>
    /// The headline and the reason are keys of texts, not the texts themselves. Rank and cup are
    /// cleared, so nothing remains from a result shown before.
    /// </summary>
    private void ShowNone(string headline, string why, IReadOnlyList<RewardBlock> missed)
    {
        (_PastPanel.IsActive, _Podium.IsActive) = (true, false);
        (_LEarned.Term, _LRewardAdded.Term, _Rank.Text) = (headline, why, "");
        _Rewards.SetRewards(missed);
    }

    private void ShowWon(long rank, IReadOnlyList<RewardBlock> rewards)
    {
        (_PastPanel.IsActive, _Podium.IsActive) = (true, rank >= 1 && rank <= Cups.Length);
        // Ranks count from one and the array from zero: rank 2 takes Cups[1], the silver cup. Rank
        // 4, or a rank of 0, has no podium and never gets here.
        if (_Podium.IsActive)
            _Cup.Source = "pictures/trophies/" + Cups[rank - 1];
        (_LEarned.Term, _LRewardAdded.Term) = ("KEY_YOU_EARNED", "KEY_EVENT_REWARD_ADDEDTXT");
        _Rank.Text = FormattableString.Invariant($"{I2Utility.GetTermValue("KEY_YOUR_RANK")} #{rank}");
        _Rewards.SetRewards(rewards);
    }
}

/// <summary>
/// One bracket in the popup's list: its label and its rewards. ShowBrackets fills one for each
/// bracket of the event.
/// </summary>
public sealed class RewardBracketRow : Component
{
    public Label _Label = null!;
    public RewardBlockPanel _Rewards = null!;

    public void Show(EventRewardData bracket)
    {
        _Label.Text = bracket.Label;
        _Rewards.SetRewards(bracket._RewardBlockList);
    }
}
