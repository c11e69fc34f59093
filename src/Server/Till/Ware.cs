namespace Server.Till;

/// <summary>A product as the till knows it.</summary>
/// <param name="PeriodDays">Of a subscription; 0 for anything else.</param>
internal sealed record Ware(int Product, string StoreId, int Cents, bool IsSoldOnce, int PeriodDays, int TrialDays)
{
    private const int NonConsumable = 1;
    private const int Subscription = 2;

    /// <summary>None for a row that isn't paid at the till.</summary>
    public static Ware? From(JsonNode row)
    {
        if ((int?)row["_PriceInCents"] is not { } cents || (string?)row["_PlayStoreId"] is not { Length: > 0 } storeId)
            return null;
        var type = (int?)row["_ProductType"];
        var period = type != Subscription ? 0 : (string?)row["_Category"] switch
        {
            "KEY_STORE_SUBSCRIPTION_PACK_YEARLY" => 365,
            "KEY_STORE_SUBSCRIPTION_PACK_MONTHLY" => 30,
            _ => 7,
        };
        var trial = (bool?)row["_DoesTrialPeriodExist"] == true ? (int?)row["_TrialPeriod"] ?? 0 : 0;
        return new((int)row["_ProductId"]!, storeId, cents, type == NonConsumable, period, trial);
    }
}
