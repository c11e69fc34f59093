namespace Game.Data;

/// <summary>Each series has a file of its own. The global settings name them, and they are read in that order.</summary>
public sealed partial class StaticGameData
{
    private int seriesRead = -1;

    public void FetchSeasonRelatedData()
    {
        if (seriesRead >= 0)
            return;
        seriesRead = 0;
        ReadNextSeries();
    }

    public bool FetchSeasonRelatedDataSuccess() => seriesRead == mGlobalDataInstance._SeasonDataFileName.Length;

    private void ReadNextSeries()
    {
        if (FetchSeasonRelatedDataSuccess())
            return;
        var file = mGlobalDataInstance._SeasonDataFileName[seriesRead];
        Reader.Read(new ContentTable<SeasonModeData>(file, FileDownloadCheckPoint.eSeasonCheckPoint, KeepSeason) { LeastRows = 1 }, _ =>
        {
            seriesRead++;
            ReadNextSeries();
        });
    }

    /// <summary>A file holds one season. Challenges that can't be understood refuse it here, not when a match begins.</summary>
    private static void KeepSeason(StaticGameData data, List<SeasonModeData> rows)
    {
        var season = rows.Take(1).ToArray();
        foreach (var fixture in season.SelectMany(row => row.FixtureDetails))
            data.ParsePlayOffChallengesData(fixture.ChallengeDetails);
        data.mSeasonModeData.AddRange(season);
        Array.ForEach(season, static row => row.Renew());
    }
}
