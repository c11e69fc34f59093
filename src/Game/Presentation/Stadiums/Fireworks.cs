using System.Numerics;
using Framework.Graphics;
using Game.Presentation.CutScenes;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Presentation.Stadiums;

/// <summary>What every ground fires: fountains behind the boards for a six or a wicket, and rockets over the roofs for a six.</summary>
internal static class Fireworks
{
    private const int Fountains = 24;
    private const int Rockets = 14;

    private static readonly Rgba Gold = Rgba.Parse("#FFB347");
    private static readonly Rgba Red = Rgba.Parse("#FF4A3A");
    private static readonly Rgba[] Stars = [Gold, Rgba.Parse("#4FB8FF"), Rgba.Parse("#FF5FA8"), Rgba.Parse("#6BFF8E")];

    public static void Build()
    {
        Event[] wickets = [Event.BOWLED_OUT, Event.CATCH_OUT, Event.RUN_OUT, Event.UMPIRE_LBW_OUT, Event.THIRD_UMPIRE_OUT];
        Add("Fountains for a six", [Event.RUN_SIX], 0, Enumerable.Range(0, Fountains).Select(static place => Fountain(place, Gold)));
        Add("Fountains for a wicket", wickets, 0, Enumerable.Range(0, Fountains).Select(static place => Fountain(place, Red)));
        Add("Rockets", [Event.RUN_SIX], 0.14f, Enumerable.Range(0, Rockets).Select(Rocket));
    }

    private static void Add(string name, Event[] events, float delay, IEnumerable<Sparks> sparks) =>
        new SceneObject(name).AddComponent(new ParticleRig { _Events = events, _Timeline = [TimelineType.BowlerEntry], _Delay = delay, _ParticleList = [.. sparks] });

    // None stands before a sight screen.
    private static Sparks Fountain(int place, Rgba colour) =>
        Stand(new Sparks { Colour = colour, Seconds = 5.5f }, (place + 0.5f) * 360 / Fountains, distance: 87, height: 0.6f);

    // Each goes up far from the one before, so that every camera sees some early.
    private static Sparks Rocket(int place) =>
        Stand(new Sparks { Colour = Stars[place % Stars.Length], Seconds = 2.4f, Bursts = true }, place * 137.5f, distance: 100, height: 36 + place % 3 * 7);

    private static Sparks Stand(Sparks sparks, float yaw, float distance, float height)
    {
        var place = new SceneObject("Firework");
        place.Transform.Place(Vector3.Transform(new Vector3(0, height, distance), Transform.Turn(0, yaw, 0)), Quaternion.Identity);
        place.AddComponent(sparks);
        return sparks;
    }
}
