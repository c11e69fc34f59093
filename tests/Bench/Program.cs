using System.Globalization;
using Bench;

if (args is [PictureMeasurements.Alone, var what])
{
    Console.WriteLine(PictureMeasurements.Measure(what).ToString(CultureInfo.InvariantCulture));
    return;
}

// ./bench runs everything; ./bench ticks runs what has "ticks" in its name.
IEnumerable<Measurement> all =
[
    .. StartMeasurements.All,
    .. TickMeasurements.All,
    .. BattingMeasurements.All,
    .. DeliveryMeasurements.All,
    .. NetsMeasurements.All,
    .. MatchMeasurements.All,
    .. ScreenMeasurements.All,
    .. FieldMeasurements.All,
    .. PictureMeasurements.All,
];

foreach (var measurement in all.Where(candidate => args.Length == 0 || args.Any(candidate.Name.Contains)))
    measurement.Print();
