/*
 * Loops a stroke through the entries of Takes, each made of a stance, the stroke and a short hold.
 * Play sets the stroke and begins the first take; Tick then moves the clock and begins the next
 * one, wrapping at the end. Begin needs the star that Play creates, so Tick does nothing before
 * that.
 */
using Framework.Animation;
using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.Presentation.Characters;

namespace Game.Tournaments;

/// <summary>The star plays one stroke over and over: at full speed, then slowly from two other sides.</summary>
public sealed class StrokeFilm : Component
{
    private const float StanceSeconds = 0.9f;
    private const float HeldSeconds = 0.7f;
    private const float BlendSeconds = 0.1f;

    private static readonly Take[] Takes = [new(0, 1, "KEY_VIDEO_FULL_SPEED"), new(-70, 0.3f, "KEY_VIDEO_SLOW_SIDE"), new(35, 0.3f, "KEY_VIDEO_SLOW")];

    public FigureView _Star = null!;
    public Label _Title = null!;
    public Label _Caption = null!;
    public ProgressBar _Played = null!;
    public PauseIcon _Pause = null!;

    private Animator? star;
    private string stroke = "";
    private int take;
    private float seconds;
    private bool isPaused;

    /// <summary>
    /// Depends on the pause, the clock and the take, so it must be handed to the star again
    /// whenever one of them changes it.
    /// </summary>
    private float Speed => isPaused ? 0 : seconds < StanceSeconds ? 1 : Takes[take].Speed;

    public void TogglePause()
    {
        isPaused = !isPaused;
        star?.Speed = Speed;
        _Pause.Show(isPaused);
    }

    public void Play(string clip, string title)
    {
        StaticGameData.Instance.FillGlobalTeamsData();
        var kit = CupWords.Team(StaticGameData.StarsCountry)!;
        star ??= _Star.Show(CharacterTemplates.PrimeHero, kit._JersyId, StaticGameData.Instance.GetRavloCard(GameMode.QUICK_MATCH)!, kit._JerseyNumberColor);
        (stroke, _Title.Text) = (clip, title);
        // Still paused, Begin would set the speed to 0 and the new film would stand still.
        if (isPaused)
            TogglePause();
        Begin(0);
    }

    protected override void Tick()
    {
        if (star == null || isPaused)
            return;
        var wasInStance = seconds < StanceSeconds;
        seconds += 1f / World.TicksPerSecond;
        if (seconds < StanceSeconds)
            return;
        // True in one tick of a take only, so the stroke is started once.
        if (wasInStance)
        {
            star.CrossFade(stroke, BlendSeconds);
            star.Speed = Speed;
        }
        // The stroke's length grows as its speed falls: 1.2 seconds at 0.3 last 4, and with the
        // hold 4.7. The speed isn't 0 here, as a paused film has returned above.
        var share = (seconds - StanceSeconds) / (star.Seconds / star.Speed + HeldSeconds);
        // Half through the second of three takes gives (1 + 0.5) / 3 = 0.5.
        _Played.Amount = (take + Math.Min(1, share)) / Takes.Length;
        if (share >= 1)
            Begin((take + 1) % Takes.Length);
    }

    private void Begin(int next)
    {
        (take, seconds) = (next, 0);
        // Comes after the clock is reset, so that the stance runs at 1 and not at the last take's
        // speed.
        star!.Speed = Speed;
        star.Play("ready");
        _Star.Turn(Takes[take].Yaw);
        _Caption.Term = Takes[take].Caption;
    }

    private sealed record Take(float Yaw, float Speed, string Caption);
}
