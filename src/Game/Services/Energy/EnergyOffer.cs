using Game.App.Screens;

namespace Game.Services;

/// <summary>What the player is offered when he looks at his energy, or hasn't enough of it.</summary>
public static class EnergyOffer
{
    /// <summary>What he wanted it for, as analytics names the video.</summary>
    public const string InMenu = "Engery_1_Menu";
    public const string ToPlay = "Engery_1_Match_Play";
    public const string ToRetry = "Engery_1_Match_Retry";

    /// <summary>Gives the player what is kept for him, before any is sold. Answers whether there was any.</summary>
    public static readonly PerWorld<Func<bool>?> Kept = new();

    public static bool IsBarFull => Player.HasUnlimitedEnergy || Player.GetCurrEnergyCnt() >= Player.GetMaxEnergy();

    private static ProfileManager Player => ProfileManager.Instance;

    public static void Open(string purpose = InMenu)
    {
        var screens = UiScreenManager.pInstance!;
        if (IsBarFull)
            screens.ShowPopup("PfFullEnergyPopup", null, aCanDissmissFromOutSide: true);
        else if (Kept.Value?.Invoke() != true)
            UiDialog.Open<NoEnergyPopup>("PfNoEnergyPopup", aCanDissmissFromOutSide: true).Purpose = purpose;
    }

    /// <summary>Whether he has the energy for a match; none is taken. If not he is offered some, and has to ask again afterwards.</summary>
    public static bool Require(string purpose)
    {
        Player.CatchUpEnergy();
        if (Player.HasUnlimitedEnergy || Player.GetCurrEnergyCnt() > 0)
            return true;
        Open(purpose);
        return false;
    }
}
