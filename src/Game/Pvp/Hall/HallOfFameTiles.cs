using Framework.Ui;
using Game.Backend;

namespace Game.Pvp;

/// <summary>The three best of this season; for those who can't be among them yet, of the one before.</summary>
public sealed class HallOfFameTiles : Component
{
    public Label txtHOFTitle = null!;
    public Rows HOFItemList = null!;

    private static PvpSeasonFrameworkManager Season => PvpSeasonFrameworkManager.Instance;

    public void Show(bool isTopLeague)
    {
        if (isTopLeague)
            Season.RequestForCurrentSeasonHOF(this, hall => Fill("KEY_PVP_HOF_TOP_PLAYERS_OF_THIS_SEASON", hall));
        else
            Season.RequestForAllSeasonHOF(this, halls => Fill("KEY_PVP_HOF_WINNERS_OF_PREVIOUS_SEASON", halls is [var last, ..] ? last : null));
    }

    private void Fill(string title, GWPvpSeasonHOF? hall)
    {
        var best = hall?.hof ?? [];
        txtHOFTitle.Term = best.Count > 0 ? title : "KEY_PVP_HOF_COMINGSOON";
        UiPvpHOFItem.ShowPodium(HOFItemList, best);
    }
}
