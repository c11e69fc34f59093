/*
 * Shows one club with its selection border and hands a press back to whoever filled the tile;
 * before SetTeamData has run, a press does nothing.
 */
namespace Game.Tournaments;

/// <summary>The tile of one club of the league.</summary>
public sealed class LeagueTeamSelection : Component
{
    public UITeamDataWidget _Club = null!;
    public SceneObject _SelectionBorder = null!;

    private Action? pressed;

    public void SetTeamData(TeamDataContainer club, bool isSelected, Action onPress)
    {
        _Club.Show(club);
        (_SelectionBorder.IsActive, pressed) = (isSelected, onPress);
    }

    public void Press() => pressed?.Invoke();
}
