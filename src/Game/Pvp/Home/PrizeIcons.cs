/*
 * Turns each reward block into a small icon with its amount, the icon being chosen by the type of
 * the reward.
 */
using Framework.Ui;

namespace Game.Pvp;

/// <summary>Prizes in little room: an icon and a count for each.</summary>
public sealed class PrizeIcons : Component
{
    public Rows _Prizes = null!;

    public void Show(IEnumerable<RewardBlock> prizes) => _Prizes.Show(prizes, static (PrizeIcon icon, RewardBlock prize) => icon.Show(prize));
}

public sealed class PrizeIcon : Component
{
    public Picture _Icon = null!;
    public Label _Count = null!;

    public void Show(RewardBlock prize)
    {
        _Icon.Source = SpriteManager.GetSprite(prize._Type);
        // A cricketer card gets no count; the label is emptied, so that no earlier text stays in
        // it.
        _Count.Text = prize._Type == RewardTypeEnum.eCricketerCard ? "" : prize._Value.InFigures();
    }
}
