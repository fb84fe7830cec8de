namespace GameContent;

/// <summary>The camera as seen from the vehicle.</summary>
/// <param name="Turn">Around the vehicle: 0 ahead of it, 90 to its right.</param>
internal readonly record struct Aspect(float Turn, float Reach, float Height, Vector3 Look, float View, float Roll)
{
    public static Aspect Of(Shot shot) =>
        new(
            MathF.Atan2(shot.Eye.X, shot.Eye.Z) * Maths.ToDegrees,
            new Vector2(shot.Eye.X, shot.Eye.Z).Length(),
            shot.Eye.Y,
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

    public Aspect Toward(Aspect other, float part) => new(
        Maths.Lerp(Turn, other.Turn, part), Maths.Lerp(Reach, other.Reach, part), Maths.Lerp(Height, other.Height, part),
        Maths.Lerp(Look, other.Look, part), Maths.Lerp(View, other.View, part), Maths.Lerp(Roll, other.Roll, part));
}
