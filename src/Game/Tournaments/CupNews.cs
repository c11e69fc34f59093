using Game.Home;

namespace Game.Tournaments;

/// <summary>Tells the home screen when the first tournament opens, and lets it greet the player with that and with a new rank.</summary>
public sealed class CupNews : PlayerSingleton<CupNews>
{
    protected override void Created()
    {
        base.Created();
        HomeNews.Wanted.Add(Tell);
        Greetings.NewRank.ToldBy(static () => QMTLevelUpPopup.IsDue, QMTLevelUpPopup.Announce);
        Greetings.Welcome.ToldBy(static () => QMTModeRewardPopup.IsDue, QMTModeRewardPopup.Welcome);
    }

    protected override void Destroyed() => HomeNews.Wanted.Remove(Tell);

    private static void Tell(HomeEntry asked)
    {
        if (asked != HomeEntries.Tournaments)
            return;
        var firstRank = TournamentEconomyHandler.Instance.TournamentProgressionUnlockDatas.Values.DefaultIfEmpty().Min();
        HomeNews.Tell(asked, TournamentKinds.FirstOpen == null ? [new ModeNews(I2Utility.Format("KEY_CUP_FIRST_OPENS", firstRank))] : []);
    }
}
