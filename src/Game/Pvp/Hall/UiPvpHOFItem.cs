/*
 * Fills the podium for both the tiles and the hall of fame page. ShowPodium numbers the first
 * three entries from 0, and that place picks the cup, so the list has to come with the best first.
 */
using Framework.Ui;
using Game.Backend;

namespace Game.Pvp;

/// <summary>One of the three best of a season.</summary>
public sealed class UiPvpHOFItem : Component
{
    public const int Podium = 3;

    /// <summary>
    /// Indexed by place, so it needs at least as many cups as Podium says.
    /// </summary>
    private static readonly string[] Cups = ["cup_gold", "cup_silver", "cup_bronze"];

    public Picture _Cup = null!;
    public Label _Name = null!;
    public Label _Country = null!;
    public Label _Score = null!;

    public static void ShowPodium(Rows places, IEnumerable<GWPvpHOF> hall) =>
        places.Show(hall.Take(Podium).Index(), static (UiPvpHOFItem item, (int Place, GWPvpHOF Best) winner) => item.SetData(winner.Place, winner.Best));

    private void SetData(int place, GWPvpHOF best)
    {
        _Cup.Source = $"pictures/trophies/{Cups[place]}";
        (_Name.Text, _Country.Text) = (best.displayname, best.country);
        _Score.Text = best.score.InFigures();
    }
}
