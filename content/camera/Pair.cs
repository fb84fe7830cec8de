namespace GameContent;

/// <summary>Frames two subjects: one near the camera and a second one anywhere. Each keeps its place on screen.</summary>
/// <param name="Near">Place of the near subject on screen. The middle is 0, the edges are 1 and -1.</param>
/// <param name="Reach">Distance from the camera to the near subject, in metres.</param>
/// <param name="Far">Place of the other subject on screen.</param>
/// <param name="View">Vertical view angle in degrees.</param>
/// <param name="Roll">Tilt in degrees. Positive leans the image to the left.</param>
internal readonly record struct Pair(Vector2 Near, float Reach, Vector2 Far, float View, float Roll = 0)
{
    /// <summary>Number of steps in which the camera's position is calculated.</summary>
    private const int Steps = 5;

    /// <summary>Blends to another framing of the two subjects, with a soft start and end.</summary>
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

    /// <param name="offset">Vector from the near subject to the other, in metres.</param>
    /// <param name="minAhead">The other subject counts as at least this many metres ahead, so that the camera doesn't whip round as the
    /// two pass each other.</param>
    /// <returns>The shot, relative to the near subject.</returns>
    public Shot Of(Vector3 offset, float aspect, float minAhead = float.NegativeInfinity)
    {
        offset.Z = Math.Max(offset.Z, minAhead);
        var nearDirection = DirectionTo(Near, aspect);
        var farDirection = DirectionTo(Far, aspect);
        var rotation = Maths.LookRotation(offset);
        var camera = Vector3.Zero;
        for (var i = 0; i < Steps; i++)
        {
            camera = Vector3.Transform(nearDirection, rotation) * -Reach;
            rotation = RotationFor(Maths.Normalise(offset - camera), farDirection);
        }
        camera = Vector3.Transform(nearDirection, rotation) * -Reach;
        return new(camera, camera + Vector3.Transform(Vector3.UnitZ, rotation) * Reach, View, Roll);
    }

    /// <summary>Direction from the camera to a point on its screen, for a camera that looks straight ahead.</summary>
    private Vector3 DirectionTo(Vector2 place, float aspect)
    {
        var half = MathF.Tan(View / 2 * Maths.ToRadians);
        return Vector3.Transform(Maths.Normalise(new Vector3(place.X * half * aspect, place.Y * half, 1)), Maths.FromEuler(0, 0, Roll));
    }

    /// <summary>
    /// Rotation with which the camera shows a point at the given place on screen. The offset leads from the camera to that point.
    /// </summary>
    private static Quaternion RotationFor(Vector3 offset, Vector3 onScreen)
    {
        var high = new Vector2(onScreen.Y, onScreen.Z).Length();
        var up = MathF.Asin(Maths.Clamp(offset.Y / high, -1, 1));
        var rotation = MathF.Atan2(offset.X, offset.Z) - MathF.Atan2(onScreen.X, high * MathF.Cos(up));
        return Maths.FromEuler((MathF.Atan2(onScreen.Y, onScreen.Z) - up) * Maths.ToDegrees, rotation * Maths.ToDegrees, 0);
    }
}
