/*
 * Runs the benchmarks in one of three ways, chosen by the arguments. A single picture measurement
 * prints a bare number for the process that started it; a share of a series is played with no
 * figure printed here; anything else filters the full list by name and prints it. The last two end
 * in Verdict, which turns recorded faults into the exit code.
 */
using System.Globalization;
using Bench;
using Framework;

if (args is [PictureMeasurements.Alone, var what])
{
    // The order matters: fixed names of match figures come first, then the screens that
    // OpeningMeasurements knows, and whatever is left goes to PictureMeasurements as a scene or
    // screen.
    var figure = what switch
    {
        MatchInWindow.Pictures => MatchInWindow.PicturesWhileFielding(),
        MatchInWindow.SceneStarts => MatchInWindow.LongestStartOfScene(),
        MatchInWindow.OpeningStarts => MatchInWindow.LongestStartBeforeMatch(),
        MatchInWindow.ReplayStart => MatchInWindow.StartOfReplay(),
        MatchInWindow.Load => MatchInWindow.SecondsToFirstPicture(),
        MatchInWindow.Memory => MatchInWindow.MegabytesInSecondMatch(),
        MatchInWindow.MemoryAtHome => MatchInWindow.MegabytesAfterMatches(),
        MatchInWindow.HomeAfterMatch => MatchInWindow.LoadOfHomeAfterMatch(),
        _ when OpeningMeasurements.Knows(what) => OpeningMeasurements.Measure(what),
        _ => PictureMeasurements.Measure(what),
    };
    // The parent parses the whole standard output as one number in the invariant culture, so
    // nothing else may be written there.
    Console.WriteLine(figure.ToString(CultureInfo.InvariantCulture));
    return 0;
}

if (args is [Series.Share, var series, var first, var every])
{
    Series[] known = [.. SeasonMeasurements.AllSeries, .. SkillMeasurements.AllSeries, .. TimingMeasurements.AllSeries, CareerMeasurements.Lives, EventMeasurements.Months, PvpMeasurements.Seasons, WalkMeasurements.Walks, RoomMeasurements.Matches, RoomMeasurements.Cheats];
    // Single throws if no series or more than one has this name, so names must differ across the
    // list.
    known.Single(candidate => candidate.Name == series)
        .PlayShare(int.Parse(first, CultureInfo.InvariantCulture), int.Parse(every, CultureInfo.InvariantCulture));
    return Verdict();
}

// ./bench runs everything; ./bench ticks runs what has "ticks" in its name.
IEnumerable<Measurement> all =
[
    .. StartMeasurements.All,
    .. ServerMeasurements.All,
    .. RoomMeasurements.All,
    .. BoardMeasurements.All,
    .. TickMeasurements.All,
    .. BattingMeasurements.All,
    .. TimingMeasurements.All,
    .. DeliveryMeasurements.All,
    .. NetsMeasurements.All,
    .. MatchMeasurements.All,
    .. WholeMatchMeasurements.All,
    .. SeasonMeasurements.All,
    .. TournamentMeasurements.All,
    .. SkillMeasurements.All,
    .. ScreenMeasurements.All,
    .. OpeningMeasurements.All,
    .. CareerMeasurements.All,
    .. EventMeasurements.All,
    .. PvpMeasurements.All,
    .. WalkMeasurements.All,
    .. FieldMeasurements.All,
    .. PictureMeasurements.All,
];

// One matching argument is enough, and case counts. Each figure is measured only when its turn to
// print comes.
foreach (var measurement in all.Where(candidate => args.Length == 0 || args.Any(candidate.Name.Contains)))
    measurement.Print();
return Verdict();

// A figure measured on a game that limps is no figure.
static int Verdict()
{
    var faults = Faults.Take();
    faults.ForEach(Console.Error.WriteLine);
    return faults.Count == 0 ? 0 : 1;
}
