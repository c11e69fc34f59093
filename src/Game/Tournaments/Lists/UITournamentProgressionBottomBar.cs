using Framework.Ui;
using Game.Services;
using static Game.Data.TournamentEconomyHandler;

namespace Game.Tournaments;

/// <summary>The ranks in a row, with what each brings and how far the player has come.</summary>
public sealed class UITournamentProgressionBottomBar : Component
{
    public Pager hScroller = null!;
    public Rows _Cells = null!;

    /// <summary>How many ranks it holds on either side of the player's.</summary>
    public int _Reach;

    /// <summary>Chat, photos, videos. One without an address is hidden.</summary>
    public SceneObject[] _Socials = [];

    private bool isStale;

    private static string[] Addresses => StaticGameData.Instance.pGlobalDataInstance is var links ? [links._chatURL, links._photosURL, links._videosURL] : [];

    /// <param name="i">From 1.</param>
    public void OnSocialsButtonClick(int i) => Browser.Open(Addresses[i - 1]);

    /// <summary>Only one rank tells its rewards at a time.</summary>
    public void HideAllInfoPanels(ProgressionCellEnhancedWidget sender)
    {
        foreach (var cell in Object.GetComponentsInChildren<ProgressionCellEnhancedWidget>().Where(cell => cell != sender))
            cell.HideInfoPanel();
    }

    protected override void Enabled() => isStale = true;

    protected override void Tick()
    {
        if (isStale)
            Show();
        isStale = false;
    }

    private void Show()
    {
        var (player, ranks) = (ProfileManager.Instance, TournamentEconomyHandler.Instance.TournamentProgressionDatas);
        var rank = player.GetTournamentCurrRank();
        var share = ranks.ElementAtOrDefault(rank + 1) is { } next ? player.GetTournamentXp() / (float)Math.Max(1, next.XPThreshold) : 1;
        var first = Math.Max(0, rank - _Reach);
        _Cells.Show(ranks.Take(first..(rank + _Reach + 1)), (ProgressionCellEnhancedWidget cell, TournamentProgressionInfo row) =>
            cell.SetData(row, isReached: row.RankId <= rank, row.RankId < rank ? 1 : row.RankId == rank ? share : 0));
        hScroller.JumpTo(rank - first);
        foreach (var (button, address) in _Socials.Zip(Addresses))
            button.IsActive = address.Length > 0;
    }
}
