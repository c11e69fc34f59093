using Framework.Ui;

namespace Game.Career;

/// <summary>A club at a glance: badge, name and strength. As a tile, it can be chosen.</summary>
public sealed class SeasonModeTeam : Component
{
    public Picture _TeamImg = null!;
    public Label _TeamNameText = null!;
    public Label _TeamBattingPowerText = null!;
    public Label _TeamBowlingPowerText = null!;
    public SceneObject? _SelectionBorder;

    /// <summary>The club is for subscribers, and the player is none.</summary>
    public SceneObject? _Padlock;

    private Action? pressed;

    public int _TeamID { get; private set; } = -1;

    public void SetTeamData(TeamDataContainer team, bool isSelected = false, bool isLocked = false, Action? onPress = null)
    {
        (_TeamID, pressed) = (team._TeamId, onPress);
        ResourceManager.Instance.SetSprite("atlas_teamlogo", "atlas_teamlogo", team._FlagId, _TeamImg);
        _TeamNameText.Text = I2Utility.GetTermValue(team._DisplayName);
        (_TeamBattingPowerText.Text, _TeamBowlingPowerText.Text) = (team.GetBattingStrength().InFigures(), team.GetBowlingStrength().InFigures());
        _SelectionBorder?.IsActive = isSelected;
        _Padlock?.IsActive = isLocked;
    }

    public void OnClick() => pressed?.Invoke();
}
