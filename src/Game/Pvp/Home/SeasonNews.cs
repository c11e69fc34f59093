using Game.Home;

namespace Game.Pvp;

/// <summary>Tells the home screen of the season, and lets it say how his last round has ended.</summary>
public sealed class SeasonNews : PlayerSingleton<SeasonNews>
{
    private static PvpSeasonFrameworkManager Season => PvpSeasonFrameworkManager.Instance;

    private static PvpModeGWData Record => StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData();

    protected override void Created()
    {
        base.Created();
        HomeNews.Wanted.Add(Tell);
        Greetings.SeasonRound.ToldBy(static () => RoundNews.Waiting != null, static () => UiPvpRewardPopup.TellThen(static () => { }));
    }

    protected override void Destroyed() => HomeNews.Wanted.Remove(Tell);

    private void Tell(HomeEntry asked)
    {
        if (asked != HomeEntries.Pvp || asked.IsLocked)
            return;
        // Who plays in it may have finished a round since he was last here.
        if (Record._CurrentMatchCount > 0)
            Season.Visit(this, (outcome, _) => Took(outcome));
        else
            Season.RequestForSeason(this, Took);
    }

    private void Took(ResponseTypeEnum outcome)
    {
        if (outcome == ResponseTypeEnum.eSuccess && Season.mPlayingSeason is { } season)
            HomeNews.Tell(HomeEntries.Pvp, new ModeNews(season.mSeasonName) { TimeLeft = () => season.TimeLeft, TopRewards = Season.League?.SeasonRewards.FirstOrDefault()?._RewardBlockList ?? [] });
    }
}
