using Framework;
using Game.Data;
using Game.Home;
using Game.Launch;
using Game.Match;
using Game.Modes;
using static Game.Tests.Walk.WatchedGame;

namespace Game.Tests.Walk;

/// <summary>
/// Starts the game for the first time and means to win all of the story and the career. The model player plays his matches.
/// He buys nothing, asks for no video and is never revived; when his energy is out or nothing is open to him, he comes back the next day.
/// </summary>
internal sealed class Newcomer : IDisposable
{
    private const int TicksToReadScreen = 3 * World.TicksPerSecond / 2;
    private const int MostDeadEnds = 3;

    /// <summary>Who loses a match so often in a row has met a wall.</summary>
    private const int MostTries = 25;

    private static readonly TimeSpan LongestBetweenMatches = TimeSpan.FromMinutes(5);
    private static readonly TimeSpan LongestMatch = TimeSpan.FromMinutes(90);

    private readonly Random chance;
    private readonly WayFinder way;
    private TimeSpan lastMatchEnded;
    private bool hasSlept;

    public Newcomer(int seed)
    {
        (chance, Game) = (new(seed), new(seed));
        way = new(Game);
        Game.Start(chance.Next(), GameScenes.Begin);
    }

    public WatchedGame Game { get; }

    public List<Attempt> Attempts { get; } = [];

    /// <summary>The minutes of play at which he had to leave it for the day.</summary>
    public List<double> Waits { get; } = [];

    public double? MinutesToLevel3 { get; private set; }

    public int DeadEnds { get; private set; }

    public void Dispose() => Game.Dispose();

    public void PlayUntil(Func<bool> isSo)
    {
        while (!isSo() && DeadEnds < MostDeadEnds)
        {
            if (MatchInPlay() is { } match)
                Play(match);
            else if (Game.TimePlayed - lastMatchEnded > LongestBetweenMatches)
                MeetDeadEnd($"He gets no further than {Place}");
            else
                Act();
            Game.Tick(TicksToReadScreen);
            Game.Inspect();
        }
        Game.Audit();
    }

    private static GamePlayBase? MatchInPlay() =>
        !IsBetweenScenes && World.Current.Scenes.FindFirst<GamePlayBase>() is { mCurrGamePlayState: not GamePlayState.STATE_GAME_OVER } match ? match : null;

    private void Act()
    {
        if (!WayFinder.IsFree)
        {
            way.GoOn();
            return;
        }
        if (ProfileManager.Instance.GetUserLevel() >= 3)
            MinutesToLevel3 ??= Game.TimePlayed.TotalMinutes;

        if (Ambition.WantsStory || WayFinder.HasRewardToClaim)
            way.ToStory();
        else if (!Ambition.LacksEnergy && (Ambition.NextSeries ?? Ambition.SeriesToEarnIn) is { } series)
            way.ToSeries(series);
        else if (hasSlept)
            MeetDeadEnd("A day later there is still nothing to play");
        else
            Sleep();
    }

    private void Play(GamePlayBase match)
    {
        var (began, name) = (Game.TimePlayed, Ambition.NameOfMatch);
        var set = ProfileManager.Instance is { mCurrGameMode: GameMode.LEGEND } player && player.IsLegendaryFtueCompleted() ? player.CurrentPlace.Set : (int?)null;
        var model = new ModelPlayer { Seed = (ulong)chance.Next() }.TakeControls();
        while (match.mCurrGamePlayState != GamePlayState.STATE_GAME_OVER && UiHome.Current == null && Game.TimePlayed - began < LongestMatch)
        {
            Game.Tick(World.TicksPerSecond);
            Game.Inspect();
            // Each innings has its own.
            match = World.Current.Scenes.FindFirst<GamePlayBase>() ?? match;
        }
        model.Destroy();
        World.Current.Input.ReleaseAll();
        (lastMatchEnded, hasSlept) = (Game.TimePlayed, false);
        Game.Remember($"{name}: {match.pResult}");
        if (match.pResult != GameResult.IN_PROGRESS)
            Attempts.Add(new(name, set, match.pResult == GameResult.WON));
        if (Game.TimePlayed - began >= LongestMatch)
            MeetDeadEnd($"{name} never ends");
        else if (Attempts.TakeLast(MostTries).Count(attempt => attempt.Match == name && !attempt.IsWon) == MostTries)
            MeetDeadEnd($"{name} can't be won");
    }

    private void MeetDeadEnd(string what)
    {
        DeadEnds++;
        Game.Find(what);
        Sleep();
    }

    private void Sleep()
    {
        Game.Audit();
        Waits.Add(Game.TimePlayed.TotalMinutes);
        Game.End(isKilled: false);
        Game.PassHours(24);
        Game.Start(chance.Next(), GameScenes.Begin);
        (lastMatchEnded, hasSlept) = (Game.TimePlayed, true);
    }

    /// <param name="Set">Of the story, from 0; none in the career.</param>
    public sealed record Attempt(string Match, int? Set, bool IsWon);
}
