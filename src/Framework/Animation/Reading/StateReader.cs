/*
 * Builds the AnimationStates of one kind of figure from its lines. States are added as they are
 * met, while transitions are kept as words until the text has ended. That way a transition may
 * name a state defined further down, and "any" covers all of them.
 */
using System.Globalization;

namespace Framework.Animation;

/// <summary>
/// Reads what a kind of figure can do: lines such as "state tap tap_bat speed 1.2", "from tap,nod to idle after 1" and
/// "from any to hurt when Bowled1Trigger".
/// </summary>
public static class StateReader
{
    private const string AnyState = "any";

    /// <exception cref="FormatException">Names the line and what is wrong there.</exception>
    public static AnimationStates Read(string kind, string text, IReadOnlyDictionary<string, Clip> clips)
    {
        var states = new AnimationStates(kind, clips);
        var transitions = new List<string[]>();
        foreach (var line in text.Split('\n'))
        {
            var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            // A blank line or a comment has no first word and gives null.
            switch (words.FirstOrDefault())
            {
                case null:
                    break;
                case "state":
                    states.Add(State(words, clips));
                    break;
                case "from":
                    transitions.Add(words);
                    break;
                case "fallback":
                    states.Fallback = words[1];
                    break;
                case "mirrored":
                    // Takes the last word, whatever stands between.
                    states.MirroredBy = words[^1];
                    break;
                default:
                    throw new FormatException($"{kind}: \"{line.Trim()}\" is not understood");
            }
        }
        foreach (var words in transitions)
        {
            // The words have fixed places: sources second, target fourth. Sources are parted by
            // commas without spaces, as a space would shift the rest.
            var from = words[1] == AnyState ? states.Names.ToArray() : words[1].Split(',');
            // A state gets no transition to itself. With idle, tap and hurt, "from any to hurt"
            // adds one to idle and one to tap.
            foreach (var state in from.Where(name => name != words[3]))
                states.Find(state).Transitions.Add(Transition(words, states));
        }
        return states;
    }

    private static AnimationState State(string[] words, IReadOnlyDictionary<string, Clip> clips)
    {
        // The state's name comes second and the clip's third, so several states can play one clip
        // at different speeds.
        if (!clips.TryGetValue(words[2], out var clip))
            throw new FormatException($"{words[1]} wants the clip {words[2]}, which doesn't exist");
        return new AnimationState(words[1], clip)
        {
            Speed = After(words, "speed") ?? 1,
            BlendSeconds = After(words, "blend") ?? 0.15f,
            IsMirrored = words.Contains("mirrored"),
        };
    }

    private static Transition Transition(string[] words, AnimationStates states)
    {
        var conditions = new List<(string, float)>();
        // Conditions start behind the target and may be several. "when Bowled1Trigger" becomes
        // (Bowled1Trigger, 1), and "unless" would make it 0.
        for (var index = 4; index < words.Length; index++)
            if (words[index] is "when" or "unless")
                conditions.Add((words[index + 1], words[index] == "when" ? 1 : 0));
        // A line without "after" gets -1, which keeps it apart from a written "after 0".
        return new Transition(states.Find(words[3])) { After = After(words, "after") ?? -1, Conditions = [.. conditions] };
    }

    /// <summary>
    /// Null means the word isn't there, so each caller can supply its own default.
    /// </summary>
    private static float? After(string[] words, string word) =>
        Array.IndexOf(words, word) is >= 0 and var at ? float.Parse(words[at + 1], CultureInfo.InvariantCulture) : null;
}
