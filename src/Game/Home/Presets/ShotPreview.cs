/*
 * Shows one of two batsmen and switches him between idling and single clips.
 * DisplayAndAnimateModel chooses the figure and must come first, for without an animator no clip
 * plays. PlayShotPreview starts a shot, and Tick brings him back to idling when a clip is over.
 * The field idleSince tells the two apart: it holds a time while he idles and null during a clip.
 */
using Framework.Animation;
using Game.App.Screens;
using Game.Engine;
using Game.Presentation.Characters;

namespace Game.Home;

/// <summary>The batsman who shows a shot. Left alone he stands about, and now and then has a word for the bowler.</summary>
public sealed class ShotPreview : Component
{
    private const float PatienceSeconds = 5;
    private const float ClipEnd = 0.98f;
    private const float FadeSeconds = 0.25f;
    private const string Kit = "team_X";
    private const string NumberColour = "E65E09FF";

    private static readonly string[] IdleStates = ["waitidle", "idle90", "casualstand", "idle"];
    private static readonly string[] PlayfulStates = ["sledge_go_back_to_bowl", "sledge_head_shake"];

    public FigureView _Figure = null!;

    private Animator? animator;
    /// <summary>
    /// Null until a figure is shown; it equals neither true nor false, so the first call gets past
    /// the comparison.
    /// </summary>
    private bool? showsStar;
    private float? idleSince;
    private float played;

    public void DisplayAndAnimateModel(int preset)
    {
        var isStar = preset == BattingPresets.StarsPreset;
        if (isStar == showsStar)
            return;
        showsStar = isStar;
        animator = _Figure.Show(isStar ? CharacterTemplates.PrimeHero : CharacterTemplates.Batsman);
        var (name, number) = isStar ? ("KOLVANE", 21) : ("BRENK", 33);
        StartTask(_Figure.Figure!.AddComponent<CharacterVariation>().ApplyForShotPreview(_Figure.Figure, Kit, name, number, NumberColour));
        PlayIdleAnimation();
    }

    public void PlayShotPreview(int shotIndex) => PlayOnce(StaticGameData.Instance.GetShotClipName(shotIndex));

    protected override void Tick()
    {
        if (animator == null)
            return;
        // During a clip idleSince is null, which makes this comparison false, so patience runs out
        // only while he idles. Idle since second 10, he acts just after second 15.
        if (Clocks.Screen.Now - idleSince > PatienceSeconds)
            PlayOnce(World.Current.ShowRandom.Pick(PlayfulStates));
        // A clip may lead on to another by itself; then its time starts again.
        else if (idleSince == null && (animator.NormalizedTime >= ClipEnd || animator.NormalizedTime < played))
            PlayIdleAnimation();
        // Kept for the next tick: a time lower than this one means that another clip has begun.
        played = animator.NormalizedTime;
    }

    private void PlayIdleAnimation()
    {
        idleSince = (float)Clocks.Screen.Now;
        animator!.CrossFade(World.Current.ShowRandom.Pick(IdleStates), FadeSeconds);
    }

    private void PlayOnce(string state)
    {
        (idleSince, played) = (null, 0);
        animator?.CrossFade(state, FadeSeconds);
    }
}
