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

    public bool isStoreDataLoaded => filledTables.Contains(GeneralStoreTable);

    public bool isStoreDataCrickterCardLoaded => filledTables.Contains(CricketerCardStoreTable);

    public bool isStoreDataPvpPacksLoaded => filledTables.Contains(PvpPacksStoreTable);

    public void FillStoreProductListWithDefaultValue() =>
        Read(GeneralStoreTable, _ => mFilledStoreDefaultValue = true);

    public void FillCrickterCardStoreProductListWithDefaultValue() =>
        Read(CricketerCardStoreTable, _ => mFilledCricketerCardStoreDefaultValue = true);

    public void FillPvpPacksStoreProductListWithDefaultValue() =>
        Read(PvpPacksStoreTable, _ => mFilledPvpPacksStoreDefaultValue = true);
}
