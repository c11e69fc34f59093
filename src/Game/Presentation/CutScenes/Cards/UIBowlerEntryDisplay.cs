using Framework.Ui;

namespace Game.Presentation.CutScenes;

/// <summary>A small card that drops down to name the bowler.</summary>
public sealed class UIBowlerEntryDisplay : Component
{
    public Label _Header = null!;
    public Label _BowlerName = null!;
    public Label _BowlerType = null!;

    /// <summary>Whoever shows the card grows this from its upper edge.</summary>
    public Widget dropDown = null!;

    public void setInfo(string header, string bowlerName, string bowlerType) => (_Header.Text, _BowlerName.Text, _BowlerType.Text) = (header, bowlerName, bowlerType);
}
