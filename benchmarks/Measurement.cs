using System.Globalization;

namespace Bench;

internal readonly record struct Measurement(double Median, double Slowest, string More = "")
{
    public override string ToString() =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"median_ms={Median:0.###} p99_ms={Slowest:0.###}{(More.Length > 0 ? " " + More : "")}"
        );
}
