namespace Game.Match;

/// <summary>
/// An innings that nobody played: for each ball its runs, -1 for a wicket, and beside them its boosters. A ball with
/// a bonus ball has two entries.
/// </summary>
public record struct PlayerRunList(List<List<int>> runsPerBallList, List<List<eBoosterType>> _BoostersList);
