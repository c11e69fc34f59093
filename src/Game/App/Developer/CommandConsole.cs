using Framework.Input;
using Framework.Ui;

namespace Game.App.Developer;

/// <summary>Takes commands as text and shows what came of them.</summary>
public sealed class CommandConsole : Component
{
    private const int MostLines = 18;

    public Label _TextField = null!;
    public InputField _InputField = null!;

    private readonly List<string> output = [];

    public void Print(string text)
    {
        output.AddRange(text.Split('\n'));
        output.RemoveRange(0, Math.Max(0, output.Count - MostLines));
        _TextField.Text = string.Join('\n', output);
        _InputField.Text = "";
    }

    /// <summary>Runs one line: a command and its arguments, with a blank between each two.</summary>
    public void ParseCommand(string input)
    {
        if (input.Length == 0)
            return;
        Print(input);

        // Or the next command would be typed into the game. An empty line gives it the keys back.
        if (World.Current.Input.WentDown(Key.Enter))
            _InputField.Submit();
        var words = input.Split();
        if (words[0].Equals("clr", StringComparison.OrdinalIgnoreCase))
            Clear();
        else if (words[0].Equals("exit", StringComparison.OrdinalIgnoreCase))
            DebugUtilityManager.Instance.ShowStats(false);
        else
            GeneralCommands.Process(this, words[0], words[1..]);
    }

    private void Clear()
    {
        output.Clear();
        _TextField.Text = "";
    }
}
