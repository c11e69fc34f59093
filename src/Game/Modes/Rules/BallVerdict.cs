using Game.Match;
using Game.Presentation.CutScenes;

namespace Game.Modes;

/// <summary>What a ball means for the match. The default is that of a dead ball: nothing.</summary>
public record struct BallVerdict
{
    private const int Milestone = 50;

    public GameResult Result;

    /// <summary>The innings was ended by its last ball, not by its last wicket.</summary>
    public bool IsOutOfBalls;

    /// <summary>The over is complete and there will be another.</summary>
    public bool NeedsBowler;

    /// <summary>A wicket fell and the innings goes on.</summary>
    public bool NeedsBatsman;

    /// <summary>The striker has passed 50, 100, 150 or the like, and the innings goes on.</summary>
    public bool IsMilestone;
    public bool IsSix;

    /// <summary>The balls that are left can't change the result, so nothing is shown between them but a milestone.</summary>
    public bool IsFormality;

    public readonly bool GoesOn => Result == GameResult.IN_PROGRESS;

    /// <summary>The innings is over and the match isn't: a second innings decides it, or a rival who is still batting.</summary>
    public readonly bool Waits => Result == GameResult.INNING_COMPLETE;

    public readonly bool EndsMatch => Result is GameResult.WON or GameResult.LOST or GameResult.TIE;

    /// <param name="match">Says the target and the length of the innings.</param>
    /// <param name="innings">How the innings stands with this ball.</param>
    /// <param name="strikerBefore">The runs of the batsman who faced it, before and after.</param>
    /// <param name="strikerAfter">See above.</param>
    public static BallVerdict Of(MatchDataBase match, in GameRuleStruct innings, int strikerBefore, int strikerAfter)
    {
        var result = match.ResultAfter(innings);
        if (result != GameResult.IN_PROGRESS)
            return new() { Result = result, IsOutOfBalls = innings._ValidBallCnt >= match.LastBall && innings._TotalRun < match.WinningTotal };
        return new()
        {
            NeedsBowler = innings._IsOverFinished,
            NeedsBatsman = innings._IsWicket,
            IsMilestone = strikerBefore / Milestone < strikerAfter / Milestone,
            IsSix = innings._IsSix,
            IsFormality = match.IsDecidedEarly(innings),
        };
    }

    /// <summary>Adds the cut-scenes that show it, in their order.</summary>
    public readonly void AddCutScenes(List<TimelineType> scenes, RuleSwitches mode, bool playerBats, bool isStrikerOut)
    {
        if (!mode.HasCutScenes)
            return;
        if (EndsMatch)
        {
            var battingSideWins = playerBats == (Result == GameResult.WON);
            var defeat = (isStrikerOut ? null : mode.FallsShort) ?? mode.FieldingSideWins;
            scenes.AddRange(Result == GameResult.TIE ? mode.Tie : battingSideWins ? mode.BattingSideWins : defeat);
            return;
        }
        if (NeedsBatsman && !IsFormality)
        {
            scenes.Add(isStrikerOut ? TimelineType.Striker_Back_To_Pavilion : TimelineType.Nonstriker_Back_To_Pavilion);
            scenes.Add(TimelineType.FilerderCelebration);
        }
        if (IsMilestone)
            scenes.Add(TimelineType.Batsman_50_100_Celebration);
        else if (IsSix && !IsFormality)
            scenes.AddRange(mode.Six);
    }
}
