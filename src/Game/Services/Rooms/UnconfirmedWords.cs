using Game.Backend;

namespace Game.Services;

/// <summary>
/// What was last said in the room and isn't answered yet, one of each kind. Who has lost his line says it again when he is back.
/// </summary>
internal sealed class UnconfirmedWords
{
    private readonly OrderedDictionary<string, (string Command, object Said)> words = [];

    public void Say(RoomLine? line, string kind, string command, object said)
    {
        words.Remove(kind);
        words.Add(kind, (command, said));
        line?.Send(command, answer =>
        {
            if (answer != RoomLine.NoAnswer && words.TryGetValue(kind, out var last) && ReferenceEquals(last.Said, said))
                words.Remove(kind);
        }, said);
    }

    public void SayAgain(RoomLine line)
    {
        foreach (var (kind, (command, said)) in words.ToList())
            Say(line, kind, command, said);
    }

    public void Forget() => words.Clear();
}
