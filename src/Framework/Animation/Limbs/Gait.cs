using System.Numerics;

namespace Framework.Animation;

/// <summary>
/// A run from a standing start: the feet fall where the runner is going, stay there until he has passed over them,
/// and his arms swing against his legs.
/// </summary>
internal sealed class Gait(ClipDraft draft, float startTime, Vector3 start, float endTime, Vector3 end, int steps, bool endsOnLeft)
{
    // He gains speed: strides grow longer while the rhythm hardly changes.
    private const float Gain = 1.45f;

    // Of the time from one footfall to the next, how long a foot stays down.
    private const float Contact = 0.62f;
    private const float HipHeight = 1.19f;
    private const float Bounce = 0.06f;
    private const float FootAside = 0.07f;

    private readonly float interval = (endTime - startTime) / steps;
    private readonly float heading = MathF.Atan2(end.X - start.X, end.Z - start.Z) * 180 / MathF.PI;

    public void Add()
    {
        draft.Add(startTime, Control.Travel, new ClipKey(new Vector4(start, 0)));
        for (var step = 1; step <= steps; step++)
            AddStep(step);
    }

    private Vector3 FootfallOf(int step) => Vector3.Lerp(start, end, MathF.Pow(step / (float)steps, Gain));

    private bool IsLeft(int step) => (steps - step) % 2 == 0 == endsOnLeft;

    private void AddStep(int step)
    {
        var time = startTime + step * interval;
        var place = FootfallOf(step);
        var stride = Vector3.Distance(place, FootfallOf(step - 1));
        var effort = Math.Clamp(stride / 1.7f, 0.25f, 1);
        var side = IsLeft(step) ? -1 : 1;
        AddFoot(step, time, place, effort, side);
        AddBody(time, place, effort, side);
        AddArms(time, effort, side);
    }

    private void AddFoot(int step, float time, Vector3 place, float effort, int side)
    {
        var foot = side < 0 ? Control.LeftFoot : Control.RightFoot;
        var onLine = place + new Vector3(side * FootAside, 0, 0);
        var before = FootfallOf(Math.Max(0, step - 2)) + new Vector3(side * FootAside, 0, 0);
        var lifted = time - interval * (2 - Contact);
        if (step > 2)
            Key(foot, lifted, before, 0, 35 * effort);
        // The heel comes up behind, the knee drives forward, the foot reaches out for the ground.
        Key(foot, lifted + interval * 0.45f, Vector3.Lerp(before, onLine, 0.30f), 0.34f * effort, 75 * effort);
        Key(foot, lifted + interval * 0.95f, Vector3.Lerp(before, onLine, 0.78f), 0.26f * effort, 15 * effort);
        Key(foot, time, onLine, 0, 0);
        draft.Add(time + interval * Contact * 0.4f, foot, new ClipKey(new Vector4(onLine, 0)));
        if (step > steps - 2)
            Key(foot, time + interval * Contact, onLine, 0, 40 * effort);
    }

    private void AddBody(float time, Vector3 place, float effort, int side)
    {
        var over = time + interval * Contact * 0.5f;
        var rising = time + interval * (Contact + 0.5f * (1 - Contact));
        draft.Add(over, Control.Hips, new ClipKey(new Vector4(place with { Y = HipHeight }, 0)));
        draft.Add(over, Control.Travel, new ClipKey(new Vector4(place, 0)));
        if (rising < endTime)
        {
            var between = Vector3.Lerp(place, FootfallOf((int)MathF.Round((time - startTime) / interval) + 1), 0.5f);
            draft.Add(rising, Control.Hips, new ClipKey(new Vector4(between with { Y = HipHeight + Bounce * effort }, 0)));
        }
        draft.Add(time, Control.HipsTurn, new ClipKey(Transform.Turn(8 * effort, heading - side * 7 * effort, 0).AsVector4()));
        draft.Add(time, Control.ChestTurn, new ClipKey(Transform.Turn(14 * effort, heading + side * 12 * effort, 0).AsVector4()));
        draft.Add(time, Control.HeadTurn, new ClipKey(Transform.Turn(4, heading * 0.5f, 0).AsVector4()));
    }

    // The arm of the other side is in front when a foot comes down.
    private void AddArms(float time, float effort, int side)
    {
        Hand(Control.LeftHand, -1, isInFront: side > 0);
        Hand(Control.RightHand, 1, isInFront: side < 0);

        void Hand(Control hand, int own, bool isInFront)
        {
            var hanging = new Vector3(own * 0.34f, -0.74f, 0.10f);
            var swung = isInFront ? new Vector3(own * 0.16f, -0.34f, 0.44f) : new Vector3(own * 0.36f, -0.56f, -0.34f);
            draft.Add(time, hand, new ClipKey(new Vector4(Vector3.Lerp(hanging, swung, effort), 0)));
            draft.Add(time, hand + 3, new ClipKey(new Vector4(0.7f, 0, 0, 0)));
        }
    }

    private void Key(Control foot, float time, Vector3 place, float height, float heel)
    {
        if (time <= startTime)
            return;
        draft.Add(time, foot, new ClipKey(new Vector4(place with { Y = height }, 0)));
        draft.Add(time, foot + 1, new ClipKey(Transform.Turn(heel, heading, 0).AsVector4()));
    }
}
