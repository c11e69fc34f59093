using Game.Home;

namespace Game.Tournaments;

/// <summary>Lets the home screen tell of a new rank and of the first tournament.</summary>
public sealed class CupNews : PlayerSingleton<CupNews>
{
    private static ProfileManager Player => ProfileManager.Instance;

    protected override void Created()
    {
        base.Created();
        Greetings.NewRank.ToldBy(static () => Player.IsRankUpPending, QMTLevelUpPopup.Announce);
        Greetings.Welcome.ToldBy(static () => !Player.isGameOffline && !Player.GetIsQMTWelcomPopupShown() && TournamentKinds.FirstOpen != null, QMTModeRewardPopup.Welcome);
    }
}
