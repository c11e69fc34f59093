/*
 * Lists the leagues as tiles, in the order in which they are handed over. The player's own is
 * found by comparing tier_id with own, and stands out by a marker and another card.
 */
using Framework.Ui;

namespace Game.Pvp;

/// <summary>All leagues from the lowest up, each with what its first rank wins.</summary>
public sealed class UiPvpLeagueProgression : Component
{
    public Rows _Tiles = null!;

    public void SetData(IReadOnlyList<PvpSeasonDetailData> leagues, int own) =>
        _Tiles.Show(leagues, (LeagueTile tile, PvpSeasonDetailData league) => tile.Show(league, league.tier_id == own));
}

public sealed class LeagueTile : Component
{
    public Picture _Badge = null!;
    public Label _Name = null!;
    public Label _Ground = null!;
    public Label _Length = null!;
    public SceneObject _Here = null!;
    public PrizeIcons _FirstPrize = null!;

    public void Show(PvpSeasonDetailData league, bool isOwn)
    {
        _Badge.Source = LeagueBadge.Of(league.tier_id);
        (_Name.Text, _Ground.Text) = (league.tier_name, league.division_name);
        _Length.Text = I2Utility.Format("KEY_PVP_OVERS", league.FullOvers);
        _Here.IsActive = isOwn;
        // The first block of the round's rewards stands for the first rank. A league without
        // rewards gets an empty row of prizes.
        _FirstPrize.Show(league.RoundRewards.FirstOrDefault()?._RewardBlockList ?? []);
        // The tile has to have a Widget beside it, whose box is replaced on each call, so a reused
        // tile loses its old highlight.
        GetComponent<Widget>()!.Box = World.Current.Ui.Theme.Box(isOwn ? "card-on" : "card");
    }
}
