namespace GameContent;

/// <summary>
/// A <see cref="GameContent.Shot"/> that is given by angles around the vehicle. A blend between two such shots moves the camera around the
/// vehicle, not through it.
/// </summary>
/// <param name="Turn">Angle of the camera around the vehicle, in degrees: 0 is ahead of the vehicle, 90 to its right.</param>
internal readonly record struct OrbitShot(float Turn, float Reach, float Height, Vector3 Look, float View, float Roll)
{
    public static OrbitShot Of(Shot shot) =>
        new(
            MathF.Atan2(shot.Position.X, shot.Position.Z) * Maths.ToDegrees,
            new Vector2(shot.Position.X, shot.Position.Z).Length(),
            shot.Position.Y,
            shot.Look,
            shot.View,
            shot.Roll
        );

    public Shot Shot
    {
        get
        {
            var (sin, cos) = MathF.SinCos(Turn * Maths.ToRadians);
            return new(new(sin * Reach, Height, cos * Reach), Look, View, Roll);
        }
    }

    public OrbitShot Toward(OrbitShot other, float part) =>
        new(
            Maths.Lerp(Turn, other.Turn, part),
            Maths.Lerp(Reach, other.Reach, part),
            Maths.Lerp(Height, other.Height, part),
            Maths.Lerp(Look, other.Look, part),
            Maths.Lerp(View, other.View, part),
            Maths.Lerp(Roll, other.Roll, part)
        );
}
