namespace Game.Data;

public enum RewardBracketTypeEnum
{
    eRank,
    ePercentage,
}

/// <summary>What the players of some ranks win when the event ends.</summary>
/// <param name="_BracketName">A key of the texts.</param>
/// <param name="_BracketRangeMin">The bracket begins after this rank, or this share of the players in percent.</param>
/// <param name="_BracketRangeMax">The last rank or share that is in it.</param>
public sealed record EventRewardData(
    RewardBracketTypeEnum _BracketType, string _BracketName, int _BracketRangeMin, int _BracketRangeMax, List<RewardBlock> _RewardBlockList)
{
    /// <summary>Such as "Champion (Rank 1)" or "Contender (Top 50%)".</summary>
    public string Label => $"{I2Utility.GetTermValue(_BracketName)} ({Range})";

    /// <summary>Over its players on the board: "Top 10%", "Top 10-50%".</summary>
    public string Heading => FormattableString.Invariant($"{I2Utility.GetTermValue("KEY_TOP")} {(_BracketRangeMin > 0 ? $"{_BracketRangeMin}-" : "")}{_BracketRangeMax}%");

    private string Range => _BracketType == RewardBracketTypeEnum.ePercentage
        ? FormattableString.Invariant($"{I2Utility.GetTermValue("KEY_TOP")} {_BracketRangeMax}%")
        : FormattableString.Invariant($"{I2Utility.GetTermValue("KEY_RANK")} {_BracketRangeMin + 1}")
            + (_BracketRangeMin + 1 == _BracketRangeMax ? "" : FormattableString.Invariant($"-{_BracketRangeMax}"));

    /// <summary>
    /// The place in the list of the bracket that holds a rank; none when no bracket does. Shares count only those players
    /// who come after the last single rank before them.
    /// </summary>
    public static int? IndexOf(IReadOnlyList<EventRewardData> brackets, long rank, long players)
    {
        var ranked = 0;
        for (var place = 0; place < brackets.Count; place++)
        {
            var bracket = brackets[place];
            var position = (double)rank;
            if (bracket._BracketType == RewardBracketTypeEnum.eRank)
                ranked = bracket._BracketRangeMax;
            else if (players > ranked)
                position = (rank - ranked) * 100.0 / (players - ranked);
            else
                continue;
            if (bracket._BracketRangeMin < position && position <= bracket._BracketRangeMax)
                return place;
        }
        return null;
    }
}
