namespace Stage;

/// <summary>A random number generator with a seed of its own. Using it does not change the game's other random numbers.</summary>
public sealed class ChanceSource
{
    private ulong _state;

    public ChanceSource(ulong seed) => Seed(seed);

    public void Seed(ulong seed) => _state = seed;

    private ulong Next()
    {
        _state += 0x9E3779B97F4A7C15;
        var z = _state;
        z = (z ^ z >> 30) * 0xBF58476D1CE4E5B9;
        z = (z ^ z >> 27) * 0x94D049BB133111EB;
        return z ^ z >> 31;
    }

    public float Value => (Next() >> 40) / (float)0xFFFFFF;

    public int Range(int from, int to) => to <= from ? from : from + (int)(Next() % (ulong)((long)to - from));

    public float Range(float from, float to) => from + (to - from) * Value;

    public Vector3 InUnitSphere
    {
        get
        {
            while (true)
            {
                var point = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
                if (point.LengthSquared() <= 1)
                    return point;
            }
        }
    }
}
