/*
 * Builds the analytics lines of the career: choosing a team, entering, playing and ending matches,
 * rewards, revives and fielding. The methods chain onto Line as elsewhere in the class, and most
 * name the match through InSeason, which looks up the current season when the event is made.
 * Callers pass indexes counted from 0, and the events show them counted from 1. Some events put
 * the difficulty in position 17, just behind the six balances, so they must use Balances and not
 * AllBalances, which fills 17 and 18 itself.
 */
using Game.Match;
using static Game.Services.PlayerFacts;

namespace Game.Services;

/// <content>The career, whose series the events call tournaments.</content>
public static partial class AnalyticsEvent
{
    /// <summary>
    /// Null before there is a profile, without asking the static data; InSeason turns that into an
    /// empty text.
    /// </summary>
    private static SeasonModeData? Season => Profile == null ? null : StaticGameData.Instance.GetSeasonModeData();

    /// <summary>
    /// The brackets around the choice are needed, since a bare colon inside the braces would start
    /// a format. A premium team "Reds" gives "Reds.Premium".
    /// </summary>
    public static void TournamentTeamSelectionEvent(string team, bool isPremium, bool isTimeBased, string season) =>
        Line("Tournament_Selected_Team", $"{team}.{(isPremium ? "Premium" : "Regular")}", GetSeasonType(isTimeBased), season).Level().Balances().Send();

    public static void Tournament_Enter(string team, bool isTimeBased, string season, int tokens) =>
        Line("Tournament_Enter", team, GetSeasonType(isTimeBased), season, YesNo(ModeFacts.Now.IsSubscribed()))
            .Level().Sink().Balances(new(Tokens: tokens)).Send();

    public static void TournamentChallengeEvent(int matchIndex, bool isCompleted, string challenge, int points, int totalPoints) =>
        Line("Tournament_Challenge", InSeason(matchIndex), YesNo(isCompleted), challenge, points, totalPoints).Level().Balances().Send();

    /// <summary>
    /// The pack is named only for a subscriber. "Paid" says no more than that HasVipTrial is false,
    /// which also holds for a player without a subscription, so position 3 must be read together
    /// with the answer in 1.
    /// </summary>
    public static void TournamentSubscription(string screen, string placement)
    {
        var isSubscribed = ModeFacts.Now.IsSubscribed();
        var pack = isSubscribed ? $"Pack_{Global._StoreItemIdForVIPSubscriptionPack}" : "";
        Line("Tournament_Subscriptions", YesNo(isSubscribed), screen, ModeFacts.Now.HasVipTrial() ? "Trial" : "Paid", placement, pack)
            .Level().Source().Balances().Send();
    }

    /// <summary>
    /// Outside the season position 1 is empty and the rest keep their places. Without a profile the
    /// total is null, which is written as an empty text and not as 0.
    /// </summary>
    public static void EarnFanPoints(bool isSeason, int matchIndex, string source, int points) =>
        Line("Earn_Fan_Points", isSeason ? InSeason(matchIndex) : "", source, points, Profile?.GetCurrUserFanPoints()).Level().Source().Balances().Send();

    public static void Edit_Fielding(string fieldingType, string preset, string playType) =>
        Line("Edit_Fielding", fieldingType, preset, playType).Level().Balances().Send();

    public static void FieldingFTUE(string step) => Line("Fielding_FTUE", step).Level().Balances().Send();

    public static void Tournament_Autoplay(int matchIndex, string kind, int overs, string after, string ownTeam, string opponent) =>
        Line("Tournament_Autoplay", InSeason(matchIndex), kind, overs, after, ownTeam, opponent).Level().Balances().Send();

    /// <summary>
    /// Only a new game is marked as a sink; otherwise position 10 stays empty, though the coins and
    /// gems passed in are still written before their balances.
    /// </summary>
    public static void TournamentMatchStartEvent(
        int matchIndex, GamePlayMode side, string ownTeam, string opponent, int target, string timeLeft, bool isNewGame, string difficulty, int gems,
        int coins)
    {
        Line("Tournament_Match_Start", InSeason(matchIndex), Teams(side, ownTeam, opponent), target, timeLeft)
            .Level().Sink(isNewGame).Balances(new(Coins: coins, Gems: gems)).At(17, difficulty).Send();
        // Called for the coins alone, on each start and also when they are 0.
        FBSpendIngameCurrencyEvent("Tournament_Match_Start", "coins", coins);
    }

