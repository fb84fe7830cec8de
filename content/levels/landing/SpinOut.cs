namespace GameContent;

/// <summary>
/// Spins a vehicle round as it comes to a halt after a miss, so that the camera sees the vehicle's lamps, with the missed target in the
/// background.
/// </summary>
internal sealed class SpinOut : Component
{
    /// <summary>Direction of the vehicle at the end of its spin, in radians to the right of the direction to the target.</summary>
    private const float EndAngle = 2.58f;

    /// <summary>The spin ends when the vehicle is this close to its final direction, in radians.</summary>
    private const float CloseEnough = 0.12f;

    /// <summary>Top speed of the spin, in radians per second.</summary>
    private const float MaxSpin = 10;

    /// <summary>How fast the spin speeds up, in rad/s².</summary>
    private const float SpinAcceleration = 300;

    /// <summary>Speed of the spin near its end, in radians per second for each radian that is left to turn.</summary>
    private const float SlowDownRate = 9;

    /// <summary>
    /// However slow the slow motion is, the player sees the vehicle spin at no less than this fraction of <see cref="MaxSpin"/>.
    /// </summary>
    private const float MinRealTimeShare = 0.5f;

    /// <summary>Time after which the spin ends even if the vehicle is stuck, in seconds.</summary>
    private const float MaxTime = 1.6f;

    /// <summary>
    /// How upright a vehicle must be to be spun: 1 is fully upright, 0 is on its side. Vehicles below this value are rolling
    /// over.
    /// </summary>
    private const float Upright = 0.5f;

    /// <summary>A vehicle faster than this isn't spun after its flight, in metres per second, because it may still gain distance.</summary>
    private const float MaxSpeed = 125;

    /// <summary>
    /// In editions where vehicles roll on after landing, a vehicle is only spun when it is slower than this, in metres per second.
    /// </summary>
    private const float MaxRollingSpeed = 9;

    /// <summary>
    /// Editions in which the driver is still in the vehicle when it crashes below the target. In the other editions, riders have left
    /// their bikes by then.
    /// </summary>
    private static readonly EditionSet Driven = new(
        MultiProjectTypeEnum.Abrelo,
        MultiProjectTypeEnum.Bexhal,
        MultiProjectTypeEnum.Dunevro,
        MultiProjectTypeEnum.Gorvatch,
        MultiProjectTypeEnum.Ithrane,
        MultiProjectTypeEnum.Nexilo,
        MultiProjectTypeEnum.Ostrivo,
        MultiProjectTypeEnum.Pellamar,
        MultiProjectTypeEnum.Sorvello,
        MultiProjectTypeEnum.Tavrinel,
        MultiProjectTypeEnum.Wendral);

    /// <summary>The editions in <see cref="Driven"/> in which the vehicle hops or rolls on after landing.</summary>
    private static readonly EditionSet GoesOn = new(
        MultiProjectTypeEnum.Gorvatch,
        MultiProjectTypeEnum.Ithrane,
        MultiProjectTypeEnum.Pellamar
    );

    private WreckRest? _wreckRest;
    private float _time;

    public static bool IsHere => Levels.IsProduct || Driven.HasCurrent;

    /// <summary>Whether vehicles stay where they land in this edition.</summary>
    public static bool IsLast => IsHere && !GoesOn.HasCurrent;

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: { Kinematic: false } body } vehicle)
            return;
        if (!(vehicle.braking || vehicle.isOnWaterHit) || body.Velocity.Length() > (GoesOn.HasCurrent ? MaxRollingSpeed : MaxSpeed))
            return;
        if (_wreckRest == null)
            _wreckRest = vehicle.Get<WreckRest>();
        // A vehicle's rotation is locked in flight and only unlocked by a landing on the ground. Unlock it in water, too.
        if (vehicle.isOnWaterHit)
            body.Constraints = 0;
        // Allow the vehicle to turn on a road, where some editions prevent it.
        else if (GoesOn.HasCurrent)
            body.Constraints &= ~Freeze.RotationY;
        var left = LeftToTurn(vehicle);
        _time += Time.Delta;
        var isUpright = !GameManager.win && vehicle.Transform.Up.Y > Upright;
        _wreckRest.OrNone()?.IsSpinning = isUpright && _time < MaxTime && Math.Abs(left) > CloseEnough;
        // Turns faster in slow motion, so that the vehicle's lamps come into view before the slow motion ends.
        var timeFactor = Math.Max(1 / MathF.Sqrt(Time.Scale), MinRealTimeShare / Time.Scale);
        var max = body.MaxSpin = MaxSpin * timeFactor;
        if (_time > MaxTime)
            StandStill();
        else if (isUpright)
            body.Spin = body.Spin with
            {
                Y = Maths.MoveTowards(
                    body.Spin.Y,
                    Maths.Clamp(left * SlowDownRate * timeFactor, -max, max),
                    SpinAcceleration * timeFactor * Time.Delta
                ),
            };
    }

    /// <returns>The angle by which the vehicle still has to turn, in radians to the right.</returns>
    private float LeftToTurn(RearWheelDrive vehicle)
    {
        var ahead = vehicle.Transform.Forward;
        var toTarget = Transform.Position - vehicle.Rigid.Position;
        // If the vehicle has passed the target, calculate as if the target were straight ahead. The vehicle then still ends up facing the
        // start.
        var targetHeading = toTarget.Z > 0 ? MathF.Atan2(toTarget.X, toTarget.Z) : 0;
        return MathF.IEEERemainder(EndAngle + targetHeading - MathF.Atan2(ahead.X, ahead.Z), MathF.Tau);
    }

    /// <summary>Ends the spin, and makes sure that the player gets no drift points for it.</summary>
    private void StandStill()
    {
        Enabled = false;
        PointsManager.Instance?.CancelDrift();
    }
}
