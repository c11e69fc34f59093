/*
 * Puts the season's own conditions around the rules of FullMatchRules. Revives are checked and
 * counted against one record held in the season data. Challenges are updated only after a ball
 * that has GoesOn set, and a result first adds the last innings to the series and then books the
 * match.
 */
using Game.Match;
using Game.Services;

namespace Game.Modes;

/// <summary>What a season adds to the rules: the fixture's limits on revives, its challenges, the best of the series, and the booking.</summary>
public sealed class SMStateApplyGameRule(int aStateId, GamePlaySeasonMode aGamePlay) : FullMatchRules(aStateId, aGamePlay)
{
    protected override bool MayRevive(int cricketerId)
    {
        var taken = aGamePlay.Season.GetSeasonModeReviveData();
        // A cricketer not revived yet isn't in the list: IndexOf gives -1, which
        // ElementAtOrDefault turns into a count of 0. The total is limited by the length of the
        // currency array, so three entries allow three revives.
        return taken._TotaoReviveCount < aGamePlay.Fixture.GetReviveRequiredCurrencyCount().Length
            && taken._SingleCricketerReviveCount.ElementAtOrDefault(taken._SingleCricketerId.IndexOf(cricketerId)) < aGamePlay.Season.MaxReviveForSingleCricketer;
    }

    protected override void CountRevive(int cricketerId)
    {
        var taken = aGamePlay.Season.GetSeasonModeReviveData();
        taken._TotaoReviveCount++;
        ReviveCounts.AddOne(taken._SingleCricketerId, taken._SingleCricketerReviveCount, cricketerId);
        aGamePlay.Season.SaveSeasonModeReviveData(taken);
    }

    protected override void BallStands(in BallVerdict ball)
    {
        if (ball.GoesOn)
            aGamePlay.UpdateChallengesDuringMatchProgression();
        base.BallStands(ball);
    }

    protected override void BookResult(GameResult result)
    {
        SeasonTotals.AddLastInnings(aGamePlay.Season, aGamePlay.mScoreCard, PlayerBats);
        aGamePlay.Book(hasWon: result == GameResult.WON);
    }

    protected override void OverEndIsShown() => AdsManager.Instance?.ShowInterstitial(ShowInterstitialScript.AdPlacementNames.PlayOff_OverEnd);
}
