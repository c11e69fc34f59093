namespace Game.Data;

/// <summary>An advert on the boards of a ground.</summary>
public sealed class AdvertsData
{
    public string _AdID = "";
    public string _ImageName = "";
}
