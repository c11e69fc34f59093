using Framework.Ui;

namespace Game.App.Content;

/// <summary>Puts pictures on widgets by the names that tables and records give them: from the game's own folders or from the content server.</summary>
public sealed class ResourceManager : Singleton<ResourceManager>
{
    /// <summary>The folders in content/pictures that hold the pictures of each atlas.</summary>
    private static readonly Dictionary<string, string> Atlases = new(StringComparer.OrdinalIgnoreCase)
    {
        ["atlas_cpllogo"] = "teams",
        ["Atlas_ZodLogo"] = "teams",
        ["Atlas_Card0"] = "cards",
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
        StartTask(FileManager.Instance.DownloadImageAsset(fileName + ".png", picture =>
        {
            var isShown = picture != null && image.IsAlive;
            if (isShown)
                image.Source = picture;
            aCallback?.Invoke(isShown, $"Image download for {fileName} is {(isShown ? "Success" : "Failed")}");
        }));
}
