/*
 * Turns rooms, teams and finished matches into analytics events, keeping nothing between calls and
 * changing nothing in the match. The lobby screen reports a room as its ticket is set aside, and
 * the versus screen reports the pairing once both teams are known and the start of the count is
 * announced. The reports on an ended match take their figures from a MatchStats built anew over
 * the match's score card, so they need the card as it stands at the end.
 */
using Game.Backend;
using Game.Match;
using Game.Modes;
using Game.Services;
using static Game.Match.MatchStats.EStatType;

namespace Game.Lobby;

/// <summary>What the analytics hear of matches between friends.</summary>
internal static class RoomReports
{
    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>What the player is in the room.</summary>
    public static string Role => RealtimeLauncher.instance.HOST ? "Host" : "Joined";

    public static void RoomIsOpened(Cost fee) => AnalyticsEvent.SpendLeagueTicketEvent(0, "", "Friends_ticket", "FPVP_Match_Host", fee.Amount, fee.Balance);

    /// <summary>For a friend's room, or for the boards.</summary>
    public static void TeamIsChosen(TeamDataContainer team, string name, int cost)
    {
        string[] men = [.. team.GetCricketerList().Select(static man => man._Name)];
        // The boards have an event of their own, which takes the registration in place of the
        // cost. With no running tournament the pattern fails and false is sent.
        if (Player.mCurrGameMode == GameMode.PVP_ESPORTS)
            AnalyticsEvent.ESportTeamSelectEvent(PvpEsportsFrameworkManager.Instance.mRunningPvpEsportsTournament is { mIsRegisteredUser: true }, name, men);
        else
            AnalyticsEvent.FPvpTeamSelectEvent(team._TeamId == RealtimeData.MY_TEAM_ID ? "My_Team" : "Hired_Team", name, cost, men);
    }

    /// <summary>Both have a team, and the countdown begins.</summary>
    public static void MatchIsMade(RoomMember own, RoomMember opponent)
    {
        // Both members must have a team by now, since a missing TeamId throws here or further
        // down. The own team also has to be one that FriendsTeam can find, while of the opponent's
        // only the id and the powers are sent.
        var team = FriendsTeam.Find(own.Values.TeamId!.Value)!;
        // Men without a card drop out here, so with 11 men and 2 cards missing the counts below
        // cover 9.
        var cards = team.GetCricketerList().Select(static man => Player.GetCrickterCardInfo(man._CricketerId)).OfType<CricketerCard>().ToList();
        // A card that is both owned and hired counts as owned only, and one that is neither is in
        // neither number.
        var (owned, hired) = (cards.Count(static card => card.IsOwnedByUser()), cards.Count(static card => !card.IsOwnedByUser() && card.IsHireByUser(IsIgnoreMatchCount: false)));
        AnalyticsEvent.FPvpMatchMakingEvent(
            Role, I2Utility.GetTermValue(team._DisplayName), opponent.Values.TeamId!.Value, own.Values.BatPower ?? 0, own.Values.BowlPower ?? 0, opponent.Values.BatPower ?? 0, opponent.Values.BowlPower ?? 0,
            Of(Cricketer.Rarity.LEGENDARY), Of(Cricketer.Rarity.RARE), Of(Cricketer.Rarity.UNCOMMON), Of(Cricketer.Rarity.COMMON), hired, owned, 0, 0);

        int Of(Cricketer.Rarity rarity) => cards.Count(card => card.pCricketer!._Rarity == rarity);
    }

    /// <param name="button">With which the player leaves the result.</param>
    public static void MatchEnded(GamePlayVersusMode match, string button)
    {
        var (stats, boosters) = (new MatchStats(match.mScoreCard), match.Boosters);
        AnalyticsEvent.FPvpMatchEndEvent(
            "", Role, stats.GetMatchStat(BALLS_PLAYED), stats.GetMatchStat(WICKETS_SAVED), match.loseReason, stats.GetMatchStat(TOTAL_RUNS), button, match.mGameResult);
        AnalyticsEvent.FPvpMatchEndDetailsEvent(
            "", Role, boosters.TakenOf(eBoosterType.BONUS_BALL), Owned(RewardTypeEnum.eBoosterBonusBall), boosters.TakenOf(eBoosterType.DOUBLE_SCORE), Owned(RewardTypeEnum.eBoosterDoubleScore),
            boosters.TakenOf(eBoosterType.FREE_HIT), Owned(RewardTypeEnum.eBoosterFreeHit), stats.GetMatchStat(HALF_CENTURIES), stats.GetMatchStat(CENTURIES),
            stats.GetMatchStat(BALL_MISSED), stats.GetMatchStat(POWER_SHOT), stats.GetMatchStat(FOURRUNS), stats.GetMatchStat(SIXRUNS), match.mGameResult);
    }

    public static void Centuries(GamePlayVersusMode match)
    {
        var stats = new MatchStats(match.mScoreCard);
        AnalyticsEvent.Legendary_CenturiesEvent(
            0, "", stats.GetMatchStat(CENTURIES), stats.GetMatchStat(HALF_CENTURIES), stats.GetMatchStat(BALLS_PLAYED), 0, stats.GetMatchStat(FOURRUNS), stats.GetMatchStat(SIXRUNS),
            $"{GameMode.LOBBY}", $"{GameDifficulty.NOT_DEFINED}", 0, 0, 0, 0, 0);
    }

    /// <summary>
    /// The inventory is counted by store id, so the booster's reward type is translated first.
    /// </summary>
    private static int Owned(RewardTypeEnum booster) => Player.GetInventoryItemCount(StoreItems.IdOf(booster));
}
