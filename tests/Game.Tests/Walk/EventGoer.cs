/*
 * Each day falls into two halves: matches are played until five are done or time runs out, then a
 * day passes and the prize is checked against one worked out here. Play drives the base class's
 * Come, GoOn and ReturnToDoor, and hands the counts to Leave. Leave ends the session, comes again
 * after 24 hours and turns the outcome into a Day. A wrong payment becomes a finding of the game
 * as well as a flag in that Day.
 */
using Framework;
using Game.App.Scenes;
using Game.App.Content;
using Game.Backend;
using Game.Data;
using Game.Events;
using Game.Launch;
using Game.Match;
using static Game.Tests.Walk.WatchedGame;

namespace Game.Tests.Walk;

/// <summary>Plays some matches of each day's event.</summary>
internal sealed class EventGoer(int seed) : DailyVisitor(seed)
{
    private const int MatchesADay = 5;

    public List<Day> Days { get; } = [];

    protected override IWayIn Way => new StagedEvent(static home => home.OnClickEventLeaderBoard());

    protected override bool IsAtDoor => Top is UiEventLeaderBoard { IsReady: true };

    private static EventData? Playing => EventFrameworkManager.Instance.mPlayingEvent;

    private static (int Coins, int Gems) Balance => (ProfileManager.Instance.GetCurrGrindCurrencyCnt(), ProfileManager.Instance.GetCurrPremiumCurrencyCnt());

    public void Play(int days)
    {
        for (var day = 0; day < days; day++)
        {
            Come();
            var (wins, matches) = (0, 0);
            // GoOn gives null when it only pressed something, so just a finished match moves the
            // count. HasTime ends the day early if four minutes go by without one.
            while (matches < MatchesADay && HasTime)
                if (GoOn() is { } match)
                    (matches, wins) = (matches + 1, wins + (match.pResult == GameResult.WON ? 1 : 0));
            ReturnToDoor();
            Days.Add(Leave(matches, wins));
        }
    }

    protected override void GoThroughDoor() => Game.Click(((UiEventLeaderBoard)Top!)._Play);

    private Day Leave(int matches, int wins)
    {
        Game.Audit();
        // Both are read before the session ends: Playing is whatever the manager holds at the
        // moment, and the audit above has already sent the waiting writes, so the later difference
        // starts from a settled balance.
        var (played, before) = (Playing!, Balance);
        Game.End(isKilled: false);
        Game.PassHours(24);
        Come();
        // The tick between the waits lets the game act on the first replies, and the second wait
        // covers what it sends then. FindOwn needs a wait of its own before Own is read.
        GWManager.instance.WaitForReplies();
        Game.Tick(World.TicksPerSecond);
        GWManager.instance.WaitForReplies();
        played.Board.FindOwn(EventFrameworkManager.Instance, static _ => { });
        GWManager.instance.WaitForReplies();
        var after = Balance;
        // Without a row of his own the rank becomes 0, for which PrizeFor expects nothing.
        var (rank, prize) = ((int)(played.Board.Own?._Rank ?? 0), PrizeFor((long)(played.Board.Own?._Rank ?? 0), played));
        var paid = (after.Coins - before.Coins, after.Gems - before.Gems);
        if (paid != prize)
            Game.Find($"Rank {rank} of {played.Board.Players} was paid {paid} and not {prize}");
        Game.End(isKilled: false);
        return new(matches, wins, rank, played.MilestoneAchieved, paid == prize);
    }

    // Counted anew, and not as the game does.
    private static (int Coins, int Gems) PrizeFor(long rank, EventData played)
    {
        // Brackets for a single rank must come first in the list, since rank 2 is looked up at
        // index 1. The others go by percentage of the remaining players: with 3 single brackets
        // and 103 players, rank 13 gives 100 * 10 / 100 = 10, and the first later bracket reaching
        // at least 10 wins.
        var singles = played.Config.mEventRewardList.Count(static bracket => bracket._BracketType == RewardBracketTypeEnum.eRank);
        var share = 100.0 * (rank - singles) / (played.Board.Players - singles);
        var won = rank <= 0 ? null
            : rank <= singles ? played.Config.mEventRewardList[(int)rank - 1]
            : played.Config.mEventRewardList.Skip(singles).First(bracket => share <= bracket._BracketRangeMax);
        return (Sum(RewardTypeEnum.eGrind), Sum(RewardTypeEnum.ePremium));

        int Sum(RewardTypeEnum kind) => won?._RewardBlockList.Where(block => block._Type == kind).Sum(static block => block._Value) ?? 0;
    }

    /// <param name="Rank">On the closed board; 0 when he isn't on it.</param>
    public sealed record Day(int Matches, int Wins, int Rank, int Milestones, bool IsPaidRight);
}
