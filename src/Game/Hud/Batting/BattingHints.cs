using Framework.Ui;
using static Game.Engine.BallPathController;

namespace Game.Hud;

/// <summary>Tells a new player one thing at a time while he bats. What he has done once he isn't told again.</summary>
public sealed class BattingHints : Component
{
    private const string DoneKey = "KEY_BATTING_HINTS_DONE";

    /// <summary>Each scheme has so many bits; these are stored, so they stay where they are.</summary>
    private const int BitsOfScheme = 3;
    private const int BitOfNextBall = 26;
    private const int BitOfClearField = 27;
    private const int BitOfWatchBall = 28;
    private const int BitOfPlaySooner = 29;
    private const int BitOfRun = 30;

    /// <summary>In the order in which they are told.</summary>
    private static readonly Lesson[] Lessons =
        [Lesson.HitBall, Lesson.ClearField, Lesson.Run, Lesson.NextBall, Lesson.PlaySooner, Lesson.WatchBall, Lesson.ChooseShot, Lesson.StepAcross];

    public Panel _HintPanel = null!;
    public Label _HintText = null!;

    /// <summary>What he has learned during a ball; it is stored before the next.</summary>
    private int learned;
    private Lesson? told;

    public enum Lesson
    {
        HitBall,
        ChooseShot,
        StepAcross,

        /// <summary>When not to. He has it once he was told and then had to decide.</summary>
        Run,

        /// <summary>The fuller the ball.</summary>
        PlaySooner,

        /// <summary>And not its marker, which misleads against spin.</summary>
        WatchBall,

        /// <summary>Why a perfect shot has brought him nothing.</summary>
        ClearField,

        /// <summary>How it is called for.</summary>
        NextBall,
    }

    /// <summary>The term that tells how to hit the ball in a scheme.</summary>
    public static string HowToHit(UserInputControlType scheme) => scheme switch
    {
        UserInputControlType.Joystick => "KEY_HINT_STICK",
        UserInputControlType.JoystickPro => "KEY_HINT_STICK_AND_FEET",
        _ => "KEY_HINT_SWIPE",
    };

    /// <summary>Gives the first hint that is still new to him, for the way in which he steers the bat.</summary>
    /// <param name="scheme">Which that is.</param>
    /// <param name="concerns">Whether a lesson is of use for the ball that comes.</param>
    public void Show(UserInputControlType scheme, Func<Lesson, bool> concerns)
    {
        Store();
        foreach (var lesson in Lessons)
            if (concerns(lesson) && !IsDone(lesson, scheme) && Term(lesson, scheme) is { } term)
            {
                (_HintText.Term, told) = (term, lesson);
                _HintPanel.Object.IsActive = true;
                return;
            }
    }

    public void Hide()
    {
        if (_HintPanel.IsActive && told is { } lesson and (Lesson.ClearField or Lesson.NextBall or Lesson.PlaySooner or Lesson.WatchBall))
            learned |= Bit(lesson, default);
        _HintPanel.Object.IsActive = false;
    }

    public void HasDone(Lesson lesson, UserInputControlType scheme)
    {
        if (lesson != Lesson.Run || told == Lesson.Run)
            learned |= Bit(lesson, scheme);
    }

    protected override void Destroyed() => Store();

    private void Store()
    {
        if ((learned & ~PlayerPrefsPlus.GetInt(DoneKey)) != 0)
            PlayerPrefsPlus.SetInt(DoneKey, PlayerPrefsPlus.GetInt(DoneKey) | learned);
    }

    /// <summary>How to hit and to choose a shot has to be learned anew for each scheme, all else once.</summary>
    private static int Bit(Lesson lesson, UserInputControlType scheme) => 1 << lesson switch
    {
        Lesson.Run => BitOfRun,
        Lesson.PlaySooner => BitOfPlaySooner,
        Lesson.WatchBall => BitOfWatchBall,
        Lesson.ClearField => BitOfClearField,
        Lesson.NextBall => BitOfNextBall,
        Lesson.StepAcross => (int)lesson,
        _ => (int)lesson + BitsOfScheme * (scheme - UserInputControlType.Swipe),
    };

    private static bool IsDone(Lesson lesson, UserInputControlType scheme) => (PlayerPrefsPlus.GetInt(DoneKey) & Bit(lesson, scheme)) != 0;

    private static string? Term(Lesson lesson, UserInputControlType scheme) => (lesson, scheme) switch
    {
        (Lesson.HitBall, _) => HowToHit(scheme),
        // With the plain stick he chose one when he hit the ball.
        (Lesson.ChooseShot, UserInputControlType.Joystick) => null,
        (Lesson.ChooseShot, UserInputControlType.Swipe) => "KEY_HINT_SWITCHES",
        (Lesson.ChooseShot, _) => "KEY_HINT_SHOTS",
        (Lesson.Run, _) => "KEY_HINT_RUN",
        (Lesson.PlaySooner, _) => "KEY_HINT_FULL",
        (Lesson.WatchBall, _) => "KEY_HINT_SPIN",
        (Lesson.ClearField, _) => "KEY_HINT_CLEAR_FIELD",
        (Lesson.NextBall, _) => "KEY_HINT_NEXT_BALL",
        _ => "KEY_HINT_STEP",
    };
}
