namespace Game.Match;

/// <summary>A wicket or a retirement by the names in it.</summary>
/// <param name="Batsman">Who left the crease.</param>
/// <param name="How">The kind of dismissal.</param>
/// <param name="Fielders">Who had a hand in it, in order. A bowler who took the catch himself is one.</param>
public readonly record struct Dismissal(string Batsman, BatsMan.OutResult How, params string[] Fielders)
{
    /// <summary>No ball was bowled for it.</summary>
    public bool IsBetweenBalls => How is BatsMan.OutResult.TIMED_OUT
        or BatsMan.OutResult.RETIRED_OUT or BatsMan.OutResult.RETIRED_HURT or BatsMan.OutResult.RETIRED_NOT_OUT;
}
