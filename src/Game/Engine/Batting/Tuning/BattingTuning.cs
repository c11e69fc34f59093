namespace Game.Engine;

/// <summary>The batting tuning that came with the game. It holds whenever tuning from outside is missing or bad.</summary>
public static class BattingTuning
{
    /// <summary>
    /// The bat is up and the foot on its way before the batsman knows where he wants the ball: only the last part of
    /// a stroke waits for the player, and it takes as long for each. So he learns one rhythm.
    /// </summary>
    private const float LongestSwing = 0.165f;

    private static readonly Lazy<ShotClip[]> Clips = new(() => Rows<ShotClip>("clips/batting.json"));
    private static readonly Lazy<ShotRow[]> Shots = new(() => Rows<ShotRow>("tuning/shots.json"));
    private static readonly Lazy<BattingAIDataHolder.BattingAIShotData[]> ShotTable = new(() => [.. Shots.Value.Select(ShotData)]);
    private static readonly Lazy<BattingShotOutputHolder> Tuning = new(LoadTuning);
    private static readonly Lazy<ComputerHabits> Errors = new(() => Record<ComputerHabits>("tuning/computer.json"));
    private static readonly Lazy<AutoPlayTable> AutoPlayed = new(() => Record<AutoPlayTable>("tuning/auto_play.json"));

    public static BattingShotOutputHolder BuiltIn => Tuning.Value;

    public static ComputerHabits Habits => Errors.Value;

    public static AutoPlayTable AutoPlay => AutoPlayed.Value;

    /// <summary>The timing table as it came with the game.</summary>
    public static TimingDataHolder TimingTable =>
        new() { _ListBattingTimingData = [.. Rows<TimingDataHolder.BattingTimingData>("tables/TimingMeterDataDB.json")] };

    public static ShotSelectionData NewSwipeZones() => new() { _Zones = Rows<ShotSelectionData.Zone>("tuning/zones.json") };

    public static WKDataHolder NewKeeperTable() => new() { _List_WK_Anim_Data = [.. Rows<WKDataHolder.WKAnimData>("tuning/keeper.json")] };

    /// <summary>A shot table of its own for a kind of batsman: the table remembers the shot being played.</summary>
    public static BattingAIDataHolder NewShotTable() =>
        new() { _List_Batting_AI_Shot_Data = [.. ShotTable.Value] };

    private static BattingAIDataHolder.BattingAIShotData ShotData(ShotRow row)
    {
        var clip = ClipOf(row.Shot);
        return new BattingAIDataHolder.BattingAIShotData
        {
            ShotName = clip.Name,
            Term = "SHOT_" + clip.Name,
            PerfectShotTime = MathF.Min(clip.ContactAt, LongestSwing),
            PerfectShotPos = clip.ContactPoint,
            PerfectNormlizedTime = clip.ContactAt / clip.Seconds,
            ClipSeconds = clip.Seconds,
            IsFlat = clip.IsFlat,
            MinSortPercentage = row.From,
            MaxFullPercentage = row.To,
        };
    }

    /// <summary>A shot whose clip doesn't exist is played as the first one, the plain defence.</summary>
    internal static ShotClip ClipOf(string shot)
    {
        if (Array.Find(Clips.Value, clip => clip.Name == shot) is { } found)
            return found;
        Log.Warning($"There is no batting clip {shot}: {Clips.Value[0].Name} is played for it.");
        return Clips.Value[0];
    }

    private static BattingShotOutputHolder LoadTuning()
    {
        var tuning = Record<BattingShotOutputHolder>("tuning/batting.json");
        var strokes = Record<Strokes>("tuning/strokes.json");
        tuning._ListBattingForceDataHolder = [.. Shots.Value.Select((row, index) => ForceTable.Row(index, row, strokes))];
        return tuning;
    }

    private static T Record<T>(string path) => JsonHelper.RecordFromJson<T>(File.ReadAllText(ContentFolder.PathOf(path)))!;

    private static T[] Rows<T>(string path) => JsonHelper.FromJson<T>(File.ReadAllText(ContentFolder.PathOf(path)))!;
}
