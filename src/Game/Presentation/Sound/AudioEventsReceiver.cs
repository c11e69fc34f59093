/*
 * While enabled, the receiver gets the events of the match, logs them and looks them up in a table
 * of reactions, which run in their order on the current SoundManager. Crowd, Plain, AtOnce and
 * Shout build these reactions once, when the table is made; whether there is a crowd, and whether
 * chance allows a shout, is asked anew when a reaction runs. In a simulation, or without a
 * SoundManager, an event is only logged.
 */
using Game.Match;
using static Game.Match.GamePlayEventBroadcasting;
using static Game.Presentation.Sound.SoundManager;

namespace Game.Presentation.Sound;

/// <summary>Turns what happens in a match into the crowd's answer and the keeper's shouts. The ball itself is heard by its own doing.</summary>
public sealed class AudioEventsReceiver : Component
{
    private const float CrowdRisesIn = 2;

    /// <summary>
    /// An event that isn't listed makes no sound here. A second entry for the same event would
    /// silently replace the first, so several sounds belong in one array, as with RUN_OUT.
    /// </summary>
    private static readonly Dictionary<Event, Reaction[]> Reactions = new()
    {
        [Event.RUN_SIX] = [Crowd(SFX.CROWD_CHEER_SIX)],
        [Event.RUN_FOUR] = [Crowd(SFX.CROWD_CHEER_FOUR)],
        [Event.RUN_FOUR_OVERINFIELD] = [Crowd(SFX.CROWD_CHEER_FOUR)],
        [Event.CATCH_OUT] = [Crowd(SFX.CROWD_OUT)],
        [Event.BOWLED_OUT] = [Crowd(SFX.CROWD_OUT)],
        [Event.EDGED_OUT] = [Crowd(SFX.CROWD_OUT)],
        [Event.UMPIRE_LBW_OUT] = [Crowd(SFX.CROWD_OUT)],
        [Event.RUN_OUT] = [Crowd(SFX.CROWD_OUT), AtOnce(SFX.LBW_APPEAL)],
        [Event.BATSMAN_MISS] = [Shout(VOICE_OVER.WK_RANDOM, chance: 0.25f)],
        [Event.BALL_HIGH_IN_AIR] = [Crowd(SFX.CROWD_CHEER), Shout(VOICE_OVER.WK_CATCH, chance: 0.5f)],
        [Event.BALL_HIT_STUMPS] = [Plain(SFX.BOWLED_FAST), AtOnce(SFX.LBW_APPEAL)],
        [Event.RUN_FIFTY_PARTNER] = [Crowd(SFX.CROWD_CHEER)],
        [Event.RUN_CENTURY_PARTNER] = [Crowd(SFX.CROWD_CHEER)],
        [Event.RUN_CENTURY] = [Crowd(SFX.CROWD_CHEER)],
        [Event.RUN_FIFTY] = [AtOnce(SFX.CROWD_CHEER)],
        [Event.RUN_CENTURYPLUS] = [AtOnce(SFX.CROWD_CHEER)],
        [Event.BATSMAN_PRAISE] = [AtOnce(SFX.CROWD_CHEER)],
        [Event.WICKETKEEPER_PRAISE] = [AtOnce(SFX.CROWD_CHEER)],
        [Event.THIRD_UMPIRE_NOT_OUT] = [AtOnce(SFX.CROWD_CHEER)],
        [Event.FIELDING_DIVE_CATCH] = [AtOnce(SFX.CROWD_DISSAPOINT)],
        [Event.THIRD_UMPIRE_OUT] = [AtOnce(SFX.CROWD_DISSAPOINT)],
        [Event.HITBYTHE_BALL] = [Plain(SFX.BODY_HIT)],
        [Event.APPEAL_LBW_OUT] = [Crowd(SFX.CROWD_DISSAPOINT), AtOnce(SFX.LBW_APPEAL)],
        [Event.UMPIRE_SIGNAL_WIDE] = [Shout(VOICE_OVER.UMPIRE_WIDE, chance: 1)],
    };

    private delegate void Reaction(SoundManager sounds);

    /// <summary>
    /// Built once for all events, so handling one makes no new string. ToDictionary throws if two
    /// names in Event share a value.
    /// </summary>
    private static readonly Dictionary<Event, string> LogLines =
        Enum.GetValues<Event>().ToDictionary(static happened => happened, static happened => $"Game Event Audio {happened}");

    public void cbGameplayEventsReceiver(Event aEvent)
    {
        Log.Info(LogLines[aEvent]);
        if (StaticGameData.bSimulationState || SoundManager.Instance is not { } sounds || !Reactions.TryGetValue(aEvent, out var reactions))
            return;
        foreach (var reaction in reactions)
            reaction(sounds);
    }

    protected override void Enabled() => RegisterGamePlayEventCallback(cbGameplayEventsReceiver);

    protected override void Disabled() => UnRegisterGamePlayEventCallback(cbGameplayEventsReceiver);

    /// <summary>Nobody watches the nets, and no fielder shouts there.</summary>
    private static bool HasCrowd => GameManager.pGameMode != GameMode.PRACTICE;

    private static Reaction Crowd(SFX name) => sounds =>
    {
        if (HasCrowd)
            sounds.PlaySFXSound(name, CrowdRisesIn, 1, AUDIOFADETYPE.FADE_IN);
    };

    /// <summary>
    /// Doesn't ask for a crowd: in the nets BALL_HIT_STUMPS still gives BOWLED_FAST, while the
    /// appeal listed with it is left out.
    /// </summary>
    private static Reaction Plain(SFX name) => sounds => sounds.PlaySFXSound(name);

    /// <summary>Voices that don't swell.</summary>
    private static Reaction AtOnce(SFX name) => sounds =>
    {
        if (HasCrowd)
            sounds.PlaySFXSound(name);
    };

    /// <summary>
    /// With a chance of 0.25 a draw of 0.2 shouts and one of 0.3 doesn't. In the nets no number is
    /// drawn.
    /// </summary>
    private static Reaction Shout(VOICE_OVER name, float chance) => sounds =>
    {
        if (HasCrowd && World.Current.ShowRandom.Unit() < chance)
            sounds.PlayVoiceOver(name);
    };
}
