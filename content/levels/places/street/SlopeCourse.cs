namespace GameContent;

/// <summary>A course whose slope is wide enough to steer on.</summary>
internal abstract class SlopeCourse(string name) : Course(name)
{
    /// <summary>Distance that vehicles can be steered to each side, in metres.</summary>
    public const float Reach = 5;

    protected override RampLine Line => new() { Length = 104, Drop = 30, Width = 15, Reach = Reach, Kick = 16 };

    /// <summary>
    /// If this is above 0, the end of the ramp turns every vehicle straight ahead and sets its jump angle. This also happens to a vehicle
    /// that was steered to the side.
    /// </summary>
    protected override float JumpRise => 24;

    /// <summary>Number of coins on the slope. Short slopes have no room for any.</summary>
    protected override int RampCoins => Line.Length < 60 ? 0 : 5;

    /// <summary>Adds a trigger zone with a component of this type.</summary>
    protected static T Zone<T>(SceneBuilder s, SceneObject parent, Vector3 at, Vector3 size) where T : Component
    {
        var zone = s.Object(typeof(T).Name, parent, at);
        zone.AddZone(size);
        return zone.Add<T>();
    }

    protected Vector3 OnSlope(float z)
    {
        var line = Line.Points();
        var i = Array.FindIndex(line, point => point.Z >= z);
        return i <= 0 ? line[Math.Max(i, 0)] : Vector3.Lerp(line[i - 1], line[i], (z - line[i - 1].Z) / (line[i].Z - line[i - 1].Z));
    }

    /// <summary>Returns the rotation about the x axis, in degrees, that lays a thing flat on the slope at this Z coordinate.</summary>
    protected float SlopeAt(float z)
    {
        var step = OnSlope(z + 1) - OnSlope(z - 1);
        return -MathF.Atan2(step.Y, step.Z) * 180 / MathF.PI;
    }
}
