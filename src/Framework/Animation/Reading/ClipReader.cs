/*
 * Goes through the text line by line and fills one ClipDraft at a time. An unindented line starts
 * a pose or clip, changes a setting or names a moment; an indented one adds controls to the moment
 * before it. The current draft and time carry over from line to line, so order matters, and a name
 * must be read before another line uses it. Build comes after the last Read and makes clips only
 * of the drafts begun with "clip".
 */
using System.Globalization;
using System.Numerics;

namespace Framework.Animation;

/// <summary>
/// Reads clips from text. A clip is a list of moments; each says what some controls do there, and a control moves
/// from one of its own moments to the next. See docs/figures.md.
/// </summary>
public sealed class ClipReader
{
    /// <summary>
    /// Building blocks that other drafts copy from; they never become clips themselves.
    /// </summary>
    private readonly Dictionary<string, ClipDraft> poses = [];
    private readonly Dictionary<string, ClipDraft> drafts = [];
    private ClipDraft? draft;
    /// <summary>
    /// The moment that indented lines add to.
    /// </summary>
    private float time;

    public IReadOnlyDictionary<string, Clip> Build() => drafts.ToDictionary(pair => pair.Key, pair => pair.Value.Build(pair.Key));

    /// <exception cref="FormatException">Names the file, the line and what is wrong there.</exception>
    public void Read(string text, string file)
    {
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            // Counted before blank lines and comments are skipped, so the number matches the file.
            number++;
            var words = line.Split('#')[0];
            if (string.IsNullOrWhiteSpace(words))
                continue;
            try
            {
                ReadLine(words);
            }
            catch (Exception fault) when (fault is FormatException or KeyNotFoundException or InvalidOperationException or IndexOutOfRangeException)
            {
                // A missing word or an unknown name surfaces as an index or key exception; here it
                // gets its place in the text.
                throw new FormatException($"{file}, line {number}: {fault.Message} in \"{line.Trim()}\"", fault);
            }
        }
    }

    private void ReadLine(string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        // Tested on the untrimmed line, since the indent is all that marks a continuation.
        if (char.IsWhiteSpace(line[0]))
        {
            ReadControls(line);
            return;
        }
        switch (words[0])
        {
            case "pose" or "motion":
                Begin(poses, words[1]);
                break;
            case "clip":
                Begin(drafts, words[1]);
                break;
            case "seconds":
                draft!.Seconds = Number(words[1]);
                break;
            case "loop":
                draft!.IsLooping = true;
                // A plain "loop" also takes back a mirrored half that "like" brought along.
                draft.HasMirroredHalf = words.Length > 1 && words[1] == "mirrored";
                break;
            case "face":
                draft!.Mood = Enum.TryParse<Mood>(words[1], ignoreCase: true, out var mood) ? mood : throw new FormatException($"no face is {words[1]}");
                break;
            case "event":
                draft!.Events.Add((Number(words[1]), words[2]));
                break;
            case "like":
                // A clip wins over a pose of the same name. What is copied is what has been read
                // of it so far, and it overwrites the settings, so "seconds" and "loop" belong
                // below this line.
                draft!.Continue(drafts.TryGetValue(words[1], out var clip) ? clip : poses[words[1]]);
                break;
            case "run":
                ReadRun(words);
                break;
            case "then":
                // "then fall at 1.2 shift 0 0.8" starts the pose or motion fall at 1.2, moved 0.8
                // along Z.
                draft!.Then(poses[words[1]], Number(After(words, "at")), new Vector3(Number(After(words, "shift")), 0, Number(After(words, "shift", 2))));
                break;
            default:
                // Any other first word has to be a time; one that isn't fails in Number.
                time = Number(words[0]);
                // Cuts off the time and passes on the rest, which may be empty: then the line only
                // sets the moment for the indented ones below.
                ReadControls(line[line.IndexOf(words[0], StringComparison.Ordinal)..][words[0].Length..]);
                break;
        }
    }

    // run from 0.5 0 0 to 2.9 0.2 11.8 steps 9 left: when, how far aside and how far ahead, and the foot he ends on.
    private void ReadRun(string[] words)
    {
        // The example above gives 0.5 with (0, 0, 0) and 2.9 with (0.2, 0, 11.8).
        var (start, end) = (Moment("from"), Moment("to"));
        new Gait(draft!, start.Time, start.Place, end.Time, end.Place, (int)Number(After(words, "steps")), words[^1] == "left").Add();

        (float Time, Vector3 Place) Moment(string word) =>
            (Number(After(words, word)), new Vector3(Number(After(words, word, 2)), 0, Number(After(words, word, 3))));
    }

    /// <summary>
    /// Looks at the first occurrence of the word and takes what stands the given number of words
    /// behind it.
    /// </summary>
    private static string After(string[] words, string word, int distance = 1) =>
        Array.IndexOf(words, word) is >= 0 and var at ? words[at + distance] : throw new FormatException($"\"{word}\" is missing");

    private void Begin(Dictionary<string, ClipDraft> kind, string name)
    {
        // Names are unique within their kind only.
        if (kind.ContainsKey(name))
            throw new FormatException($"{name} is there already");
        kind[name] = draft = new ClipDraft();
        // Controls indented right below the heading fall at 0.
        time = 0;
    }

    private void ReadControls(string line)
    {
        if (draft == null)
            throw new FormatException("no clip has begun");
        foreach (var part in line.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            // A pose name has to be the whole part. Its keys keep their spacing and start from the
            // current time; parts further right replace them, so a pose comes first and its
            // exceptions after it.
            if (poses.TryGetValue(part, out var pose))
                draft.AddAll(pose, time);
            else
                foreach (var (control, key) in new ControlReader(part).Read())
                    draft.Add(time, control, key);
        }
    }

    private static float Number(string word) => float.Parse(word, NumberStyles.Float, CultureInfo.InvariantCulture);
}
