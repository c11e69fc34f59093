using Framework;
using Framework.Input;
using Game.App.Content;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Events;
using Game.Home;
using Game.Launch;
using Game.Match;
using Game.Modes;
using static Game.Tests.Walk.WatchedGame;

namespace Game.Tests.Walk;

/// <summary>
/// Comes every day, plays some matches of the day's event and takes what he is given. The model player bats for him. He buys
/// nothing and watches no video.
/// </summary>
internal sealed class EventGoer : IDisposable
{
    private const int MatchesADay = 5;
    private const int TicksToReadScreen = World.TicksPerSecond;

    private static readonly TimeSpan LongestBetweenMatches = TimeSpan.FromMinutes(4);

    private readonly WatchedGame game;
    private readonly Random chance;
    private TimeSpan lastMatchEnded;

    public EventGoer(int seed) => (game, chance) = (new(seed), new(seed));

    public List<Day> Days { get; } = [];

    public int DeadEnds { get; private set; }

    public IReadOnlyCollection<string> Findings => game.Findings;

    private static EventData? Playing => EventFrameworkManager.Instance.mPlayingEvent;

    private static (int Coins, int Gems) Balance => (ProfileManager.Instance.GetCurrGrindCurrencyCnt(), ProfileManager.Instance.GetCurrPremiumCurrencyCnt());

    public void Dispose() => game.Dispose();

    public void Play(int days)
    {
        for (var day = 0; day < days; day++)
        {
            Come();
            var (wins, matches) = (0, 0);
            while (matches < MatchesADay && game.TimePlayed - lastMatchEnded < LongestBetweenMatches)
                if (GoOn() is { } result)
                    (matches, wins) = (matches + 1, wins + (result == GameResult.WON ? 1 : 0));
            while (game.TimePlayed - lastMatchEnded < LongestBetweenMatches && !IsAtEvent)
                GoOn();
            Days.Add(Leave(matches, wins));
        }
    }

    private static bool IsAtEvent => !IsBetweenScenes && !Spotlight.IsShown && !RewardFlight.IsPlaying && Top is UiEventLeaderBoard { IsReady: true };

    private void Come()
    {
        game.Start(chance.Next(), static () => GameScenes.Open(new StagedEvent(static home => home.OnClickEventLeaderBoard())));
        lastMatchEnded = game.TimePlayed;
    }

    // One look at the screen and at most one press, or a whole match.
    private GameResult? GoOn()
    {
        var match = IsBetweenScenes ? null : World.Current.Scenes.FindFirst<GamePlayBase>();
        if (match is { mCurrGamePlayState: not GamePlayState.STATE_GAME_OVER })
            return PlayOut(match);
        if (IsAtEvent)
            game.Click(((UiEventLeaderBoard)Top!)._Play);
        else if (!IsBetweenScenes && !RewardFlight.IsPlaying)
            game.Press(Key.Enter);
        game.Tick(TicksToReadScreen);
        game.Inspect();
        if (game.TimePlayed - lastMatchEnded >= LongestBetweenMatches)
        {
            DeadEnds++;
            game.Find($"He gets no further than {Place}");
        }
        return null;
    }

    private GameResult PlayOut(GamePlayBase match)
    {
        var model = new ModelPlayer { Seed = (ulong)chance.Next() }.TakeControls();
        while (match.mCurrGamePlayState != GamePlayState.STATE_GAME_OVER)
            game.Tick(World.TicksPerSecond);
        model.Destroy();
        World.Current.Input.ReleaseAll();
        lastMatchEnded = game.TimePlayed;
        return match.pResult;
    }

    private Day Leave(int matches, int wins)
    {
        game.Audit();
        var (played, before) = (Playing!, Balance);
        game.End(isKilled: false);
        game.PassHours(24);
        Come();
        GWManager.instance.WaitForReplies();
        game.Tick(World.TicksPerSecond);
        GWManager.instance.WaitForReplies();
        played.Board.FindOwn(EventFrameworkManager.Instance, static _ => { });
        GWManager.instance.WaitForReplies();
        var after = Balance;
        var (rank, prize) = ((int)(played.Board.Own?._Rank ?? 0), PrizeFor((long)(played.Board.Own?._Rank ?? 0), played));
        var paid = (after.Coins - before.Coins, after.Gems - before.Gems);
        if (paid != prize)
            game.Find($"Rank {rank} of {played.Board.Players} was paid {paid} and not {prize}");
        game.End(isKilled: false);
        return new(matches, wins, rank, played.MilestoneAchieved, paid == prize);
    }

    // Counted anew, and not as the game does.
    private static (int Coins, int Gems) PrizeFor(long rank, EventData played)
    {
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
