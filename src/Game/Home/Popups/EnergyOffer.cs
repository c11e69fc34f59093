using Game.App.Screens;

namespace Game.Home;

/// <summary>What the player is offered when he looks at his energy, or hasn't enough of it.</summary>
public static class EnergyOffer
{
    /// <param name="refilled">Is called when he has got more.</param>
    public static void Open(Action? refilled = null)
    {
        var (player, screens) = (ProfileManager.Instance, UiScreenManager.pInstance!);
        var isFull = player.GetCurrEnergyCnt() >= player.GetMaxEnergy() || player.IsInventoryHasItem(StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForUnlimitedEnergy);
        if (isFull)
            screens.ShowPopup("PfFullEnergyPopup", null, aCanDissmissFromOutSide: true);
        else
            ((NoEnergyPopup)screens.ShowPopup("PfNoEnergyPopup", null, aCanDissmissFromOutSide: true)!).Refilled = refilled;
    }
}
