/*
 * Turns a moment of the match into one timeline: the stadium's introduction by its name, otherwise
 * a random pick among the catalogue's variants that have a length and suit the striker's score.
 * When nothing suits, callers get the empty timeline.
 */
using Framework.Timelines;

namespace Game.Presentation.CutScenes;

/// <summary>Draws the scene that is shown for a moment of the match. Play never depends on what is drawn.</summary>
internal sealed class SceneChoice(Cast cast)
{
    private const int Hundred = 100;

    private readonly List<Timeline> suitable = new(capacity: 8);

    private static RandomSource Chance => World.Current.ShowRandom;

    private static TimelineDB Catalogue
    {
        get
        {
            var data = StaticGameData.Instance;
            data.LoadTimelineDB();
            return data.mTimelineDBRef ?? new TimelineDB();
        }
    }

    /// <summary>
    /// Below 100 it is "fifty", even at 0: 99 gives "fifty", 100 gives "hundred".
    /// </summary>
    private string Occasion => cast.StrikersRuns >= Hundred ? "hundred" : "fifty";

    public Timeline For(TimelineType type, string stadium) =>
        type == TimelineType.Stadium_Intro ? SceneLibrary.Find(Catalogue.GetStadiumBindingDataHolderObject(stadium)) : Draw(Catalogue.VariantsOf(type));

    /// <summary>
    /// Picks twice: a kind of shot, then one of its scenes.
    /// </summary>
    public Timeline AnyShot() => Draw(Catalogue.GetShotTimelineObjectlist(Chance.Pick(TimeLineManager.GetAllShotsTimeline())) ?? []);

    private Timeline Draw(string[] variants)
    {
        // The list is reused, so variants left from an earlier draw would otherwise be picked
        // again.
        suitable.Clear();
        foreach (var name in variants)
            if (SceneLibrary.Find(name) is { Seconds: > 0 } scene && (scene.Occasion.Length == 0 || scene.Occasion == Occasion))
                suitable.Add(scene);
        if (suitable.Count > 0)
            return Chance.Pick(suitable);
        Log.Warning("A cut-scene is passed over: the catalogue has none for it");
        return Timeline.Empty;
    }
}
