/*
 * Passes each request on to the ResourceManager singleton together with the picture that is to
 * receive the sprite; the callers get nothing back to wait on.
 */
using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Lets a picture fetch by itself what it shows.</summary>
public static class UIImageExtended
{
    /// <summary>
    /// For an atlas in a bundle of the same name: atlasName is passed for both.
    /// </summary>
    public static void SetSpriteFromAssetBundle(this Picture uiImage, string atlasName, string spriteName) =>
        uiImage.SetSpriteFromAssetBundle(atlasName, atlasName, spriteName);

    public static void SetSpriteFromAssetBundle(this Picture uiImage, string bundleName, string atlasName, string spriteName) =>
        ResourceManager.pInstance.SetSprite(bundleName, atlasName, spriteName, uiImage);

    public static void SetSpriteLocalAsync(this Picture uiImage, string path, string spriteName) =>
        ResourceManager.pInstance.SetSpriteLocalAsync(path, spriteName, uiImage);
}
