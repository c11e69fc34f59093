using System.Numerics;
using static Game.Fielding.FieldingAnim;

namespace Game.Fielding;

/// <summary>The ways of picking a ball up and sending it in.</summary>
public enum FieldingAnim
{
    FIELDINGANIM_OVERARM_THROW,
    FIELDINGANIM_UNDERARM_FLICK,
    FIELDINGANIM_CHASE_N_THROW_BACK,
    FIELDINGANIM_GROUND_COLLECT,
    FIELDINGANIM_CHASE_SLIDE_COLLECT,
    FIELDINGANIM_KNEE_TOUCH_GROUND,
    FIELDINGANIM_L_LONG_BARRIER,
    FIELDINGANIM_UNDERARM_01,
    FIELDINGANIM_KNEE_TOUCH_GROUND_LEFTY,
    FIELDINGANIM_UNDERARM_01_LEFTY,
}

/// <summary>A pick-up. Its clip says with the events "gather" and "release" when the ball comes into the hand and when it leaves.</summary>
/// <param name="Marker">Where the hand meets the ball.</param>
/// <param name="IsOnTheRun">He comes to it at speed.</param>
internal sealed record PickUpStyle(string State, string Marker, bool IsOnTheRun, bool IsLeftHanded = false)
{
    /// <summary>A ball that comes this near to where he stands leaves no room for a run.</summary>
    private const float ShortestRun = 2.6f;

    /// <summary>Within this angle of the line from the bat he is chasing the ball, not meeting it.</summary>
    private const float ChasingWithin = 40;
    private const float AlwaysUnderarmWithin = 30;
    private const int NeverThrowsOverarmInRing = 1;

    private static readonly PickUpStyle[] All =
    [
        new("overarm_throw", "overarmfieldingsphere", IsOnTheRun: true),
        new("underarm_flick", "underarmfieldingsphere", IsOnTheRun: true),
        new("chase_&_throw_back", "chasebackfieldingsphere", IsOnTheRun: true),
        new("ground_collect", "overarmfieldingsphere", IsOnTheRun: false),
        new("chase_&_slide_collect_T2", "slidefieldingsphere", IsOnTheRun: true),
        new("throw_knee_touch_ground_2", "touchknee2", IsOnTheRun: false),
        new("l_long_barrier", "overarmfieldingsphere", IsOnTheRun: false),
        new("underarm_flick_01", "underarmflick01", IsOnTheRun: false),
        new("throw_knee_touch_ground_2_mirror", "touchknee2left", IsOnTheRun: false, IsLeftHanded: true),
        new("underarm_flick_01_mirror", "underarmflick01left", IsOnTheRun: false, IsLeftHanded: true),
    ];

    public static PickUpStyle Of(FieldingAnim id) => All[(uint)id < All.Length ? (int)id : 0];

    public static FieldingAnim Choose(int fielderId, Vector3 standing, in Meeting meeting)
    {
        var style = OnTheRun(fielderId, standing, meeting);
        if (Turf.Between(standing, meeting.Place) >= ShortestRun)
            return style;
        return style == FIELDINGANIM_UNDERARM_FLICK ? FIELDINGANIM_UNDERARM_01 : FIELDINGANIM_KNEE_TOUCH_GROUND;
    }

    private static FieldingAnim OnTheRun(int fielderId, Vector3 standing, in Meeting meeting)
    {
        var far = Turf.FromCentre(meeting.Place);
        if (meeting.IsAtRope)
            return FIELDINGANIM_OVERARM_THROW;
        if (far > Meeting.Deep)
        {
            if (Turf.Angle(Turf.Striker - meeting.Place, standing - meeting.Place) >= ChasingWithin)
                return FIELDINGANIM_OVERARM_THROW;
            return RandomSource.Play.Range(0, 2) == 1 ? FIELDINGANIM_CHASE_N_THROW_BACK : FIELDINGANIM_CHASE_SLIDE_COLLECT;
        }
        return fielderId != NeverThrowsOverarmInRing && RandomSource.Play.Range(0, 4) < 2 && far > AlwaysUnderarmWithin
            ? FIELDINGANIM_OVERARM_THROW
            : FIELDINGANIM_UNDERARM_FLICK;
    }
}
