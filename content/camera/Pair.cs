namespace GameContent;

/// <summary>
/// Two in one picture: who is followed, near and whole, and what he comes to or from, wherever that stands. Each keeps its place
/// in it.
/// </summary>
/// <param name="Near">Where he is, from the picture's middle to its edges.</param>
/// <param name="Reach">Metres from the eye to him.</param>
/// <param name="Far">Where the middle of the other one is.</param>
/// <param name="View">How much of the picture's height is seen, in degrees.</param>
/// <param name="Roll">Degrees; the picture leans to the left.</param>
internal readonly record struct Pair(Vector2 Near, float Reach, Vector2 Far, float View, float Roll = 0)
{
    /// <summary>In which the eye finds its place.</summary>
    private const int Rounds = 5;

    /// <summary>Softly on the way to another one.</summary>
    public Pair Toward(Pair other, float part)
    {
        part = Maths.Soften(part);
        return new(
            Vector2.Lerp(Near, other.Near, part),
            Maths.Lerp(Reach, other.Reach, part),
            Vector2.Lerp(Far, other.Far, part),
            Maths.Lerp(View, other.View, part),
            Maths.Lerp(Roll, other.Roll, part)
        );
    }

    /// <param name="way">From him to the other one.</param>
    /// <param name="passing">Metres before the other one, where the eye does not turn after it any more; none: it always does.</param>
    /// <returns>From him.</returns>
    public Shot Of(Vector3 way, float aspect, float passing = float.NegativeInfinity)
    {
        way.Z = Math.Max(way.Z, passing);
        var near = WayTo(Near, aspect);
        var far = WayTo(Far, aspect);
        var turn = Maths.LookRotation(way);
        var eye = Vector3.Zero;
        for (var i = 0; i < Rounds; i++)
        {
            eye = Vector3.Transform(near, turn) * -Reach;
            turn = Facing(Maths.Normalise(way - eye), far);
        }
        eye = Vector3.Transform(near, turn) * -Reach;
        return new(eye, eye + Vector3.Transform(Vector3.UnitZ, turn) * Reach, View, Roll);
    }

    /// <summary>To a point of the picture, as an eye sees it that does not lean.</summary>
    private Vector3 WayTo(Vector2 place, float aspect)
    {
        var half = MathF.Tan(View / 2 * Maths.ToRadians);
        return Vector3.Transform(Maths.Normalise(new Vector3(place.X * half * aspect, place.Y * half, 1)), Maths.FromEuler(0, 0, Roll));
    }

    /// <summary>Level, and so that what lies that way is seen there.</summary>
    private static Quaternion Facing(Vector3 way, Vector3 seen)
    {
        var high = new Vector2(seen.Y, seen.Z).Length();
        var up = MathF.Asin(Maths.Clamp(way.Y / high, -1, 1));
        var turn = MathF.Atan2(way.X, way.Z) - MathF.Atan2(seen.X, high * MathF.Cos(up));
        return Maths.FromEuler((MathF.Atan2(seen.Y, seen.Z) - up) * Maths.ToDegrees, turn * Maths.ToDegrees, 0);
    }
}
