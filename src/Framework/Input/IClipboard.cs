namespace Framework.Input;

/// <summary>Text that is carried from one place to another by copying.</summary>
public interface IClipboard
{
    string Text { get; set; }
}

/// <summary>For a game without a window.</summary>
internal sealed class OwnClipboard : IClipboard
{
    public string Text { get; set; } = "";
}
