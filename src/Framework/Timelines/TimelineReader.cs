/*
 * Turns cut-scene text into timelines, one line at a time. Read drops what follows a #, lets a
 * scene line open a draft through Begin and hands the other lines to ReadLine, which sends those
 * that start with a number to ReadMoment. The draft, origin and heading carry over from line to
 * line, so the order of lines matters. A FormatException thrown while a line is read ends up in
 * Read, which notes it, drops the draft and passes over lines until the next scene.
 */
using System.Numerics;

namespace Framework.Timelines;

/// <summary>Reads timelines from text; docs/cut-scenes.md has the words. A fault costs only the timeline in which it stands.</summary>
public sealed class TimelineReader
{
    private const float LongestSeconds = 60;

    private readonly Dictionary<string, Timeline> timelines = [];
    private Timeline? draft;

    // The place and direction from which the lines that follow are measured.
    private Vector3 origin;
    private float heading;

    public IReadOnlyDictionary<string, Timeline> Timelines => timelines;

    /// <summary>Each names the file, the line and what is wrong there.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>
    /// Timelines and faults pile up over several calls, so a scene can build on one from an earlier
    /// text, and a name used there is taken.
    /// </summary>
    public void Read(string text, string file)
    {
        // Without this, lines before the first scene of this text would be added to the last scene
        // of the text before.
        draft = null;
        foreach (var (index, line) in text.Split('\n').Index())
        {
            var words = new Words(line.Split('#')[0]);
            try
            {
                if (words.Take("scene"))
                    Begin(words.Next());
                else if (words.Any && draft != null)
                    ReadLine(draft, words);
            }
            catch (FormatException fault)
            {
                Faults.Add($"{file}, line {index + 1}: {fault.Message} in \"{line.Trim()}\"");
                // The draft has been listed since Begin, so it must be taken out again. When a
                // name is there already, Begin has cleared the draft before it throws, and the
                // earlier scene of that name stays.
                timelines.Remove(draft?.Name ?? "");
                draft = null;
            }
        }
    }

    private void Begin(string name)
    {
        (draft, origin, heading) = (null, Vector3.Zero, 0);
        if (timelines.ContainsKey(name))
            throw new FormatException($"{name} is there already");
        timelines[name] = draft = new Timeline(name);
    }

    /// <summary>
    /// A stage without a turn sets the heading back to 0. "like" and "swap" work at once on what
    /// has been read so far: later lines can replace copied cues, and names in later lines are not
    /// swapped. Seconds must be above 0 and at most 60.
    /// </summary>
    private void ReadLine(Timeline timeline, Words words)
    {
        if (words.IsNumber)
            ReadMoment(timeline, words.Number(), words);
        else if (words.Take("seconds"))
            timeline.Seconds = words.Number() is > 0 and <= LongestSeconds and var seconds ? seconds : throw new FormatException("no scene lasts that long");
        else if (words.Take("stage"))
            (origin, heading) = (words.Place(), words.Take("turn") ? words.Number() : 0);
        else if (words.Take("like"))
            Add(timelines.GetValueOrDefault(words.Next()) is { } other && other != timeline ? other : throw new FormatException("no such scene comes before"), timeline);
        else if (words.Take("swap"))
            Swap(timeline, words.Next(), words.Next());
        else if (words.Take("only"))
            timeline.Occasion = words.Next();
        else if (words.Take("leaves"))
            timeline.LeavesCamera = words.Take("camera");
        // Catches both an unknown first word, which no branch above has taken, and words left over
        // after a complete line.
        if (words.Any)
            throw new FormatException($"\"{words.Next()}\" is not understood");
    }

    /// <summary>
    /// A first word that is none of the four known ones is taken as a role, and the rest of the
    /// line as its cue. A glide builds on the camera key added last, whatever its time, including
    /// one copied by "like".
    /// </summary>
    private void ReadMoment(Timeline timeline, float time, Words words)
    {
        if (words.Take("graphic"))
            timeline.Graphics.Add((time, [words.Next(), .. words.Rest()]));
        else if (words.Take("waits"))
            timeline.Waits.Add(time);
        else if (words.Take("cut"))
            timeline.Camera.Add(ReadShot(time, words));
        else if (words.Take("glide"))
            timeline.Camera.Add(ReadGlide(time, words, timeline.Camera.LastOrDefault() ?? throw new FormatException("a cut must come first")));
        else
            Put(timeline, words.Next(), ReadCue(time, words));
    }

    private CameraKey ReadShot(float time, Words words)
    {
        // A cut inherits nothing: it starts from a blank key whose lens of 0 shows afterwards
        // whether the line gave one. ReadGlide clears IsCut, so it is set again here.
        var key = ReadGlide(time, words, new CameraKey(time, true, default, default, 0, null, false));
        return key.Lens > 0 ? key with { IsCut = true } : throw new FormatException("a cut needs its lens");
    }

