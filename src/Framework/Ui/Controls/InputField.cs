using System.Numerics;
using System.Text;
using Framework.Input;

namespace Framework.Ui;

/// <summary>A line of text that the player types.</summary>
public sealed class InputField : Control
{
    private string text = "";
    private int caret;
    private bool isEditing;
    private bool isAllChosen;

    /// <summary>Is told the text after every change.</summary>
    public Signal<string> ValueChanged { get; } = new();

    /// <summary>Is told the text when the player is done with it.</summary>
    public Signal<string> EditEnded { get; } = new();

    /// <summary>Most letters it takes; 0 takes any number.</summary>
    public int MostLetters { get; set; }

    /// <summary>Shows dots in the place of its letters, and lets nobody copy them.</summary>
    public bool IsMasked { get; set; }

    /// <summary>What is seen of its text.</summary>
    public string Shown => IsMasked ? new string('•', text.Length) : text;

    public string Text
    {
        get => text;
        set
        {
            var shown = MostLetters > 0 && value.Length > MostLetters ? value[..MostLetters] : value;
            if (shown == text)
                return;
            Change(ref text, shown);
            Caret = Math.Min(caret, text.Length);
            ValueChanged.Raise(text);
        }
    }

    /// <summary>Term of the text that shows while it is empty.</summary>
    public string? Placeholder { get; set; }

    public bool IsEditing
    {
        get => isEditing;
        private set => Change(ref isEditing, value);
    }

    /// <summary>How many letters stand before the place where typing goes on.</summary>
    public int Caret
    {
        get => caret;
        private set => Change(ref caret, value);
    }

    /// <summary>What is typed next takes the place of the whole text.</summary>
    public bool IsAllChosen
    {
        get => isAllChosen;
        private set => Change(ref isAllChosen, value && text.Length > 0);
    }

    public override void PointerUp(Vector2 point, bool inside)
    {
        base.PointerUp(point, inside);
        if (inside)
            Submit();
    }

    public override void Submit()
    {
        if (!AcceptsInput)
            return;
        (IsEditing, IsAllChosen) = (true, false);
        Caret = text.Length;
    }

    /// <summary>Begins typing, with what is typed in the place of the whole text.</summary>
    public void Renew()
    {
        Submit();
        IsAllChosen = isEditing;
    }

    /// <summary>Begins typing after what stands there; a full line makes room for another.</summary>
    public void GoOn()
    {
        if (MostLetters > 0 && text.Length >= MostLetters)
            Renew();
        else
            Submit();
    }

    /// <summary>Ends typing and tells the text.</summary>
    public void EndEdit()
    {
        if (!isEditing)
            return;
        IsEditing = IsAllChosen = false;
        EditEnded.Raise(text);
    }

    /// <summary>There is something for a line of text in this tick.</summary>
    internal static bool IsTyped(PlayerInput input) => !string.IsNullOrWhiteSpace(input.Text) || IsPasted(input);

    /// <summary>Takes what was typed in this tick, and the keys that belong to it.</summary>
    internal void Edit(PlayerInput input)
    {
        foreach (var letter in input.Text.EnumerateRunes())
            Insert(letter);
        if (input.IsHeld(Key.Control) && input.WentDown(Key.A))
            IsAllChosen = true;
        if (input.IsHeld(Key.Control) && input.WentDown(Key.C) && !IsMasked)
            input.Clipboard.Text = text;
        if (IsPasted(input))
            Paste(input.Clipboard.Text);
        if (IsAllChosen && (input.WentDown(Key.Backspace) || input.WentDown(Key.Delete)))
        {
            Text = "";
            IsAllChosen = false;
        }
        else if (input.WentDown(Key.Backspace) && caret > 0)
        {
            Cut(caret - 1);
        }
        else if (input.WentDown(Key.Delete) && caret < text.Length)
        {
            Cut(caret);
        }
        if (input.WentDown(Key.Left))
            MoveTo(Math.Max(0, caret - 1));
        if (input.WentDown(Key.Right))
            MoveTo(Math.Min(text.Length, caret + 1));
        if (input.WentDown(Key.Home))
            MoveTo(0);
        if (input.WentDown(Key.End))
            MoveTo(text.Length);
        if (input.WentDown(Key.Enter) || input.WentDown(Key.Escape) || input.WentDown(Key.Tab))
            EndEdit();
    }

    protected internal override void Disabled()
    {
        base.Disabled();
        EndEdit();
    }

    private static bool IsPasted(PlayerInput input) => input.IsHeld(Key.Control) && input.WentDown(Key.V);

    private void MoveTo(int place) => (Caret, IsAllChosen) = (place, false);

    /// <summary>What doesn't fit behind half a code is a whole one. Of the signs between its letters nobody knows yet whether they stay.</summary>
    private void Paste(string pasted)
    {
        IsAllChosen |= MostLetters > 0 && text.Length + pasted.Count(char.IsLetterOrDigit) > MostLetters;
        foreach (var letter in pasted.EnumerateRunes())
            Insert(letter);
    }

    private void Insert(Rune letter)
    {
        var added = letter.ToString();
        if (Rune.IsControl(letter))
            return;
        var (place, rest) = IsAllChosen ? (0, "") : (caret, text);
        IsAllChosen = false;
        if (MostLetters > 0 && rest.Length + added.Length > MostLetters)
            return;
        Text = rest.Insert(place, added);

        // Whoever hears of it may have taken it out again.
        Caret = Math.Min(place + added.Length, text.Length);
    }

    private void Cut(int index)
    {
        // Letters outside the basic plane take two places.
        var start = char.IsLowSurrogate(text[index]) && index > 0 ? index - 1 : index;
        var length = char.IsHighSurrogate(text[start]) && start + 1 < text.Length ? 2 : 1;
        Text = text.Remove(start, length);
        Caret = start;
    }
}
