using Framework.Ui;
using Game.Backend;

namespace Game.Pvp;

/// <summary>The board on which he stands. Who is about to change his league has an arrow.</summary>
public sealed class SeasonBoard : Component
{
    private const int RowsBelow = 3;

    public TableView _Rows = null!;

    /// <summary>Where those stand who go up, as long as the list is at its top.</summary>
    public Widget _Climbers = null!;

    private int? ownRow;

    /// <summary>His own rank; none while he isn't on the board.</summary>
    public int? Rank { get; private set; }

    public void Show(IReadOnlyList<GWPvpSeasonLB> rows, PvpSeasonDetailData league, bool isLastRound)
    {
        var own = rows.ToList().FindIndex(static row => row.local_user);
        Rank = own >= 0 ? rows[own].rank : null;
        ownRow = own >= 0 ? Math.Min(own + RowsBelow, rows.Count - 1) : null;
        _Rows.Show(rows, row => CellsOf(row, isLastRound ? null : MarkOf(row.rank, league)), static row => row.local_user);
        ScrollToOwn();
    }

    public void ScrollToOwn()
    {
        if (ownRow is { } row)
            _Rows._TableRows.ScrollTo(row);
    }

    public void ScrollToClimbers() => _Rows._TableRows.ScrollTo(0);

    private static string?[] CellsOf(GWPvpSeasonLB row, string? mark) =>
        [mark, $"{row.rank}", row.displayname, row.country, row.isBot ? I2Utility.GetTermValue("KEY_EVENT_COMPUTER") : "", $"{row.trophy}"];

    private static string? MarkOf(int rank, PvpSeasonDetailData league) =>
        rank <= league.PromotionCount ? "icons/leagues/up" : rank >= league.FirstDemotedRank ? "icons/leagues/down" : null;
}
