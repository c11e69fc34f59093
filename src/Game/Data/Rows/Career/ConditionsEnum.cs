/*
 * Names the conditions of challenges; SocialChallange_Challanges.Open turns text into them with
 * Enum.Parse, so a renamed member makes content with the old name throw.
 */
namespace Game.Data;

/// <summary>What challenges count, filter by or ask for. Content names them.</summary>
public enum ConditionsEnum
{
    WIN,
    SIX,
    FOUR,
    BOOSTER_FREE_HIT,
    BOOSTER_DOUBLE_SCORE,
    BOOSTER_BONUS_BALL,
    ANY_BOOSTERS,
    TWOS,
    ONES,
    RUNS_SCORED,
    WICKETS_SAVED,
    /// <summary>
    /// Added last with value 1, it confines the challenge to one match.
    /// </summary>
    MATCH,
    MATCH_JOIN_SUCCESS,
    MATCH_HOST_SUCCESS,
    PLAYED_WITH_TEAM,
    WICKETS_TAKEN,
    CATCH_OUTS,
    WICKET_HIT,
    BOWLER_TYPE,
    DELIVERIES,
    CHALLENGE_TYPE,
    BATSMEN_TYPE,
    CRICKETER_RARITY,
    OVERS,
    CRICKETER_MODE,
    BALLS_PLAYED,
    OVERS_PLAYED,
    BATSMAN_SCORE,
}
