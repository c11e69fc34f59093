/*
 * Answers a match event that has a thrill with a tween of Scenery.Excitement up to it, and then a
 * slower one back to calm. Hear starts the pair and Swing builds each half. Both carry the name
 * "excitement", so that a new event takes over from whichever is running.
 */
using Framework;
using Framework.Graphics;
using Framework.Tweens;
using Game.Match;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Presentation.Stadiums;

/// <summary>Gets people off their seats when something happens, and lets them sit down again.</summary>
public sealed class CrowdMood : Component
{
    private const float Calm = 0.05f;
    private const float SecondsToRise = 0.5f;
    private const float SecondsToSit = 5;

    private static readonly Dictionary<Event, float> Thrills = new()
    {
        [Event.RUN_SIX] = 1,
        [Event.RUN_FOUR] = 0.85f,
        [Event.RUN_FOUR_OVERINFIELD] = 0.85f,
        [Event.CATCH_OUT] = 0.9f,
        [Event.BOWLED_OUT] = 0.9f,
        [Event.RUN_OUT] = 0.9f,
        [Event.EDGED_OUT] = 0.9f,
        [Event.UMPIRE_LBW_OUT] = 0.8f,
        [Event.RUN_FIFTY] = 0.9f,
        [Event.RUN_CENTURY] = 1,
        [Event.BALL_HIGH_IN_AIR] = 0.5f,
        [Event.BOWLER_RUNNING] = 0.2f,
    };

    private Scenery scenery = null!;

    protected override void Enabled()
    {
        scenery = GetComponent<Scenery>()!;
        scenery.Excitement = Calm;
        RegisterGamePlayEventCallback(Hear);
    }

    protected override void Disabled() => UnRegisterGamePlayEventCallback(Hear);

    private void Hear(Event happened)
    {
        // An event weaker than what they show now is ignored, so a bowler's run-up (0.2) doesn't
        // pull down a cheer at 0.6. An equal one starts anew.
        if (!Thrills.TryGetValue(happened, out var thrill) || thrill < scenery.Excitement)
            return;
        // The fall is built only when the rise has ended, so that it starts from the level
        // reached. Eased in, it lingers: from 0.85, half of its 5 s still leaves 0.65.
        Swing(thrill, SecondsToRise)
            .Then(static risen => risen.Crowd.Swing(Calm, SecondsToSit).Ease(Ease.InQuad).Replacing("excitement"))
            .Replacing("excitement");
    }

    private Tween<(CrowdMood Crowd, float From, float To)> Swing(float to, float seconds) =>
        Tween.Start(Object, seconds, (Crowd: this, From: scenery.Excitement, To: to),
            static (mood, t) => mood.Crowd.scenery.Excitement = float.Lerp(mood.From, mood.To, t), Clocks.Match);
}
