namespace GameContent;

/// <summary>
/// Sends the vehicle off along the ramp's end, whatever its springs do there: otherwise a better engine may well make
/// a shorter flight.
/// </summary>
internal sealed class EvenLeap : Component
{
    // Stronger vehicles would fly over the targets.
    private const float MostKick = 0.51f;

    /// <summary>Degrees.</summary>
    public float angle;

    /// <summary>Metres a second upward, for the square of the kick that upgrades improve.</summary>
    public float rise;

    public void Leap()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        var kick = Math.Min(CarParameterManager.Instance?.currentParameters.jumpBoost ?? 0, MostKick);
        var slope = angle * Maths.ToRadians;
        var body = vehicle.Rigid;
        var (up, ahead) = MathF.SinCos(slope);
        var speed = Levels.IsProduct ? body.Velocity.Length() : body.Velocity.Z / ahead;
        body.Velocity = new Vector3(body.Velocity.X, speed * up + rise * kick * kick, speed * ahead);
        body.Turn(Quaternion.CreateFromAxisAngle(Vector3.UnitX, -slope));
        body.Spin = Vector3.Zero;
    }
}
