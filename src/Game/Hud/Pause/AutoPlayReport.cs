/*
 * Turns an auto-play into the names under which its advert is booked and its analytics event is
 * sent. It works out everything from the match and the simulation type it was built with. One
 * private table, keyed by length, feeds the season's placement, the season's advert name and the
 * kind in every event, so a new length needs its row there. The event call is then picked by game
 * mode.
 */
using Game.Match;
using Game.Services;
using static Game.Modes.SimulatorUtility;
using static Game.Modes.SimulatorUtility.eSimulationType;
using static Game.Services.AdsManager;
using static Game.Services.AdsManager.AdsPlacementName;

namespace Game.Hud;

/// <summary>What advertising and analytics call an auto-play.</summary>
internal readonly struct AutoPlayReport(GamePlayBase match, eSimulationType type)
{
    /// <summary>Where its video is booked; the quick modes have no place for every length.</summary>
    public AdsPlacementName? Placement => (match.pGameMode, type) switch
    {
        (GameMode.SEASON, _) => Names.InSeason,
        (_, ONE_OVER) => Dummy_RV,
        (GameMode.QUICK_MATCH, FIVE_OVERS) => QM_AutoPlay5,
        (GameMode.TOURNAMENTS, FIVE_OVERS) => TM_AutoPlay5,
        (GameMode.LIVETOURNAMENT_EVENT, FIVE_OVERS) => Event_Autoplay5,
        _ => null,
    };

    /// <summary>
    /// Outside a season this is the name of the placement itself, so five overs in a quick match
    /// give "QM_AutoPlay5". Where there is no placement the result is empty text, not null.
    /// </summary>
    public string AdvertName => match.pGameMode == GameMode.SEASON ? Names.Advert : Placement?.ToString() ?? "";

    /// <summary>
    /// Ten overs share the row of five, so in the event only the number of overs tells them apart.
    /// </summary>
    private (string Kind, string Advert, AdsPlacementName InSeason) Names => type switch
    {
        ONE_OVER => ("One_Over", "Autoplay_Oneover", AutoPlay_1),
        THREE_OVER => ("Three_Overs", "Autoplay_Threeovers", AutoPlay_3),
        FIVE_OVERS or TEN_OVERS => ("Five_Overs", "Autoplay_Fiveovers", AutoPlay_5),
        FULL_INNINGS => ("Full_Innings", "Autoplay_Fullinnings", AutoPlay_Inning),
        _ => ("Custom_Over", "Autoplay_Custom", AutoPlay_Custom),
    };

    public void FireAutoPlayEvent(int overs)
    {
        // The cast throws for match data of another kind, so this may only be called in a match of
        // two innings.
        var data = (TwoInningsMatchData)match.pCurrMatchData;
        var after = match.mScoreCard.mScore.mBall == 0 ? "From_Begining" : match.mScoreCard.mScore.Overs;
        var (own, other) = (I2Utility.GetTermValue(match.pBattingTeam._CountryShortName), I2Utility.GetTermValue(match.pBowlingTeam._CountryShortName));
        // The pair starts as batting side, then bowling side. While the player bowls, the batting
        // side is the opponent, hence the swap.
        if (data._currentGamePlayMode == GamePlayMode.BOWLING)
            (own, other) = (other, own);
        switch (match.pGameMode)
        {
            case GameMode.SEASON:
                AnalyticsEvent.Tournament_Autoplay(data._MatchIndexInFixture, Names.Kind, overs, after, own, other);
                break;
            case GameMode.QUICK_MATCH:
                AnalyticsEvent.QMAutoplayEvent(data._MatchIndexInFixture, Names.Kind, overs, after, own, other);
                break;
            case GameMode.LIVETOURNAMENT_EVENT:
                AnalyticsEvent.LiveTournament_AutoplayEvent(Names.Kind, overs, after, own, other, StaticGameData.Instance.pIsTossDecision.ToString());
                break;
            default:
                var (series, journey) = ModeFacts.Now.Tournament();
                AnalyticsEvent.QMTournamentAutoplayEvent(journey, "", series.ToString(), data._MatchIndexInFixture, Names.Kind, overs, after, own, other, "");
                break;
        }
    }
}