    /// <summary>
    /// The fours and sixes go to position 7, where the event for the end of a match has them too; 2
    /// and 4 to 6 stay empty.
    /// </summary>
    public static void TournamentOverDetailsEvent(int matchIndex, int wides, int noBalls, int fours, int sixes) =>
        Line("Tournament_Over_Details", InSeason(matchIndex), "", $"{wides}.{noBalls}").At(7, $"{fours}.{sixes}").Level().Source().Balances().Send();

    /// <summary>
    /// All positions from 1 to 17 are filled, so another value would have to be joined to an
    /// existing one or go to 18 or later. A target of 151 and 148 runs give "151.148" in position
    /// 3.
    /// </summary>
    public static void TournamentMacthEndEvent(
        int matchIndex, GamePlayMode side, string ownTeam, string opponent, int target, int runs, int balls, int wickets, string lossReason,
        int revives, int missed, int powerShots, int fours, int sixes, string result, string difficulty, int xp, int gems, int coins) =>
        Line("Tournament_Match_End", InSeason(matchIndex), Teams(side, ownTeam, opponent), $"{target}.{runs}", $"{balls}.{wickets}", $"{lossReason}.{revives}")
            .From(6, [$"{missed}.{powerShots}", $"{fours}.{sixes}", result]).Level().Source().Balances(new(xp, Coins: coins, Gems: gems)).At(17, difficulty).Send();

    public static void TournamentMacthEndDetailsEvent(
        int matchIndex, GamePlayMode side, string ownTeam, string opponent, int dropped, int catches, int reviews, string difficulty) =>
        Line("Tournament_Match_End_Details", InSeason(matchIndex), Teams(side, ownTeam, opponent), $"{dropped}.{catches}", reviews)
            .Level().Balances().At(17, difficulty).Send();

    public static void TournamentForefitMatchPopUpEvent(string choice, int matchIndex, int target, int balls) =>
        Line("Tournament_Forefit_Match_PopUp", choice, InSeason(matchIndex), target, balls).Level().Balances().Send();

    public static void TournamentSetRewardEvent(
        int setIndex, string kind, string reward, int quantity, int coins, int gems, int xp, int tokens, int milestone, int points, int totalPoints) =>
        Line("Tournament_Set_Reward", InSeason(setIndex), kind, reward, quantity, milestone, points, totalPoints)
            .Level().Source().Balances(new(xp, Coins: coins, Gems: gems, Tokens: tokens)).Send();

    /// <summary>
    /// Counts as a sink only if something was paid: 0 gems and 2 tokens mark it, 0 and 0 leave
    /// position 10 empty.
    /// </summary>
    public static void TournamentRevivePopUpEvent(
        int matchIndex, int runsLeft, int ballsLeft, int revive, string decision, string paidWith, string batsman, int gems, int tokens) =>
        Line("TournamentRevive_PopUp", InSeason(matchIndex), runsLeft, ballsLeft, revive, decision, paidWith, batsman)
            .Level().Sink(gems != 0 || tokens != 0).Balances(new(Gems: gems, Tokens: tokens)).Send();

    public static void TournamentTossEvent(int matchIndex, bool hasWon, string action)
    {
        // A tournament has the same four parts as InSeason, with the third left empty, hence the
        // two dots: season 42 and index 2 give "42.3.." and then the type. If the match data is of
        // another kind, the text starts with the dot.
        var match = Mode switch
        {
            GameMode.SEASON => InSeason(matchIndex),
            GameMode.TOURNAMENTS => $"{(Profile?.mCurrPlayingMatchData as QMTModeMatchData)?._SeasonID}.{matchIndex + 1}..{ModeFacts.Now.Tournament().Type}",
            _ => "",
        };
        Line("Tournament_Toss", match, YesNo(hasWon), action).Standing(Level + RankIfAny).AllBalances().Send();
    }

    /// <summary>
    /// Position 11 is emptied after Balances has filled it; the other way round the experience
    /// would come back.
    /// </summary>
    public static void TournamentFTUEEvent(string step, string colour) =>
        Line("Tournament_FTUE", step, colour, PlayerPrefsPlus.GetBool("KEY_IS_TOURNAMENT_FTUE_REPLAY")).Level().Balances().At(11, "").Send();

    private static string GetSeasonType(bool isTimeBased) => isTimeBased ? "Live_Play-Off" : "Series";

    /// <summary>
    /// Index 0 in a season 7 that isn't bound to time gives "7.1.Series." and then the name.
    /// </summary>
    private static string InSeason(int index) =>
        Season is { } season ? $"{season.SeasonId}.{index + 1}.{GetSeasonType(season.IsTimeBase)}.{season.SeasonName}" : "";
}
