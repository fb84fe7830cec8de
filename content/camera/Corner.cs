namespace GameContent;

/// <summary>Frames a whole vehicle in a lower corner of the screen, at the same size however long it is.</summary>
/// <param name="Turn">Position of the camera around the vehicle, in degrees to the right of straight behind it.</param>
/// <param name="Over">Angle at which the camera looks down on the vehicle, in degrees.</param>
/// <param name="Place">Left and lower edge of the vehicle on screen, 0 to 1.</param>
/// <param name="Width">Width of the vehicle, as a fraction of the screen's width.</param>
/// <param name="View">Vertical view angle in degrees.</param>
/// <param name="Roll">Tilt in degrees. Positive leans the image to the left.</param>
internal readonly record struct Corner(float Turn, float Over, Vector2 Place, float Width, float View, float Roll = 0)
{
    /// <summary>
    /// Number of steps in which the camera's place and distance are calculated. More than one is needed, because they depend on each other.
    /// </summary>
    private const int Rounds = 7;

    /// <param name="outline">Bounding box of the vehicle, in the vehicle's local coordinates.</param>
    /// <param name="turned">Rotation in which the vehicle is drawn.</param>
    /// <param name="aspect">Width of the screen divided by its height.</param>
    public Shot Of(Bounds outline, Quaternion turned, float aspect)
    {
        var half = MathF.Tan(View / 2 * Maths.ToRadians) * new Vector2(aspect, 1);
        var middle = outline.Center;
        var direction = Vector3.Transform(-Vector3.UnitZ, Maths.FromEuler(Over, -Turn, 0));
        var reach = 2 * outline.Size.Z;
        var look = new Vector2(-Turn, -Over);
        for (var i = 0; ; i++)
        {
            var camera = middle + direction * reach;
            var rotation = Maths.FromEuler(-look.Y, look.X, 0);
            if (i == Rounds)
                return new Shot(camera, camera + Vector3.Transform(Vector3.UnitZ, rotation) * reach, View, Roll);
            var back = Quaternion.Inverse(rotation * Maths.FromEuler(0, 0, Roll));
            var low = new Vector2(float.MaxValue);
            var high = new Vector2(float.MinValue);
            for (var corner = 0; corner < 8; corner++)
            {
                var at = Vector3.Transform(
                    Vector3.Transform(VehicleOutline.Corner(outline, corner) - middle, turned) + middle - camera,
                    back
                );
                var place = new Vector2(at.X, at.Y) / Math.Max(at.Z, 0.1f);
                low = Vector2.Min(low, place);
                high = Vector2.Max(high, place);
            }
            var wanted = (2 * Place - Vector2.One) * half;
            look += new Vector2(MathF.Atan(low.X) - MathF.Atan(wanted.X), MathF.Atan(low.Y) - MathF.Atan(wanted.Y)) * Maths.ToDegrees;
            reach *= (high.X - low.X) / (2 * half.X * Width);
        }
    }
}
