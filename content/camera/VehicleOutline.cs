namespace GameContent;

/// <summary>Finds out how large a vehicle appears on screen.</summary>
internal static class VehicleOutline
{
    /// <summary>How far wings, bumpers and wheels stick out of the vehicle's colliders, in metres.</summary>
    private static readonly Vector3 BodyMargin = new(0.25f, 0, 0.25f);

    private static readonly Bounds Car = Bounds.Between(new(-1.2f, 0, -2.1f), new(1.2f, 1.4f, 2.1f));

    /// <returns>Box around the undamaged vehicle, relative to its origin.</returns>
    public static Bounds Of(Body? vehicle)
    {
        if (vehicle.OrNone()?.Get<RearWheelDrive>() is null || !Matrix4x4.Invert(vehicle!.Transform.WorldMatrix, out var back))
            return Car;
        Bounds? whole = null;
        foreach (var piece in vehicle.AllBelow<BoxCollider>())
        {
            if (piece.IsTrigger)
                continue;
            var part = new Bounds(piece.Center, piece.Size).Transform(piece.Transform.WorldMatrix * back);
            part.Grow(whole ?? part);
            whole = part;
        }
        return whole is { } found ? Bounds.Between(found.Min - BodyMargin, found.Max + BodyMargin) : Car;
    }

    /// <param name="number">Number of the box's corner, 0 to 7.</param>
    public static Vector3 Corner(Bounds outline, int number) =>
        outline.Center + outline.Extents * new Vector3((number & 1) * 2 - 1, (number & 2) - 1, (number & 4) / 2 - 1);

    /// <param name="outline">Box around the vehicle, relative to the vehicle's origin.</param>
    /// <returns>Corners of the area that the vehicle covers on screen, from 0 (lower left) to 1.</returns>
    public static (Vector2 Low, Vector2 High) InPicture(Camera camera, Transform vehicle, Bounds outline)
    {
        var low = Vector2.One;
        var high = Vector2.Zero;
        for (var i = 0; i < 8; i++)
        {
            var seen = camera.WorldToViewport(vehicle.ToWorld(Corner(outline, i)));
            low = Vector2.Min(low, new(seen.X, seen.Y));
            high = Vector2.Max(high, new(seen.X, seen.Y));
        }
        return (low, high);
    }

    /// <returns>How wide the vehicle appears: its width divided by its distance from the camera.</returns>
    public static float WidthFrom(Shot shot, Transform vehicle, Bounds outline)
    {
        var ahead = Maths.Normalise(shot.Look - shot.Position);
        var right = Maths.Normalise(Vector3.Cross(Vector3.UnitY, ahead));
        var min = float.MaxValue;
        var max = float.MinValue;
        for (var i = 0; i < 8; i++)
        {
            var offset = Vector3.Transform(Corner(outline, i), vehicle.Rotation) - shot.Position;
            var at = Vector3.Dot(offset, right) / Vector3.Dot(offset, ahead);
            min = Math.Min(min, at);
            max = Math.Max(max, at);
        }
        return max - min;
    }
}
