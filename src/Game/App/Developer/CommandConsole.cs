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

    public void Clear()
    {
        output.Clear();
        Print("");
    }

    /// <summary>Runs one line: a command and its arguments, with blanks between.</summary>
    public void ParseCommand(string input)
    {
        if (input.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var word, .. var arguments])
            return;
        Print("> " + input);
        if (GeneralCommands.Find(word) is { } command)
            command.Run(this, arguments);
        else
            Print($"There is no command {word}; help lists them.");
    }
}
