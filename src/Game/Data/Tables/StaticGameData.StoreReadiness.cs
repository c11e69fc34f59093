namespace Game.Data;

/// <summary>
/// The player's inventory may arrive before the launch tables and can't be understood without the products: it has
/// them read from whatever copy is here. The launch group reads them again, from the newest.
/// </summary>
public sealed partial class StaticGameData
{
    public bool mFilledStoreDefaultValue;
    public bool mFilledCricketerCardStoreDefaultValue;
    public bool mFilledPvpPacksStoreDefaultValue;

    public bool isStoreDataLoaded => Reader.Has(GeneralStoreTable);

    public bool isStoreDataCrickterCardLoaded => Reader.Has(CricketerCardStoreTable);

    public bool isStoreDataPvpPacksLoaded => Reader.Has(PvpPacksStoreTable);

    public void FillStoreProductListWithDefaultValue() =>
        Reader.Read(GeneralStoreTable, _ => mFilledStoreDefaultValue = true);

    public void FillCrickterCardStoreProductListWithDefaultValue() =>
        Reader.Read(CricketerCardStoreTable, _ => mFilledCricketerCardStoreDefaultValue = true);

    public void FillPvpPacksStoreProductListWithDefaultValue() =>
        Reader.Read(PvpPacksStoreTable, _ => mFilledPvpPacksStoreDefaultValue = true);
}
