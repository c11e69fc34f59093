using System.Runtime.InteropServices;
using Framework.Input;
using Raylib_cs;

namespace Desktop.Input;

/// <summary>
/// Which letter a key types on the player's own keyboard. The window names keys after their place on an American one,
/// but the screens show letters, and those have to be where he reads them.
/// </summary>
internal static partial class KeyboardLetters
{
    /// <summary>The window names these keys after their sign.</summary>
    private static readonly (string Signs, int FirstCode)[] Rows = [("QWERTYUIOP[]", 16), ("ASDFGHJKL;'", 30), ("\\", 43), ("ZXCVBNM,./", 44)];

    /// <summary>As they went down: he may change his keyboard in between.</summary>
    private static readonly Dictionary<KeyboardKey, Key> Pressed = [];

    public static KeyboardKey[] Keys { get; } = [.. Rows.SelectMany(static row => row.Signs, static (_, sign) => (KeyboardKey)sign)];

    /// <returns>None for a key that types no letter.</returns>
    public static Key Press(KeyboardKey key) => Pressed[key] = Find(key);

    public static Key Release(KeyboardKey key) => Pressed.GetValueOrDefault(key);

    private static Key Find(KeyboardKey key)
    {
        if (Typed(key) is { } letter)
            return Key.A + (letter - 'A');
        // Where another key types that letter, this one is only a sign; on a Greek keyboard the place is all there is.
        var isLetter = key is >= KeyboardKey.A and <= KeyboardKey.Z;
        return isLetter && !Array.Exists(Keys, other => Typed(other) == (char)key) ? Key.A + (key - KeyboardKey.A) : Key.None;
    }

    private static char? Typed(KeyboardKey key)
    {
        var row = Array.Find(Rows, row => row.Signs.Contains((char)key, StringComparison.Ordinal));
        var code = row.FirstCode + row.Signs.IndexOf((char)key, StringComparison.Ordinal);
        var typed = OperatingSystem.IsLinux() ? OnLinux.Typed(code) : OperatingSystem.IsWindows() ? OnWindows.Typed(code) : (char)key;
        return char.IsAsciiLetter(typed) ? char.ToUpperInvariant(typed) : null;
    }

    private static partial class OnLinux
    {
        private const int FirstKeycode = 8;
        private const uint CoreKeyboard = 0x100;
        private const int StateBytes = 18;

        public static unsafe char Typed(int code)
        {
            if (glXGetCurrentDisplay() is not (var display and not 0))
                return default;
            // Its first byte is the layout that is switched on.
            var state = stackalloc byte[StateBytes];
            _ = XkbGetState(display, CoreKeyboard, state);
            return (char)XkbKeycodeToKeysym(display, (byte)(FirstKeycode + code), state[0], level: 0);
        }

        [LibraryImport("libGL.so.1")]
        private static partial nint glXGetCurrentDisplay();

        [LibraryImport("libX11.so.6")]
        private static unsafe partial int XkbGetState(nint display, uint device, void* state);

        [LibraryImport("libX11.so.6")]
        private static partial nuint XkbKeycodeToKeysym(nint display, byte keycode, int group, int level);
    }

    private static partial class OnWindows
    {
        private const uint FromCodeToKey = 1;

        /// <summary>The system names a key after its letter.</summary>
        public static char Typed(int code) => (char)MapVirtualKey((uint)code, FromCodeToKey);

        [LibraryImport("user32.dll", EntryPoint = "MapVirtualKeyW")]
        private static partial uint MapVirtualKey(uint code, uint kind);
    }
}
