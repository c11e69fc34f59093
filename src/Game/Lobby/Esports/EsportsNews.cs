/*
 * Answers the home screen when it wants news of the unlocked e-sports entry. Tell asks the manager
 * for the tournament, and Took turns the outcome into news. Times go out as delegates, so they are
 * worked out when read; with neither a tournament nor a known next start, nothing is told.
 */
using Game.Home;

namespace Game.Lobby;

/// <summary>Tells the home screen how long the tournament of the week goes on, or when the next begins.</summary>
public sealed class EsportsNews : PlayerSingleton<EsportsNews>
{
    private static PvpEsportsFrameworkManager Manager => PvpEsportsFrameworkManager.Instance;

    protected override void Created()
    {
        base.Created();
        HomeNews.Wanted.Add(Tell);
    }

    private void Tell(HomeEntry asked)
    {
        if (asked == HomeEntries.Esports && !asked.IsLocked)
            Manager.RequestForPvpEsportsTournament(this, Took);
    }

    private void Took(ResponseTypeEnum outcome)
    {
        // The pattern keeps this one tournament for the delegate, which goes on reading it even
        // after the manager has fetched another.
        if (outcome == ResponseTypeEnum.eSuccess && Manager.mRunningPvpEsportsTournament is { } running)
            HomeNews.Tell(HomeEntries.Esports, new ModeNews(I2Utility.GetTermValue("KEY_ESPORTS_WEEKLY")) { TimeLeft = () => running.TimeLeft });
        else if (Manager.NextBeginsIn != null)
            HomeNews.Tell(HomeEntries.Esports, new ModeNews(I2Utility.GetTermValue("KEY_ESPORTS_WEEKLY")) { When = ModeNews.Stage.ToCome, TimeLeft = static () => Manager.NextBeginsIn ?? default });
    }
}
