namespace GameContent;

/// <summary>A vehicle that is whole in a lower corner of the picture, and of a certain size, however long it is.</summary>
/// <param name="Turn">Degrees of the eye to the right of straight behind it.</param>
/// <param name="Over">Degrees of the eye above it.</param>
/// <param name="Place">Its left and its lower edge, as shares of the picture from there.</param>
/// <param name="Width">Share of the picture's width.</param>
/// <param name="View">How much of the picture's height is seen, in degrees.</param>
/// <param name="Roll">Degrees; the picture leans to the left.</param>
internal readonly record struct Corner(float Turn, float Over, Vector2 Place, float Width, float View, float Roll = 0)
{
    /// <summary>In which place and distance of the eye find together.</summary>
    private const int Rounds = 7;

    /// <param name="outline">Of the vehicle, from its origin.</param>
    /// <param name="turned">As it is seen.</param>
    /// <param name="aspect">Of the picture.</param>
    public Shot Of(Bounds outline, Quaternion turned, float aspect)
    {
        var half = MathF.Tan(View / 2 * Maths.ToRadians) * new Vector2(aspect, 1);
        var middle = outline.Center;
        var way = Vector3.Transform(-Vector3.UnitZ, Maths.FromEuler(Over, -Turn, 0));
        var reach = 2 * outline.Size.Z;
        var look = new Vector2(-Turn, -Over);
        for (var i = 0; ; i++)
        {
            var eye = middle + way * reach;
            var seen = Maths.FromEuler(-look.Y, look.X, 0);
            if (i == Rounds)
                return new Shot(eye, eye + Vector3.Transform(Vector3.UnitZ, seen) * reach, View, Roll);
            var back = Quaternion.Inverse(seen * Maths.FromEuler(0, 0, Roll));
            var low = new Vector2(float.MaxValue);
            var high = new Vector2(float.MinValue);
            for (var corner = 0; corner < 8; corner++)
            {
                var at = Vector3.Transform(Vector3.Transform(VehicleOutline.Corner(outline, corner) - middle, turned) + middle - eye, back);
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
