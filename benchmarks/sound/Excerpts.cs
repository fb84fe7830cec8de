namespace Bench;

/// <summary>Sound excerpts of one kind, such as crashes, with one excerpt from each run.</summary>
internal sealed class Excerpts(Mixdown mix)
{
    private const double Shortest = 0.4;

    private readonly List<float[]> _parts = [];

    public void Add(double from, double to)
    {
        if (to - from >= Shortest)
            _parts.Add(mix.Part(from, to));
    }

    public double Median(Func<float[], double> judge)
    {
        if (_parts.Count == 0)
            return double.NaN;
        var values = _parts.Select(judge).Order().ToArray();
        return values[values.Length / 2];
    }
}
