using System.Globalization;
using Desktop.Drawing.Stadium;
using Framework;
using Game.Data;
using Game.Launch;
using Game.Match;
using Game.Presentation.Characters;

namespace Desktop.Drawing;

/// <summary>
/// The star in a match of his story, at its ground and against its opponents: "story:7/cover_drive/0.7/50/5/0.8/1.4" is the seventh
/// match and a clip at 70 percent, seen from 50 degrees to the off side of the bowler, 5 units away and 0.8 above the ground,
/// looking at a height of 1.4.
/// </summary>
internal static class StoryExhibit
{
    private const float FieldOfView = 36;
    private const float StrikerZ = -11.9f;

    private static readonly string[] Ages = [CharacterTemplates.YoungHero, CharacterTemplates.PrimeHero, CharacterTemplates.SeniorHero];

    public static void Open(World world, string what)
    {
        if (what.Split('/') is not [var number, var clip, .. { Length: 5 } rest])
            throw new ArgumentException("It is MATCH/CLIP/AT/YAW/DISTANCE/HEIGHT/AIM.");
        var figures = Array.ConvertAll(rest, static figure => float.Parse(figure, CultureInfo.InvariantCulture));
        var (at, (across, along), distance, height) = (figures[0], MathF.SinCos(float.DegreesToRadians(figures[1])), figures[2], figures[3]);

        LastingObjects.Create();
        var tables = StaticGameData.Instance;
        tables.FetchLegendaryRelatedData();
        var match = tables.GetLegendaryMatchInfo(int.Parse(number, CultureInfo.InvariantCulture) - 1);
        var (own, other) = (tables.GetTeamInfo(match._PlayerTeamId, GameMode.LEGEND)!, tables.GetTeamInfo(match._OpponentTeamId, GameMode.LEGEND)!);
        var eye = new EyePlan([across * distance, height, StrikerZ + along * distance], [0, figures[4], StrikerZ], FieldOfView) { Moment = new() { Stroke = clip, At = at, Ball = [-30, 22, 20] } };
        StadiumExhibit.Show(world, match._StadiumSceneName, eye, new(Ages[(int)match._WhichRavlo], own._JersyId, other._JersyId, other._JerseyNumberColor));
    }
}