    private CameraKey ReadGlide(float time, Words words, CameraKey before)
    {
        // What the line leaves out stays as in the key before, except for easing, which must be
        // asked for each time. The words are tried in a fixed order: eased, with or on, from,
        // sees, lens. One out of order stays behind and becomes a fault in ReadLine.
        var key = before with { Time = time, IsCut = false, IsEased = words.Take("eased") };
        var travels = words.Take("with");
        if (travels || words.Take("on"))
            key = key with { Subject = words.Next(), Travels = travels };
        // With origin (10, 0, 0) and no turn, "on hero from 0 2 5" puts the eye at (10, 2, 5), but
        // "with hero from 0 2 5" keeps (0, 2, 5) as an offset. The target is an offset as soon as
        // there is a subject, travelling or not.
        return key with
        {
            Eye = words.Take("from") ? InWorld(words.Place(), isOffset: key.Travels) : key.Eye,
            Target = words.Take("sees") ? InWorld(words.Place(), isOffset: key.Subject != null) : key.Target,
            Lens = words.Take("lens") ? words.Number() : key.Lens,
        };
    }

    private Cue ReadCue(float time, Words words)
    {
        // Here the words may come in any order, and a repeated one overrides the earlier. A turn
        // adds to the heading: "turn 45" on a stage turned by 90 gives a yaw of 135.
        var cue = new Cue(time);
        while (words.Any)
        {
            cue = words.Next() switch
            {
                "at" => cue with { Place = InWorld(words.Place()) },
                "turn" => cue with { Yaw = heading + words.Number() },
                "goes" => cue with { Goal = InWorld(words.Place()) },
                "plays" => cue with { Clip = words.Next() },
                "from" => cue with { From = words.Number() },
                "in-step" => cue with { IsInStep = true },
                "mirrored" => cue with { IsMirrored = true },
                "speed" => cue with { Speed = words.Number() },
                "watches" => cue with { Watches = words.Next() },
                "held-by" => cue with { Holder = words.Next() },
                "arc" => cue with { Arc = words.Number() },
                "flips" => cue with { Flips = words.Number() },
                var word => throw new FormatException($"\"{word}\" is not understood"),
            };
        }
        return cue;
    }

    /// <summary>
    /// Turns the place about the stage's origin first and shifts it after; the other way round, the
    /// shift would be turned too. An offset is turned only.
    /// </summary>
    private Vector3 InWorld(Vector3 place, bool isOffset = false) =>
        Vector3.Transform(place, Transform.Turn(0, heading, 0)) + (isOffset ? Vector3.Zero : origin);

    /// <summary>A cue takes the place of the role's earlier one for the same moment.</summary>
    private static void Put(Timeline timeline, string role, Cue cue)
    {
        if (timeline.Tracks.Find(track => track.Role == role) is not { } track)
            timeline.Tracks.Add(track = new Track(role, []));
        // The cues stay sorted by time with one for each moment, so the number of earlier cues is
        // the place to insert. With cues at 0, 2 and 5, one at 3 goes to index 2.
        track.Cues.RemoveAll(other => other.Time == cue.Time);
        track.Cues.Insert(track.Cues.Count(other => other.Time < cue.Time), cue);
    }

    private static void Add(Timeline other, Timeline timeline)
    {
        // Cues go through Put and replace those of the same role and moment, while camera keys,
        // waits and graphics are only appended, in no order of time.
        timeline.Seconds = Math.Max(timeline.Seconds, other.Seconds);
        timeline.LeavesCamera |= other.LeavesCamera;
        timeline.Camera.AddRange(other.Camera);
        timeline.Waits.AddRange(other.Waits);
        timeline.Graphics.AddRange(other.Graphics);
        foreach (var track in other.Tracks)
            track.Cues.ForEach(cue => Put(timeline, track.Role, cue));
    }

    private static void Swap(Timeline timeline, string one, string other)
    {
        for (var index = 0; index < timeline.Tracks.Count; index++)
        {
            // Each name is exchanged in a single pass; renaming one role and then the other would
            // merge the two.
            var (role, cues) = timeline.Tracks[index];
            timeline.Tracks[index] = new Track(Swapped(role)!, cues.ConvertAll(cue => cue with { Watches = Swapped(cue.Watches), Holder = Swapped(cue.Holder) }));
        }
        for (var index = 0; index < timeline.Camera.Count; index++)
            timeline.Camera[index] = timeline.Camera[index] with { Subject = Swapped(timeline.Camera[index].Subject) };

        string? Swapped(string? role) => role == one ? other : role == other ? one : role;
    }
}
