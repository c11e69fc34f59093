using Game.Match;

namespace Game.Launch;

/// <summary>That match of the star's story, for a player who has come far enough. It costs no energy.</summary>
public sealed record StagedLegend(LegendaryPlace Place) : IWayIn
{
    public void Enter()
    {
        if (Veteran.MayBeMade)
            Veteran.Make();
        var (data, player) = (StaticGameData.Instance, ProfileManager.Instance);
        data.FetchBeforeAnyModeClickRelatedData();
        data.FetchLegendaryRelatedData();
        player.InitLegendaryProgressionData();
        player.SetIndex(Place.Set, Place.Item);
        (player.mCurrGameMode, player.mCurrPlayingMatchData) = (GameMode.LEGEND, Place.Match);
        MatchScene.LoadAtOnce();
    }
}
