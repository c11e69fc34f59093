namespace Framework.Stores;

/// <summary>A file that came with the game can't be used, and nothing can stand in for it.</summary>
public sealed class DamagedContentException(string file, Exception reason) : Exception($"content/{file} can't be used: {reason.Message}", reason)
{
    /// <summary>Its path inside the content folder.</summary>
    public string File => file;
}
