namespace GameContent;

/// <summary>
/// Shows a flying person and his destination, the thing toward which he flies. The person is near the camera. On the screen, his
/// destination is above him and a little to the left. The camera rises if the destination is low. It zooms out if the destination is near
/// and tall.
/// </summary>
/// <param name="Half">Distance from the person's middle to the screen's edge, in metres.</param>
/// <param name="View">Smallest vertical view angle, in degrees.</param>
/// <param name="Below">
/// Place of the person on screen, from the middle (0) down to the lower edge (1). The value is smaller if he steers to something on the
/// ground.
/// </param>
/// <param name="Apart">
/// Angle by which the camera is turned when the destination is near, in degrees. At 0, the camera would be straight behind the person, and
/// he would hide his destination.
/// </param>
internal readonly record struct PairShot(float Half, float View, float Below = 0.3f, float Apart = PairShot.SideAngleAfar)
{
    /// <summary>The shot is calculated as if the person's destination were always at least this many metres ahead of him.</summary>
    private const float MinAhead = 3;

    /// <summary>Largest vertical view angle, in degrees. Wider views distort the edges of the screen.</summary>
    private const float MaxViewAngle = 84;

    /// <summary>
    /// Height of the destination's upper edge on screen, from the middle (0) to the upper edge of the screen (1). Labels are above it.
    /// </summary>
    private const float TopOnScreen = 0.6f;

    /// <summary>Steepest angle at which the camera looks down on the person, in degrees.</summary>
    private const float MaxDownAngle = 36;

    /// <summary>
    /// How far the camera is turned to the person's side while his destination is far away, in degrees. At 0, it would be straight behind
    /// him.
    /// </summary>
    private const float SideAngleAfar = 7;

    /// <summary>Distance from the person at which his destination begins to count as far away, in metres.</summary>
    private const float Far = 26;

    /// <summary>Distance from the person up to which his destination counts as near, in metres.</summary>
    private const float Near = 9;

    /// <summary>Which point is at the middle of the screen: 0 is the person's destination, 1 is the person.</summary>
    private const float MiddleShare = 0.74f;

    /// <summary>If a person lies on the ground, the camera aims this far above his middle, in metres.</summary>
    private const float MaxRaised = 0.5f;

    /// <summary>Height of a standing person's middle, in metres.</summary>
    private const float StandingHeight = 1.4f;

    /// <summary>Number of steps in which distance and zoom are calculated, because each depends on the other.</summary>
    private const int Steps = 6;

    /// <param name="top">Vector from the person to the top of his destination, in metres.</param>
    /// <param name="floor">The camera stays at least this many metres above the person.</param>
    /// <param name="high">
    /// Height on screen of the destination's top, from the middle (0) to the upper edge (1). Smaller where labels need more room.
    /// </param>
    /// <returns>The shot, relative to the person's middle.</returns>
    public Shot To(Vector3 top, float floor, float high = TopOnScreen)
    {
        var ahead = Math.Max(top.Z, MinAhead);
        var lens = MathF.Tan(View / 2 * Maths.ToRadians);
        var far = new Vector2(top.X, ahead).Length();
        var minLens = lens;
        var widest = MathF.Tan(MaxViewAngle / 2 * Maths.ToRadians);
        var reach = Half / lens;
        var up = 0f;
        for (var i = 0; i < Steps; i++)
        {
            reach = Half / lens;
            var angle = MathF.Atan(high * lens) + MathF.Atan(Below * lens);
            up = Maths.Clamp(angle - AngleToTop(up), -MaxDownAngle * Maths.ToRadians, MaxDownAngle * Maths.ToRadians);
            up = Math.Max(up, MathF.Asin(Maths.Clamp(floor / reach, -1, 1)));
            lens = (lens + Maths.Clamp(LensFor(up + AngleToTop(up), high), minLens, widest)) / 2;
        }
        var turn = Maths.FromEuler(
            0,
            MathF.Atan2(top.X, ahead) * Maths.ToDegrees
                + Maths.Lerp(SideAngleAfar, Apart, Maths.Soften(Maths.Clamp01((Far - far) / (Far - Near)))),
            0
        );
        var (sin, cos) = MathF.SinCos(up);
        var camera = Vector3.Transform(new Vector3(0, sin, -cos) * reach, turn);
        var middle = Vector3.Lerp(
            Maths.Normalise(new Vector3(top.X, 0, ahead) - camera with { Y = 0 }),
            Maths.Normalise(-camera with { Y = 0 }),
            MiddleShare
        );
        return new Shot(
            camera,
            camera + Maths.Normalise(middle) + Vector3.UnitY * MathF.Tan(MathF.Atan(Below * lens) - up),
            2 * MathF.Atan(lens) * Maths.ToDegrees
        );

        float AngleToTop(float from) => MathF.Atan2(top.Y - MathF.Sin(from) * reach, far + MathF.Cos(from) * reach);
    }

    /// <summary>
    /// How far above a person's middle the camera aims, in metres. A person on the ground is then lower in the picture, with no empty
    /// ground below him.
    /// </summary>
    /// <param name="high">Height of the person's middle above the ground.</param>
    public static float Over(float high) => MaxRaised * Maths.Clamp01(StandingHeight - high);

    /// <summary>
    /// Returns the view in which two things with this angle between them both fit on screen. The view is given as half the height of the
    /// visible area one metre from the camera.
    /// </summary>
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
