using Game.App.Screens;
using Game.Services;

namespace Game.Tournaments;

/// <summary>Offers the star for the player's eleven. A remote value says which of two pictures of him is shown.</summary>
public sealed class UIAddRavloPopUp : UiDialog
{
    public SceneObject ravlo_type1 = null!;
    public SceneObject ravlo_type2 = null!;

    protected override void Created()
    {
        base.Created();
        ravlo_type2.IsActive = int.TryParse(RemoteConfigHandler.GetValue("KEY_ADD_RAVLO_IN_QM"), out var picture) && picture != 1;
        ravlo_type1.IsActive = !ravlo_type2.IsActive;
    }
}
