using Game.Match;
using Game.Modes;

namespace Game.Launch;

/// <summary>A match of the season against others, without the season: for looking at it, tests and measurements.</summary>
public sealed record StagedRace : IWayIn
{
    private const int India = 1;
    private const int Australia = 2;
    private const int BoostersOfEach = 3;

    public GameMode Mode { get; init; } = GameMode.PVP;

    public int Overs { get; init; } = 3;

    /// <summary>What the rival ends on.</summary>
    public int Runs { get; init; } = 30;

    public int Wickets { get; init; } = 2;

    /// <summary>Its overs, counted from 1; or −1 and how many the player may call.</summary>
    public int[] PowerPlay { get; init; } = [-1, 1];

    public int Boosters { get; init; } = 2;

    /// <summary>The player's first, which explains itself.</summary>
    public bool IsFirst { get; init; }

    /// <summary>His balls come from elsewhere, and none by themselves.</summary>
    public bool IsRivalLive { get; init; }

    public void Enter()
    {
        Choose();
        MatchScene.LoadAtOnce();
    }

    /// <summary>Makes it the match that is played next.</summary>
    public void Choose()
    {
        var (data, player) = (StaticGameData.Instance, ProfileManager.Instance);
        if (Veteran.MayBeMade)
            Veteran.Make();
        data.FetchBeforeAnyModeClickRelatedData();
        data.FetchBeforeClickPvpLobbyTileRelatedData();
        data.FetchPvPRelatedData();
        data.FetchLobbyRelatedData();
        if (Veteran.MayBeMade)
            GiveBoosters(player);
        if (IsFirst)
            player.SavePvpModeFtue(1);
        VersusMatchData race = Mode == GameMode.PVP ? new PvpModeMatchData() : new LobbyModeMatchData();
        (race._PlayerTeamId, race._OpponentTeamId, race._PlayerName, race._RivalName) = (India, Australia, player.GetUserName(), "Tamsin");
        (race._BallsToPlay, race._TargetScore, race._OpponentWicketLost) = (Overs * CurrentOver.BallsInOver, Runs, Wickets);
        (race._StadiumSceneName, race._PowerPlay, race._BoosterPerMatch, race._IsNewMatch) = ("Tarnwick_stadium", PowerPlay, Boosters, true);
        race._IsRivalLive = IsRivalLive;
        (player.mCurrGameMode, player.mCurrPlayingMatchData) = (Mode, race);
        MatchUnderWay.Begin(race);
    }

    private static void GiveBoosters(ProfileManager player)
    {
        var items = StaticGameData.Instance.pGlobalDataInstance;
        foreach (var item in (int[])[items._StoreItemIdForBoosterFreeHit, items._StoreItemIdForBoosterDoubleScore, items._StoreItemIdForBoosterBonusBall])
            player.AddItemToInventory(item, BoostersOfEach);
    }
}
