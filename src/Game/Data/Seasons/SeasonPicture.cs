using Framework.Ui;

namespace Game.Data;

public static class SeasonPicture
{
    public const string Usual = "pictures/tiles/SERIES";

    /// <summary>The picture that came with the game; that of a season which came later is fetched from the content server.</summary>
    public static void ShowPicture(this SeasonModeData season, Picture picture)
    {
        var own = season.SeasonTilePath == "" ? Usual : ContentFiles.FindPicture("series", season.SeasonTilePath);
        picture.Source = own ?? Usual;
        if (own == null)
            ResourceManager.Instance.GetImageFromServer(season.SeasonTilePath, picture);
    }
}
