using Framework.Ui;
using Game.Match;

namespace Game.Presentation.CutScenes;

/// <summary>The card of a batsman who walks in.</summary>
public sealed class UIBatsmanEntryDataInfo : Component
{
    public Label _PlayerName = null!;
    public Label _PlayerHandType = null!;
    public Label _PlayerStatsValue = null!;
    public Picture _PlayerImage = null!;
    public Picture _PlayerRarity = null!;

    /// <param name="batsman">Who comes in.</param>
    /// <param name="picture">The picture of his card, if the player owns him as one. The quick modes have no cards.</param>
    public void SetInfo(BatsMan batsman, string? picture = null)
    {
        var cricketer = batsman.mAssignedCricketer;
        _PlayerName.Text = cricketer._Name;
        _PlayerHandType.Text = $"{cricketer._BattingHand} HAND";
        _PlayerStatsValue.Text = $"{cricketer._BaseBattingPower}";
        if (picture == null || GameManager.pGameMode.IsQuickMatch())
            return;
        _PlayerImage.Source = picture;
        ResourceManager.Instance.SetSprite("atlas_card0", "Atlas_Card0", cricketer._Rarity.ToString().ToLowerInvariant(), _PlayerRarity);
    }
}
