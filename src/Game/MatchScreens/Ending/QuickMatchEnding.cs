using Game.Match;
using static Game.Services.ShowInterstitialScript;

namespace Game.MatchScreens;

/// <summary>A screen of the winner or the loser follows, with the rewards.</summary>
internal sealed class QuickMatchEnding : FullMatchEnding
{
    protected override AdPlacementNames Advert => GameManager.pGameMode switch
    {
        GameMode.TOURNAMENTS => AdPlacementNames.TM_MatchEnd,
        GameMode.LIVETOURNAMENT_EVENT => AdPlacementNames.Event_Match_End,
        _ => AdPlacementNames.QM_MatchEnd,
    };

    protected override void GoOn(bool hasWon, MatchScreenRoot root) => ((UIGameQMT)root).ShowResult(hasWon);
}
