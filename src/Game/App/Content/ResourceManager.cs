using Framework.Ui;

namespace Game.App.Content;

/// <summary>Puts pictures of the content server on widgets. What came with the game needs no service: a widget takes its name.</summary>
public sealed class ResourceManager : Singleton<ResourceManager>
{
    public static ResourceManager pInstance => Instance;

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
