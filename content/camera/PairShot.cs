namespace GameContent;

/// <summary>
/// Somebody near the eye and what he flies to, both whole in one picture: that stands over him and a little to his left. The eye
/// goes up behind him where it is low, and shows more of the height where it is near and tall.
/// </summary>
/// <param name="Half">Metres from his middle to the picture's edge.</param>
/// <param name="View">Degrees of the picture's height, at least.</param>
/// <param name="Below">From the picture's middle, where its edge is 1, down to his middle: less where he steers to what lies on
/// the ground.</param>
/// <param name="Apart">Degrees around him when the other one is near: neither hides the other then.</param>
internal readonly record struct PairShot(float Half, float View, float Below = 0.3f, float Apart = PairShot.Beside)
{
    /// <summary>Metres: what he has reached is still before him.</summary>
    private const float Least = 3;

    /// <summary>Degrees; a wider lens bends what is at its edge.</summary>
    private const float Widest = 84;

    /// <summary>From there up to the top of the other one. Over that are words.</summary>
    private const float Above = 0.6f;

    /// <summary>Degrees by which the eye looks down on him, at most.</summary>
    private const float Steepest = 36;

    /// <summary>Degrees around him.</summary>
    private const float Beside = 7;

    // Metres to the other one from which on it is no longer far, and where it is near.
    private const float Far = 26, Near = 9;

    /// <summary>Of the way between the two to the side, from the other one, that is in the picture's middle.</summary>
    private const float Middle = 0.74f;

    // Metres of that at most, and of the middle of somebody on his feet.
    private const float Seated = 0.5f, Stands = 1.4f;

    /// <summary>Each time the distance suits the lens better, and that the distance.</summary>
    private const int Rounds = 6;

    /// <param name="top">From him to the upper edge of the other one.</param>
    /// <param name="floor">Metres above him that the eye has to stay.</param>
    /// <param name="high">Where that edge is, from the picture's middle up: less where more words are over it.</param>
    /// <returns>From his middle.</returns>
    public Shot To(Vector3 top, float floor, float high = Above)
    {
        var ahead = Math.Max(top.Z, Least);
        var lens = MathF.Tan(View / 2 * Maths.ToRadians);
        var far = new Vector2(top.X, ahead).Length();
        var least = lens;
        var widest = MathF.Tan(Widest / 2 * Maths.ToRadians);
        var reach = Half / lens;
        var up = 0f;
        for (var i = 0; i < Rounds; i++)
        {
            reach = Half / lens;
            var room = MathF.Atan(high * lens) + MathF.Atan(Below * lens);
            up = Maths.Clamp(room - Rise(up), -Steepest * Maths.ToRadians, Steepest * Maths.ToRadians);
            up = Math.Max(up, MathF.Asin(Maths.Clamp(floor / reach, -1, 1)));
            lens = (lens + Maths.Clamp(LensFor(up + Rise(up), high), least, widest)) / 2;
        }
        var turn = Maths.FromEuler(
            0,
            MathF.Atan2(top.X, ahead) * Maths.ToDegrees
                + Maths.Lerp(Beside, Apart, Maths.Soften(Maths.Clamp01((Far - far) / (Far - Near)))),
            0
        );
        var (sin, cos) = MathF.SinCos(up);
        var eye = Vector3.Transform(new Vector3(0, sin, -cos) * reach, turn);
        var middle = Vector3.Lerp(
            Maths.Normalise(new Vector3(top.X, 0, ahead) - eye with { Y = 0 }),
            Maths.Normalise(-eye with { Y = 0 }),
            Middle
        );
        return new Shot(
            eye,
            eye + Maths.Normalise(middle) + Vector3.UnitY * MathF.Tan(MathF.Atan(Below * lens) - up),
            2 * MathF.Atan(lens) * Maths.ToDegrees
        );

        float Rise(float from) => MathF.Atan2(top.Y - MathF.Sin(from) * reach, far + MathF.Cos(from) * reach);
    }

    /// <summary>
    /// Metres above the middle of somebody that are looked at in his place: who sits on the ground is lower in the picture, and
    /// no empty ground is below him.
    /// </summary>
    /// <param name="high">Of his middle, above the ground.</param>
    public static float Over(float high) => Seated * Maths.Clamp01(Stands - high);

    /// <summary>Half of the picture's height, a metre from the eye, in which two are whole that are so far apart.</summary>
    private float LensFor(float angle, float high)
    {
        var sum = Below + high;
        var product = Below * high;
        if (angle <= 0)
            return 0;
        var tan = MathF.Tan(Math.Min(angle, 1.4f));
        return (MathF.Sqrt(sum * sum + 4 * product * tan * tan) - sum) / (2 * product * tan);
    }
}
