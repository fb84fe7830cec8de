namespace Game;

/// <summary>
/// Lands a plane that enters this volume above the runway. It glides down along a calculated path instead of being moved by
/// physics.
/// </summary>
public sealed class LandingTrigger : Component
{
    private const float LongestGlide = 5;
    private const float LongestRoll = 3;
    private const float RestSpeed = 2;
    private const float ToKmh = 3.6f;

    /// <summary>How quickly the plane levels out.</summary>
    public float rotationLerpSpeed = 3;

    /// <summary>Lowest height to which the vehicle glides, relative to this object, in metres.</summary>
    public float planeMinHeightFactor = -3.5f;

    private bool landingInProgress;

    protected override void TriggerBegan(Collider other)
    {
        if (landingInProgress || other.Above<RearWheelDrive>() is not { } vehicle)
            return;
        landingInProgress = true;
        if (Get<Collider>() is { } volume)
            volume.Enabled = false;
        DoLanding(vehicle);
    }

    public void DoLanding(RearWheelDrive rwd) => StartRoutine(Glide(rwd));

    private IEnumerator Glide(RearWheelDrive vehicle)
    {
        vehicle.Enabled = false;
        if (vehicle.carDamageController != null)
        {
            vehicle.carDamageController.Enabled = false;
            vehicle.carDamageController.EnableColliders();
        }
        vehicle.SetFlyingAnimation(false);
        var body = vehicle.rigid;
        var model = vehicle.Transform.ChildCount > 0 ? vehicle.Transform.Child(0) : null;
        var velocity = body.Velocity;
        velocity.Y = -Math.Abs(velocity.Y);
        body.Kinematic = true;
        // Calculate the position in a variable. The body itself moves only in the next physics step, which may be some frames away.
        var place = body.Position;
        var rotation = body.Rotation;
        var end = Time.RealNow + LongestGlide;
        for (var factor = 1f; factor > 0 && Time.RealNow <= end; factor -= Time.Delta)
        {
            var lowest = Transform.Position.Y + planeMinHeightFactor;
            // Gravity still applies. Otherwise the plane would stop in mid-air once it has braked.
            velocity.Y += PhysicsWorld.Gravity.Y * Time.Delta;
            place += velocity * new Vector3(factor, 1, factor) * Time.Delta;
            if (place.Y <= lowest)
            {
                velocity.Y = 0;
                place.Y = lowest + 0.001f;
            }
            body.Move(place);
            Speedometer.Instance?.SetSpeed(velocity.Length() * factor * ToKmh);
            var turn = rotationLerpSpeed * Time.Delta;
            rotation = Maths.Slerp(rotation, Transform.Rotation, turn);
            body.Turn(rotation);
            if (model != null)
                model.Rotation = Maths.Slerp(model.Rotation, Transform.Rotation, turn);
            yield return null;
        }
        body.Kinematic = false;
        body.Velocity = velocity * Vector3.UnitY;
        // The vehicle's own controller is off and can't notice that the vehicle has stopped, so this routine checks it.
        for (var rollEnd = Time.RealNow + LongestRoll; body.Velocity.Length() > RestSpeed && !Time.Reached(Time.RealNow, rollEnd);)
        {
            Speedometer.Instance?.SetSpeed(body.Velocity.Length() * ToKmh);
            yield return null;
        }
        Speedometer.Instance?.SetSpeed(0);
        if (!GameManager.win && GameManager.inGameplay)
            vehicle.DoEndGame(true);
    }
}
