using System.Globalization;

namespace Bench;

/// <summary>One figure that players or developers care about, and how it is measured.</summary>
public sealed record Measurement(string Name, string Unit, Func<double> Measure)
{
    public void Print() => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Name} {Measure():0.###} {Unit}"));
}
