namespace GameContent;

/// <summary>
/// Gives every vehicle the same clean jump at the ramp's end, no matter how the vehicle's springs react. Without this, a better engine
/// could make a flight shorter.
/// </summary>
internal sealed class EvenJump : Component
{
    // Largest value of the vehicle's jump upgrade that counts. With more, vehicles would fly over the targets.
    private const float MaxKick = 0.51f;

    /// <summary>Angle at which vehicles leave the ramp, in degrees.</summary>
    public float angle;

    /// <summary>Extra upward speed in metres per second. It is multiplied by the square of the vehicle's jump upgrade.</summary>
    public float rise;

    public void Jump()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        var kick = Math.Min(CarParameterManager.Instance?.currentParameters.jumpBoost ?? 0, MaxKick);
        var slope = angle * Maths.ToRadians;
        var body = vehicle.Rigid;
        var (up, ahead) = MathF.SinCos(slope);
        var speed = Levels.IsProduct ? body.Velocity.Length() : body.Velocity.Z / ahead;
        body.Velocity = new Vector3(body.Velocity.X, speed * up + rise * kick * kick, speed * ahead);
        body.Turn(Quaternion.CreateFromAxisAngle(Vector3.UnitX, -slope));
        body.Spin = Vector3.Zero;
    }
}
