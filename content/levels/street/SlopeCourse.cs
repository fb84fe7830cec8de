namespace GameContent;

/// <summary>A slope with room to steer.</summary>
internal abstract class SlopeCourse(string name) : Course(name)
{
    /// <summary>How far vehicles can be steered to each side.</summary>
    public const float Reach = 5;

    protected override RampLine Line => new() { Length = 104, Drop = 30, Width = 15, Reach = Reach, Kick = 16 };

    /// <summary>Whoever was steered to the side leaves it straight, too.</summary>
    protected override float LeapRise => 24;

    /// <summary>A short run-up has no room for them.</summary>
    protected override int RampCoins => Line.Length < 60 ? 0 : 5;

    /// <summary>A box that notices what comes in.</summary>
    protected static T Zone<T>(SceneBuilder s, SceneObject parent, Vector3 at, Vector3 size) where T : Component
    {
        var zone = s.Object(typeof(T).Name, parent, at);
        zone.AddZone(size);
        return zone.Add<T>();
    }

    /// <summary>At a share of the way down the slope.</summary>
    protected Vector3 OnSlope(float z)
    {
        var line = Line.Points();
        var i = Array.FindIndex(line, point => point.Z >= z);
        return i <= 0 ? line[Math.Max(i, 0)] : Vector3.Lerp(line[i - 1], line[i], (z - line[i - 1].Z) / (line[i].Z - line[i - 1].Z));
    }

    /// <summary>Degrees about x with which a thing lies on the slope.</summary>
    protected float SlopeAt(float z)
    {
        var way = OnSlope(z + 1) - OnSlope(z - 1);
        return -MathF.Atan2(way.Y, way.Z) * 180 / MathF.PI;
    }
}
