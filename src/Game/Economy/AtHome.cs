namespace Game.Economy;

/// <summary>What the store needs of the home screen.</summary>
internal static class AtHome
{
    public static bool IsThere => false;

    public static bool IsInMiddle => false;

    public static bool IsInStore => false;

    public static void OpenStore(string page) => Unbuilt.Here();

    public static void SayNoConnection() => Unbuilt.Here();

    public static void CountSales() => Unbuilt.Here();

    public static void Fly(Goods goods, SceneObject? source, Action landed)
    {
        Unbuilt.Here();
        landed();
    }
}
