using Framework.Ui;

namespace Game.Lobby;

internal static class RivalFace
{
    /// <summary>Only a computer has one; a friend has none, and his picture goes.</summary>
    public static void ShowRival(this Picture picture, string face)
    {
        picture.Object.IsActive = face.Length > 0;
        if (face.Length > 0)
            picture.Source = "pictures/rivals/" + face;
    }
}
