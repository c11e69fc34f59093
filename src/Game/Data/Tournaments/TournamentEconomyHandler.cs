/*
 * Loads three tables when the manager is created: the ranks, the tournaments and the match
 * rewards. Each is tried first as a remote value and then as a content file, and it must parse and
 * pass its own check to be taken. If both fail, the table is empty and the player gets a damage
 * notice, so readers must cope with missing rows. The ranks are also turned round into a lookup
 * from tournament to rank.
 */
using System.Text.Json;
using Game.App.Screens;
using Game.Services;

namespace Game.Data;

/// <summary>What quick matches and tournaments cost and pay, and what each rank opens. Read once in a run.</summary>
public sealed partial class TournamentEconomyHandler : Manager<TournamentEconomyHandler>
{
    private const string Folder = "Tournaments/Economy";
    private const int RankOfIslandLeague = 4;

    /// <summary>A row a rank, from 0.</summary>
    public List<TournamentProgressionInfo> TournamentProgressionDatas { get; private set; } = [];

    /// <summary>The rank that opens a tournament.</summary>
    public Dictionary<TournamentType, int> TournamentProgressionUnlockDatas { get; } = [];

    public Dictionary<TournamentType, TournamentProductInfo> TournamentProductInfoDict { get; private set; } = [];

    /// <summary>In the order of <see cref="MatchRewardsIds"/>.</summary>
    public List<MatchRewards> QMTMatchRewards { get; private set; } = [];

    public void LoadData()
    {
        // The rows are used by position as well as by RankId: a player of rank 2 gets the modes of
        // the first three rows, so they must stand in rank order from 0.
        TournamentProgressionDatas = Read<TournamentProgressionInfo>("KEY_TOURNAMENT_PROGRESSION_V3", "TournamentProgression", AreSoundRanks);
        TournamentProgressionUnlockDatas.Clear();
        foreach (var rank in TournamentProgressionDatas)
        {
            // Done before the loop below, so that the league gets its entry in the lookup like the
            // modes the table names.
            if (rank.RankId == RankOfIslandLeague)
                rank.ModesToUnlock.Add(TournamentType.ISLAND_LEAGUE);
            foreach (var type in rank.ModesToUnlock)
                TournamentProgressionUnlockDatas[type] = rank.RankId;
        }

        // The check comes before ToDictionary, which throws on a repeated key.
        TournamentProductInfoDict = Read<TournamentProductInfo>("KEY_TOURNAMENT_INFO_V3", "TournamentInfo", static rows => AreUnique(rows.Select(static row => row.TournamentID)))
            .ToDictionary(static row => row.TournamentID);
        // At least 11 rows, so that each id from 0 to 10 has a place in the list. Only the count
        // is checked, not the order.
        QMTMatchRewards = Read<MatchRewards>("KEY_QMT_MATCH_REWARDS", "MatchRewards", static rows => rows.Count > (int)MatchRewardsIds.Autoplaybonus);
    }

    /// <summary>What the player's rank has opened, the newest first.</summary>
    public List<TournamentType> GetUnlockedTournamentsAtCurrentRank() =>
        [.. TournamentProgressionDatas.Take(ProfileManager.Instance.GetTournamentCurrRank() + 1).Reverse().SelectMany(static rank => rank.ModesToUnlock)];

    protected override void Created()
    {
        base.Created();
        LoadData();
    }

    /// <summary>
    /// The league is appended because LoadData adds it later; a table that already has it fails
    /// here instead of holding it twice.
    /// </summary>
    private static bool AreSoundRanks(List<TournamentProgressionInfo> ranks) =>
        AreUnique(ranks.SelectMany(static rank => rank.ModesToUnlock).Append(TournamentType.ISLAND_LEAGUE));

    /// <summary>
    /// Add returns false for a value already in the set, which ends All with false. No types at all
    /// pass.
    /// </summary>
    private static bool AreUnique(IEnumerable<TournamentType> types) => types.All(new HashSet<TournamentType>().Add);

    /// <summary>The table from afar, a bare array; when there is none that can be used, the game's own.</summary>
    private static List<T> Read<T>(string remoteKey, string file, Func<List<T>, bool> isSound)
    {
        var remote = RemoteConfigHandler.GetValue(remoteKey);
        return (remote == null ? null : Usable(remoteKey, () => JsonHelper.RecordFromJson<List<T>>(remote), isSound))
            ?? Usable($"{Folder}/{file}.json", () => JsonHelper.FromJson<T>(ContentFiles.Read(Folder, file))?.ToList(), isSound)
            ?? None<T>(file);
    }

    private static List<T> None<T>(string file)
    {
        DamageNotice.TellSoon($"{Folder}/{file}.json");
        return [];
    }

    /// <summary>
    /// Gives null for a table that can't be used, which sends Read on to its next source. Only a
    /// JsonException is caught; other failures of parsing or reading go up to the caller.
    /// </summary>
    private static List<T>? Usable<T>(string source, Func<List<T>?> parse, Func<List<T>, bool> isSound)
    {
        try
        {
            // The list pattern turns away both null and an empty list. The exception thrown here
            // is caught just below, so bad rows are logged in the same way as bad JSON.
            return parse() is [_, ..] rows && rows.TrueForAll(static row => row != null) && isSound(rows) ? rows : throw new JsonException("Rows are missing or doubled.");
        }
        catch (JsonException problem)
        {
            Log.Error($"{source} can't be used: {problem.Message}");
            return null;
        }
    }
}
