using Framework.Ui;

namespace Game.Hud;

/// <summary>A place on the map, with or without a fielder.</summary>
public sealed class FieldSpot : Component
{
    public Widget _Fielder = null!;
    public Label _PlaceName = null!;

    public Control Control => GetComponent<Control>()!;

    public bool IsTaken
    {
        get => _Fielder.Object.IsActive;
        set => _Fielder.Object.IsActive = GetComponent<Draggable>()!.CanBeTaken = value;
    }
}
