/*
 * Sets up a world with the table store and the profile, and gathers every logged message above
 * Info in Complaints. WithEverythingRead takes the groups one after another through Fetch, which
 * ticks the world until the group reports that it is ready. Dispose ends the listening on the
 * shared log, so whoever creates an instance has to dispose it.
 */
using Framework;
using Game.Data;
using Game.Launch;

namespace Game.Tests.Data;

/// <summary>A game that has read all its tables, and what it complained about meanwhile.</summary>
internal sealed class GameTables : IDisposable
{
    private readonly World world = Startup.CreateWorld(seed: 1);

    public GameTables()
    {
        // Listening starts before the store exists, so complaints made while it is being added are
        // caught; those from creating the world are not.
        Log.Written += Listen;
        Store = new SceneObject("Tables").AddComponent<StaticGameData>();
        Store.Object.AddComponent<ProfileManager>();
    }

    public StaticGameData Store { get; }

    public List<string> Complaints { get; } = [];

    public static GameTables WithEverythingRead()
    {
        var tables = new GameTables();
        tables.Fetch(tables.Store.FetchInitiaLaunchData, tables.Store.FetchInitiaLaunchDataSuccess);
        tables.Fetch(tables.Store.FetchEventRelatedData, tables.Store.FetchEventRelatedDataSuccess);
        tables.Fetch(tables.Store.FetchLegendaryRelatedData, tables.Store.FetchLegendaryRelatedDataSuccess);
        tables.Fetch(tables.Store.FetchBallphysicsRelatedData, tables.Store.FetchBallphysicsDataSuccess);
        tables.Fetch(tables.Store.FetchPvPRelatedData, tables.Store.FetchPvPRelatedDataSuccess);
        tables.Fetch(tables.Store.FetchLobbyRelatedData, tables.Store.FetchLobbyRelatedDataSuccess);
        tables.Fetch(tables.Store.FetchPvpEsportsRelatedData, tables.Store.FetchPvpEsportsRelatedDataSuccess);
        tables.Fetch(tables.Store.FetchBeforeAnyModeClickRelatedData, tables.Store.FetchBeforeAnyModeClickRelatedDataSuccess);
        tables.Fetch(tables.Store.FetchBeforeClickSeasonEventTileRelatedData, tables.Store.FetchBeforeClickSeasonEventTileRelatedDataSuccess);
        tables.Fetch(tables.Store.FetchBeforeClickPvpLobbyTileRelatedData, tables.Store.FetchBeforeClickPvpLobbyTileRelatedDataSuccess);
        tables.Fetch(tables.Store.FetchBeforeClickRewardVideoTileRelatedData, tables.Store.FetchBeforeClickRewardVideoTileRelatedDataSuccess);
        // Started without a wait, since no ready check goes with it; the timeline below is loaded
        // by a plain call too.
        tables.Store.FetchTournamentQMRelatedData();
        tables.Fetch(tables.Store.FetchCharacterVariationRelatedData, tables.Store.FetchCharacterVariationDataSuccess);
        tables.Store.LoadTimelineDB();
        return tables;
    }

    /// <summary>Starts a group and waits until it is ready, as every screen does.</summary>
    public void Fetch(Action start, Func<bool> isReady)
    {
        start();
        // Readiness is asked before the first tick, so a group that is ready at once costs none.
        // After 600 ticks the test fails with the name of the method that was started.
        for (var ticks = 0; !isReady(); ticks++)
        {
            Assert.True(ticks < 600, $"{start.Method.Name} isn't ready after ten seconds.");
            world.Tick();
        }
    }

    public void Dispose() => Log.Written -= Listen;

    private void Listen(LogLevel level, string message)
    {
        if (level != LogLevel.Info)
            Complaints.Add(message);
    }
}
