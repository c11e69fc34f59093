/*
 * Loads a record of picture bytes, or fills and stores it from the game's own picture when it is
 * missing or empty, then writes the bytes to a file and shows that file.
 */
namespace Game.App.Developer.Trials;

/// <summary>Keeps a picture in a record of its own, and shows what comes back.</summary>
internal sealed class TextureSerialization : Trial
{
    private const string Name = "LOCAL_TEXTURE_TEST";
    private const string Original = "pictures/series/CROWN.webp";

    protected override void Started()
    {
        if (SaveData.LoadLocalFile<ByteData>(Name) is not { Data.Length: > 0 } stored)
            SaveData.StoreLocalFile(Name, stored = new() { Data = File.ReadAllBytes(ContentFolder.PathOf(Original)) });
        // Takes its ending from the original, which gives LOCAL_TEXTURE_TEST.webp.
        var copy = DataFolder.PathOf(Name + Path.GetExtension(Original));
        SafeFile.Write(copy, stored.Data);
        Panel.AddPicture(copy);
    }

    [StoredRecord]
    public sealed class ByteData
    {
        public byte[] Data { get; init; } = [];
    }
}
