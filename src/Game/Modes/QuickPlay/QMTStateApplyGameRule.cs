/*
 * Supplies what FullMatchRules asks for in quick, tournament and live tournament matches.
 * Questions about revives go to a ReviveCounts bound to the match's slot, so they are counted per
 * slot. A decided tournament match is raised as a signal, and the end of an over or innings shows
 * the advert for the game mode.
 */
using Game.Match;
using Game.Services;
using static Game.Services.ShowInterstitialScript.AdPlacementNames;
using Placement = Game.Services.ShowInterstitialScript.AdPlacementNames;

namespace Game.Modes;

/// <summary>What a quick match adds to the rules: limits on revives, adverts, the tournament's table.</summary>
public sealed class QMTStateApplyGameRule(int aStateId, GamePlayQuickPlayMode aGamePlay) : FullMatchRules(aStateId, aGamePlay)
{
    /// <summary>A match of a tournament is decided, and no revive will change that. The tournament books it.</summary>
    public static readonly Signal<PlayedMatch> OnTournamentMatchDecided = new();

    /// <summary>
    /// Each mode played under these rules needs an entry, because the indexer throws for a missing
    /// key; without an AdsManager the lookup is skipped altogether.
    /// </summary>
    private static readonly Dictionary<GameMode, (Placement OverEnd, Placement InningsEnd)> Adverts = new()
    {
        [GameMode.QUICK_MATCH] = (QM_OverEnd, QM_InningsEnd),
        [GameMode.TOURNAMENTS] = (TM_OverEnd, TM_InningsEnd),
        [GameMode.LIVETOURNAMENT_EVENT] = (Event_Over_End, Event_InningsEnd),
    };

    private readonly ReviveCounts revives = new(aGamePlay.Slot.Id);

    protected override bool MayRevive(int cricketerId) => revives.Allow(cricketerId);

    protected override void CountRevive(int cricketerId) => revives.Add(cricketerId);

    protected override void BookResult(GameResult result)
    {
        StaticGameData.Instance.OfPlayer.bShowDiscountedPopupsOnMatchWin = true;
        if (aGamePlay.pGameMode == GameMode.TOURNAMENTS)
            OnTournamentMatchDecided.Raise(PlayedMatch.Of(aGamePlay.pCurrMatchData, aGamePlay.mScoreCard));
    }

    protected override void OverEndIsShown() => AdsManager.Instance?.ShowInterstitial(Adverts[aGamePlay.pGameMode].OverEnd);

    protected override void InningsIsClosed() => AdsManager.Instance?.ShowInterstitial(Adverts[aGamePlay.pGameMode].InningsEnd);
}
