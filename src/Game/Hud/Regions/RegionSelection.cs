/*
 * Builds the wheel once, on creation, from the swipe zones and the built-in batting tuning, and
 * lights the chosen zone. Each Region calls Select when its button is pressed.
 */
using System.Numerics;
using Framework.Ui;
using Game.Engine;

namespace Game.Hud;

/// <summary>The zones that a swipe can go to, as a wheel with a right-hander's strokes in it. One of them is chosen.</summary>
public sealed class RegionSelection : Component
{
    public UiTemplate _SelectionArea = null!;

    public List<Region> pListRegion { get; } = [];

    public void Select(Region chosen)
    {
        foreach (var region in pListRegion)
            region.Light(region == chosen);
    }

    protected override void Created()
    {
        var (shots, tuning) = (BattingTuning.NewShotTable()._List_Batting_AI_Shot_Data, BattingTuning.BuiltIn);
        foreach (var zone in BattingTuning.NewSwipeZones()._Zones)
        {
            var region = _SelectionArea.Create<Region>(Object);
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(new Sector(zone._StartAngle, zone._EndAngle).Middle));
            // Angles count from straight up towards the left, so 0 degrees gives (0, 1) and 90
            // gives (-1, 0).
            var way = ShotChoice.RegionOf(new Vector2(-sin, cos), isLefty: false);
            (region._Region, region._StartAngle, region._EndAngle) = (zone._Name, zone._StartAngle, zone._EndAngle);
            // A region can have one stroke above good length and another below; if both have the
            // same name it is listed once.
            region._ListShots = [.. new[] { tuning._JoystickShotsAboveGoodLength, tuning._JoystickShotsBelowGoodLength }
                .Select(map => shots[map[(int)ShotType.STROKE]._ShotIndexes[way]].Term).Distinct()];
            region.Reset(aIsClockWise: false);
            pListRegion.Add(region);
        }
        // This needs at least one zone; an empty list would throw.
        Select(pListRegion[0]);
    }
}
