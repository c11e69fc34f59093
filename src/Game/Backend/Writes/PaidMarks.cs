using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>The names of the rewards that the player has had. The server refuses a booking that brings one of them again.</summary>
public sealed class PaidMarks(GWUser owner)
{
    private const string Mark = "mark";

    private readonly HashSet<string> booked = [];

    public bool Contains(string mark) =>
        booked.Contains(mark) || owner.Writes.Pending.Any(write => write.Kind == WriteKind.Paid && write.Body[Mark].Text() == mark);

    public void Add(string mark) => owner.Writes.Add(new(WriteKind.Paid, new() { [Mark] = mark }, Tag: null));

    internal void Read(JsonNode? marks) => booked.UnionWith(marks.Elements().Select(Json.Text));

    internal void Know(string mark) => booked.Add(mark);

    internal Action Take(Write write)
    {
        Know(write.Body[Mark].Text());
        return static () => { };
    }
}
