using Framework.Graphics;
using Framework.Ui;

namespace Game.Presentation.Stadiums;

/// <summary>Puts the picture that the table of adverts names on the boards of one slot, or into the picture of a screen that it stands in.</summary>
public sealed class AdTextureLoader : Component
{
    public string advertId = "";

    /// <summary>Shown until the table's picture is there, and when it can't be had.</summary>
    public string _DefaultTexture = "";

    /// <summary>All boards of the slot share it.</summary>
    public Material Boards => World.Current.Drawn.SharedMaterial($"advert {advertId}");

    protected override void Created() => Show(_DefaultTexture);

    protected override void Started() => StartTask(Load());

    private IEnumerator<Wait> Load()
    {
        yield return Wait.Seconds(1, Clocks.Screen);
        if (StaticGameData.Instance.GetImageNameForAdID(advertId) is { Length: > 0 } name)
            StartTask(FileManager.Instance.DownloadImageAsset(name + ".png", picture => Show(picture == FileManager.NoFile ? _DefaultTexture : picture)));
        else
            Log.Info($"The table of adverts has no picture for {advertId}");
    }

    private void Show(string picture)
    {
        if (GetComponent<Picture>() is { } widget)
            widget.Source = picture;
        else
            Boards.Texture = ContentFolder.PathOf(picture);
    }
}
