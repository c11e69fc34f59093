namespace Game.Economy;

/// <summary>The two packs of cards that the PvP season has on offer for this player. The season keeps them, and ends them in time.</summary>
public interface IPvpPackSlots
{
    /// <summary>Packs whose offer has run out.</summary>
    List<int> Finished { get; }

    /// <summary>−1 while the slot is empty.</summary>
    int ProductIn(PVPPackTimerStatusFor slot);

    TimeSpan TimeLeft(PVPPackTimerStatusFor slot);

    /// <summary>Stores the pack there, with the list of the finished, and starts its time.</summary>
    void Fill(PVPPackTimerStatusFor slot, StoreProductData pack);
}
