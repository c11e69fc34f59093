using Framework.Ui;

namespace Game.App.Content;

/// <summary>Puts pictures on widgets by the names that tables and records give them: from the game's own folders or from the content server.</summary>
public sealed class ResourceManager : Singleton<ResourceManager>
{
    /// <summary>The folders in content/pictures that hold the pictures of each atlas.</summary>
    private static readonly Dictionary<string, string> Atlases = new(StringComparer.OrdinalIgnoreCase)
    {
        ["atlas_teamlogo"] = "teams",
        ["Atlas_LeagueLogo"] = "teams",
        ["Atlas_Card0"] = "cards",
        ["Atlas_Card1"] = "cards",
        ["Atlas_Card2"] = "cards",
        ["Atlas_Card3"] = "cards",
    };

    public static ResourceManager pInstance => Instance;

    /// <summary>Shows a picture of an atlas, such as the badge of a team; the widget stays as it is when there is none of that name.</summary>
    public void SetSprite(string bundleName, string atlasName, string spriteName, Picture uiImage) =>
        SetSpriteLocalAsync(Atlases.GetValueOrDefault(atlasName, atlasName), spriteName, uiImage);

    /// <summary>The same for a picture by its folder in content/pictures.</summary>
    public void SetSpriteLocalAsync(string path, string spriteName, Picture uiImage)
    {
        if (ContentFiles.FindPicture(path, spriteName) is { } picture)
            uiImage.Source = picture;
    }

    /// <summary>Shows the PNG file of that name; the widget stays as it is when there is none.</summary>
    /// <param name="aCallback">Is told whether it is shown, and in words what became of it.</param>
    public void GetImageFromServer(string fileName, Picture image, Action<bool, string>? aCallback = null) =>
        Fetch(fileName + ".png", image, isShown => aCallback?.Invoke(isShown, News(fileName, isShown)));

    /// <summary>The same for a popup that waits for all its pictures: whatever came counts as a success while the widget is there.</summary>
    public void GetImageFromServerForSubscriptionPopup(string fileName, Picture image, Action<bool, string> aCallback) =>
        Fetch(fileName + ".png", image, _ => aCallback(image.IsAlive, News(fileName, image.IsAlive)));

    /// <summary>The same for a file whose name has its ending already.</summary>
    public void GetRawImageFromServer(string fileName, Picture image, Action<bool, string>? aCallback = null) =>
        Fetch(fileName, image, isShown => aCallback?.Invoke(isShown, "Raw " + News(fileName, isShown)));

    /// <summary>The name under which a material wears the kit of a team.</summary>
    public static string GetJerseyTexture(string jerseyID) => "TeamCostume/International/" + jerseyID;

    private static string News(string fileName, bool success) => $"Image download for {fileName} is {(success ? "Success" : "Failed")}";

    private void Fetch(string file, Picture image, Action<bool> tell) =>
        StartTask(FileManager.Instance.DownloadImageAsset(file, picture =>
        {
            var isShown = picture != FileManager.NoFile && image.IsAlive;
            if (isShown)
                image.Source = picture;
            tell(isShown);
        }));
}
