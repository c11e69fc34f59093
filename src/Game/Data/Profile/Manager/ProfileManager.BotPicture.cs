using Framework.Ui;

namespace Game.Data;

/// <summary>The picture of the computer's player whom he faces; it is fetched once for each opponent.</summary>
public sealed partial class ProfileManager
{
    private string? _profilePicBot;

    /// <summary>A picture that doesn't arrive changes nothing, and the next call asks again.</summary>
    public void SetImageBotProfile(string fileName, Picture image)
    {
        if (_profilePicBot != null)
        {
            image.Source = _profilePicBot;
            return;
        }
        StartTask(FileManager.Instance.DownloadImageAsset($"rivals/{fileName.Trim()}.png", picture =>
        {
            if (picture != FileManager.NoFile && image.IsAlive)
                image.Source = _profilePicBot = picture;
        }));
    }

    public void ResetProfilePicBot() => _profilePicBot = null;
}
