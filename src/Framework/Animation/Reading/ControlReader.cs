/*
 * Walks through the words of one part with a cursor and yields a key for each control they set.
 * Read takes the side and the name, then Body or Prop takes the words it knows in a fixed order,
 * and any word left over is an error. The keys are produced lazily, so errors appear only while
 * the caller enumerates, and the cursor never goes back: a reader serves for one pass.
 */
using System.Globalization;
using System.Numerics;

namespace Framework.Animation;

/// <summary>Reads what one control does, such as "left foot 0.1 0 0.8 turn 60" or "prop at 0.2 1.1 0.4 points 0 -1 -0.3 faces 0 0 1".</summary>
internal sealed class ControlReader(string text)
{
    /// <summary>From the point between the hands to the place on the prop that should meet the ball.</summary>
    public const float SweetSpot = 0.8f;

    private readonly string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    /// <summary>
    /// The first word not yet taken; Take and Numbers move it on.
    /// </summary>
    private int next;

    public IEnumerable<(Control Control, ClipKey Key)> Read()
    {
        // Read ahead from the end, because the mark applies to each key that this part yields.
        var still = words[^1] == "still";
        var side = words[0] is "left" or "right" ? words[next++] : "";
        var part = words[next++];
        foreach (var (control, key) in part == "prop" ? Prop() : Body(part, side == "left", side == "right"))
            yield return (control, key with { IsStill = still });
        // Reached only after the last key was asked for. A closing "still" may remain, since
        // nothing takes it.
        if (next < words.Length && !(still && next == words.Length - 1))
            throw new FormatException($"\"{words[next]}\" is not understood");
    }

    private IEnumerable<(Control Control, ClipKey Key)> Body(string part, bool isLeft, bool isRight)
    {
        // Both sides are looked up as the left one. A foot without a side or hips with one match
        // nothing and end in the exception.
        var control = (part, isLeft || isRight) switch
        {
            ("travel", false) => Control.Travel,
            ("hips", false) => Control.Hips,
            ("chest", false) => Control.ChestTurn,
            ("head", false) => Control.HeadTurn,
            ("foot", true) => Control.LeftFoot,
            ("knee", true) => Control.LeftKnee,
            ("hand", true) => Control.LeftHand,
            ("elbow", true) => Control.LeftElbow,
            ("fingers", true) => Control.LeftFingers,
            ("grip", true) => Control.LeftGrip,
            _ => throw new FormatException($"there is no \"{part}\" to move"),
        };
        if (isRight)
            control = Pose.Opposite(control);

        // These have no place, only a turn, so the word "turn" may be left out.
        if (control is Control.ChestTurn or Control.HeadTurn)
        {
            Take("turn");
            yield return (control, new ClipKey(Turn()));
            yield break;
        }
        // "hand at" is measured from the ground, "hand" alone from the chest.
        var fromGround = Take("at");
        if (IsNumber())
            yield return (control, new ClipKey(control == Control.Travel ? Travel() : new Vector4(Numbers(), 0), fromGround));
        // Relies on Control listing the turn of hips, foot and hand directly after the place.
        if (Take("turn"))
            yield return (control + 1, new ClipKey(part == "hand" ? HandTurn(isRight ? 1 : -1) : Turn()));
    }

    private IEnumerable<(Control Control, ClipKey Key)> Prop()
    {
        // The prop is measured from the ground unless "by" says otherwise; "at" changes nothing
        // here.
        var fromGround = !Take("by");
        var isSweetSpot = Take("sweet");
        Take("at");
        // Without numbers the place gets no key, and only the turn is set.
        Vector3? place = IsNumber() ? Numbers() : null;
        var turn = Quaternion.Identity;
        if (Take("points"))
        {
            var toe = Numbers();
            var face = Take("faces") ? Numbers() : Vector3.UnitZ;
            // Z goes exactly onto the toe's direction and Y as near to the face's as that allows.
            // Their lengths don't matter, but they must be neither zero nor parallel, or no frame
            // can be made of them.
            turn = Skeleton.TurnBetween(Vector3.UnitZ, Vector3.UnitY, toe, face);
            yield return (Control.PropTurn, new ClipKey(turn.AsVector4(), fromGround));
        }
        // Comes after the turn because the sweet spot lies along it. For a prop that points
        // straight down, a sweet spot at (0, 0.2, 0.5) puts the prop at (0, 1, 0.5).
        if (place is { } point)
            yield return (Control.Prop, new ClipKey(new Vector4(isSweetSpot ? point - Vector3.Transform(Vector3.UnitZ, turn) * SweetSpot : point, 0), fromGround));
    }

    /// <summary>Yaw, lean forward and tilt to the left, in degrees.</summary>
    private Vector4 Turn()
    {
        var degrees = Numbers();
        // Yaw is written first but is the second argument: "turn 60" becomes Turn(0, 60, 0).
        return Transform.Turn(degrees.Y, degrees.X, degrees.Z).AsVector4();
    }

    /// <summary>Palm turned down, bent towards the forearm's inside, swung towards the thumb, in degrees.</summary>
    private Vector4 HandTurn(float side)
    {
        var degrees = Numbers();
        // The product works from right to left: the swing first, then the bend, the palm's turn
        // last. Side is 1 for right and -1 for left and flips each angle, so one set of numbers
        // serves both hands.
        var turn = Skeleton.About(global::Framework.Animation.Body.ArmAtRest(side), side * degrees.X)
            * Skeleton.About(Vector3.UnitZ, -side * degrees.Y)
            * Skeleton.About(global::Framework.Animation.Body.PalmAtRest(side), side * degrees.Z);
        return turn.AsVector4();
    }

    private Vector4 Travel()
    {
        var gone = Numbers();
        // The second number goes to Z and the third to Y: "travel 0.2 3 10" becomes (0.2, 10, 3).
        return new Vector4(gone.X, gone.Z, gone.Y, 0);
    }

    private bool Take(string word)
    {
        // A word that doesn't match stays where it is, which is what makes words optional.
        if (next >= words.Length || words[next] != word)
            return false;
        next++;
        return true;
    }

    private bool IsNumber() => next < words.Length && float.TryParse(words[next], NumberStyles.Float, CultureInfo.InvariantCulture, out _);

    /// <summary>Up to three numbers; those left out are 0.</summary>
    private Vector3 Numbers()
    {
        var numbers = Vector3.Zero;
        // Stops at the first word that isn't a number; a fourth number is left for Read to reject.
        for (var index = 0; index < 3 && IsNumber(); index++)
            numbers[index] = float.Parse(words[next++], NumberStyles.Float, CultureInfo.InvariantCulture);
        return numbers;
    }
}
