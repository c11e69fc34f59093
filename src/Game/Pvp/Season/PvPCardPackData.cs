/*
 * Keeps which card pack stands in each store slot and until when, together with the ids that are
 * finished, and saves every change to the player preferences. No timer clears a slot: ProductIn
 * does it when asked, and TakeOut does it after a purchase. Both go through Empty, which notes the
 * id as finished.
 */
using Game.Economy;

namespace Game.Pvp;

/// <summary>The packs of cards that stand in the season's store for a day, one in each of two places, and those that have had their turn.</summary>
public sealed class PvPCardPackData : IPvpPackSlots
{
    private const string Key = "KEY_PVP_CARD_PACK_DATA";
    private const int Free = -1;

    private Record record = PlayerPrefsPlus.GetObject(Key, new Record());

    /// <summary>
    /// Read through the record, so a list held from before InitWithDefaultValue is no longer the
    /// current one.
    /// </summary>
    public List<int> Finished => record._FinishedCardPackProductId;

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    /// <summary>Another season sells anew.</summary>
    public void InitWithDefaultValue()
    {
        record = new();
        Save();
    }

    public int ProductIn(PVPPackTimerStatusFor slot)
    {
        // An expired pack is cleared on reading, so callers get Free instead of its id.
        if (record._ActiveCardPackProductId[(int)slot] != Free && TimeLeft(slot) == TimeSpan.Zero)
            Empty((int)slot);
        return record._ActiveCardPackProductId[(int)slot];
    }

    /// <summary>
    /// A product the store data doesn't know has no time left, so ProductIn clears it as if it had
    /// expired.
    /// </summary>
    public TimeSpan TimeLeft(PVPPackTimerStatusFor slot) => StaticGameData.Instance.TryGetStorePvpPacksProductInfo(record._ActiveCardPackProductId[(int)slot], out var pack)
        ? UtcText.Until(record._ActiveCardPackEndTime[(int)slot], Now, TimeSpan.FromSeconds(pack._ValidForSeconds))
        : TimeSpan.Zero;

    /// <summary>
    /// The end is stored as a moment, not a duration, so time runs on while the game is closed:
    /// 3600 seconds from 10:00 ends at 11:00.
    /// </summary>
    public void Fill(PVPPackTimerStatusFor slot, StoreProductData pack)
    {
        (record._ActiveCardPackProductId[(int)slot], record._ActiveCardPackEndTime[(int)slot]) = (pack._ProductId, UtcText.Write(Now.AddSeconds(pack._ValidForSeconds)));
        Save();
    }

    /// <summary>What is bought makes room for another.</summary>
    public void TakeOut(StoreProductData bought)
    {
        // A product that stands in neither slot gives -1 and changes nothing.
        if (Array.IndexOf(record._ActiveCardPackProductId, bought._ProductId) is var slot and >= 0)
            Empty(slot);
    }

    private void Empty(int slot)
    {
        // The id must be noted before the slot is set to Free, and is kept only once.
        if (!Finished.Contains(record._ActiveCardPackProductId[slot]))
            Finished.Add(record._ActiveCardPackProductId[slot]);
        (record._ActiveCardPackProductId[slot], record._ActiveCardPackEndTime[slot]) = (Free, "");
        Save();
    }

    private void Save() => PlayerPrefsPlus.SetObject(Key, record);

    [StoredRecord]
    private sealed class Record
    {
        public int[] _ActiveCardPackProductId = [Free, Free];
        public string[] _ActiveCardPackEndTime = ["", ""];
        public List<int> _FinishedCardPackProductId = [];
    }
}
