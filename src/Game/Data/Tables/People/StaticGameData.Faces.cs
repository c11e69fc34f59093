using System.Security.Cryptography;
using System.Text;
using Framework.Ui;

namespace Game.Data;

/// <summary>The pictures that players have on their social network.</summary>
public sealed partial class StaticGameData
{
    /// <summary>Where such a picture is found, with {0} for the player's id there. Empty: no network is connected.</summary>
    public string _ProfilePictureAddress = "";

    public string GetUrlForFbProfilePic() => _ProfilePictureAddress;

    /// <summary>Shows the default picture, then the player's own as soon as it is here.</summary>
    public void DisplayProfilePic(Picture image, string defaultPicture, bool isUser, string socialId = "")
    {
        image.Source = defaultPicture;
        var id = isUser ? ProfileManager.Instance.mUserProfile?._ProfilData.GetAttrib("fbid") : socialId;
        if (_ProfilePictureAddress.Length > 0 && id is { Length: > 0 })
            StartTask(AssignFbProfilePicToImage(image, id));
    }

    private IEnumerator<Wait> AssignFbProfilePicToImage(Picture image, string socialId)
    {
        var arriving = DownloadManager.Instance.Get(GetUrlForFbProfilePic().Replace("{0}", Uri.EscapeDataString(socialId), StringComparison.Ordinal));
        yield return Wait.For(() => arriving.IsCompleted);
        if (arriving.Result is not { } content || ContentCheck.Fault("face", content) != null)
            yield break;

        // An id comes from outside: its digest is always a plain file name.
        var path = DataFolder.PathOf("Faces/" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(socialId))));
        SafeFile.Write(path, content);
        image.Source = path;
    }
}
