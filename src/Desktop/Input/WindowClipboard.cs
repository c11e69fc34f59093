using Framework.Input;
using Raylib_cs;

namespace Desktop.Input;

/// <summary>The clipboard that the player's other programs use too.</summary>
internal sealed class WindowClipboard : IClipboard
{
    public string Text
    {
        get => Raylib.GetClipboardText_();
        set => Raylib.SetClipboardText(value);
    }
}
