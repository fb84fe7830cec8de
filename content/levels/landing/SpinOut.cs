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

    /// <summary>How fast the spin slows down near its end, per second.</summary>
    private const float SlowDownRate = 9;

    /// <summary>In slow motion, the vehicle spins at least at this share of its top speed, measured in real time.</summary>
    private const float MinRealTimeShare = 0.5f;

    /// <summary>Time after which the spin ends even if the vehicle is stuck, in seconds.</summary>
    private const float MaxTime = 1.6f;

    /// <summary>
    /// How upright a vehicle must be to be spun: 1 is fully upright, 0 is on its side. Vehicles below this value are rolling
    /// over.
    /// </summary>
    private const float Upright = 0.5f;

    /// <summary>Angular acceleration that turns a vehicle upright, in rad/s².</summary>
    private const float UprightPull = 90;

    /// <summary>How strongly the vehicle's spin is damped, per second.</summary>
    private const float SpinDamping = 9;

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

    /// <summary>
    /// The editions in <see cref="Driven"/> in which the vehicle slides on backward, so that the camera sees its lamps instead of
    /// its flat tail.
    /// </summary>
    private static readonly EditionSet SlidesOn = MultiProjectTypeEnum.Gorvatch;

    /// <summary>
    /// A falling vehicle begins to turn this long before it hits the ground, in seconds, so that the camera sees its lamps at the
    /// impact.
    /// </summary>
    private const float TurnAheadTime = 0.3f;

    /// <summary>How far a falling vehicle turns at most before it hits the ground, in radians.</summary>
    private const float MaxEarlyTurn = 2.3f;

    /// <summary>Speed at which a falling vehicle turns before it hits the ground, in radians per second.</summary>
    private const float EarlyTurnSpeed = 11;

    /// <summary>
    /// Size of the area around the target, as a fraction of its radius. A vehicle that is heading into this area isn't turned.
    /// </summary>
    private const float TargetMargin = 1.3f;

    /// <summary>
    /// A falling vehicle closer to the target than this doesn't turn sideways before the impact, in metres. Turned sideways, it would touch
    /// heaps of things that it could otherwise fly over.
    /// </summary>
    private const float NearTarget = 45;

    // How far the roof leans after the impact, toward the nose and to the right, as fractions of its height. Successive levels use
    // different entries, so that no two in a row look the same. The nose never points up much, or the camera would see the underside and no
    // windscreen.
    private static readonly (float Ahead, float Sideways)[] Leans =
    [
        (0.25f, -0.2f),
        (0.1f, 0.3f),
        (0.2f, -0.3f),
        (0.25f, 0.2f),
        (0.05f, 0.35f),
    ];

    /// <summary>Largest lean of the roof, in degrees. With more, the camera would see nothing but the roof.</summary>
    private const float MaxLean = 18;

    /// <summary>
    /// Largest lean of the roof for vehicles with a deep interior, in degrees. With more, the camera would see only their inside.
    /// </summary>
    private const float MaxDeepLean = 8;

    /// <summary>How fast a tilted vehicle is levelled before it hits the ground, in radians per second.</summary>
    private const float LevellingSpeed = 6;

    /// <summary>Upward speed that a vehicle gets when it hits the ground, in metres per second.</summary>
    private const float Hop = 5;

    /// <summary>Upward speed that a vehicle gets when it hits water, in metres per second.</summary>
    private const float HopInWater = 2;

    /// <summary>
    /// How fast the impact tilts the vehicle, in radians per second. This value is multiplied by the wanted lean of the roof.
    /// </summary>
    private const float TiltPerLean = 12;

    /// <summary>Time after the impact until the vehicle is upright again, in seconds.</summary>
    private const float TiltedUntil = 0.5f;

    /// <summary>Time in which the tilted vehicle returns to its upright position, in seconds.</summary>
    private const float SettleTime = 0.25f;

    /// <summary>
    /// In slow motion below this time scale, the vehicle is drawn as if it had already turned further than it really has.
    /// </summary>
    private const float SlowTimeScale = 0.5f;

    /// <summary>Speed at which the drawn vehicle turns ahead of the real one in slow motion, in radians per second of real time.</summary>
    private const float DrawnTurnSpeed = 9;

    /// <summary>Speed at which the drawn vehicle returns to the direction of the real one, in radians per second of real time.</summary>
    private const float DrawnReturnSpeed = 3;

    /// <summary>How fast the drawn vehicle tilts in slow motion, as a fraction of its full lean per second of real time.</summary>
    private const float DrawnTiltSpeed = 11;

    /// <summary>How fast the drawn vehicle becomes upright again, as a fraction of its full lean per second of real time.</summary>
    private const float DrawnUprightSpeed = 3;

    /// <summary>How much higher the fully tilted vehicle is drawn, in metres.</summary>
    private const float DrawnHop = 0.45f;

    /// <summary>
    /// Vehicles with a deep interior are turned this much less when they are drawn, in radians, because they are hard to recognise from the
    /// front.
    /// </summary>
    private const float DeepVehicleTurn = 0.15f;

    private readonly Surroundings _surroundings = new();
    private WreckRest? _wreckRest;
    private float _drawnTurn;
    private float _drawnTilt;
    private bool _isThrown;
    private float _earlyTurn;
    private float _time;

    public static bool IsHere => Levels.IsProduct || Driven.HasCurrent;

    /// <summary>Whether vehicles stay where they land in this edition.</summary>
    public static bool IsLast => IsHere && !GoesOn.HasCurrent;

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: { Kinematic: false } body } vehicle)
            return;
        if (Levels.IsProduct && !vehicle.afterFirstHit && !vehicle.isOnWaterHit)
        {
            var isFalling =
                vehicle.undestroyableSemafor == 0
                && !MomentWatch.HitsTarget(body, TargetMargin)
                && _surroundings.FallsSoon(body, TurnAheadTime, heaps: Transform.Position.Z - body.Position.Z > NearTarget);
            TurnEarly(body, isFalling ? MaxEarlyTurn : 0, isFalling ? Levelled(vehicle, 1) : Quaternion.Identity);
        }
        if (!(vehicle.braking || vehicle.isOnWaterHit) || body.Velocity.Length() > (GoesOn.HasCurrent ? MaxRollingSpeed : MaxSpeed))
            return;
        if (_wreckRest == null)
            _wreckRest = vehicle.Get<WreckRest>();
        // Allow the vehicle to turn in water. Vehicles are kept from turning in the air until they land on the ground.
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
        if (Levels.IsProduct && !GameManager.win)
        {
            WreckRest.Turn(
                vehicle,
                vehicle.isOnWaterHit ? Vector3.UnitY : ThrowUp(vehicle),
                UprightPull * timeFactor * MathF.Sqrt(timeFactor),
                SpinDamping * timeFactor
            );
            if (Levelled(vehicle, timeFactor) is { IsIdentity: false } level)
                body.Turn(level * body.Rotation);
        }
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

    /// <summary>
    /// Draws the vehicle turned further than it really is. Must be called in a late step, before the camera adjusts its distance
    /// to the vehicle.
    /// </summary>
    public void ShowTurned()
    {
        if (GameManager.win || NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        if (SlidesOn.HasCurrent && vehicle.braking)
            ShowSliding(vehicle);
        if (!Enabled || _time == 0 || !Levels.IsProduct)
            return;
        var left = vehicle.Transform.Up.Y > Upright ? LeftToTurn(vehicle) - (vehicle.Get<DeepVehicle>() is null ? 0 : DeepVehicleTurn) : 0;
        var isSlow = Time.Scale < SlowTimeScale;
        _drawnTurn = Maths.MoveTowards(_drawnTurn, isSlow ? left : 0, (isSlow ? DrawnTurnSpeed : DrawnReturnSpeed) * Time.RealDelta);
        _drawnTurn = Maths.Clamp(_drawnTurn, Math.Min(left, 0), Math.Max(left, 0));
        _drawnTilt = Maths.MoveTowards(
            _drawnTilt,
            isSlow && !vehicle.isOnWaterHit && vehicle.Transform.Up.Y > 0 ? 1 : 0,
            (isSlow ? DrawnTiltSpeed : DrawnUprightSpeed) * Time.RealDelta
        );
        if (_drawnTurn == 0 && _drawnTilt == 0)
            return;
        var part = Maths.Soften(_drawnTilt);
        var reel = Quaternion.Slerp(
            Quaternion.Identity,
            Maths.FromTo(vehicle.Transform.Up, TiltedRoof(vehicle, MathF.Tan(MaxLeanOf(vehicle) * Maths.ToRadians))),
            part
        );
        vehicle.Transform.ShowAt(
            vehicle.Transform.LocalPosition + Vector3.UnitY * (DrawnHop * part),
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, _drawnTurn) * reel * vehicle.Transform.LocalRotation);
    }

    /// <summary>Draws a sliding vehicle already in the direction in which it will come to rest.</summary>
    private void ShowSliding(RearWheelDrive vehicle)
    {
        var left = LeftToTurn(vehicle);
        _drawnTurn = Maths.MoveTowards(_drawnTurn, left, DrawnTurnSpeed * Time.RealDelta);
        _drawnTurn = Maths.Clamp(_drawnTurn, Math.Min(left, 0), Math.Max(left, 0));
        vehicle.Transform.ShowAt(
            vehicle.Transform.LocalPosition,
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, _drawnTurn) * vehicle.Transform.LocalRotation
        );
    }

    /// <returns>The angle by which the vehicle still has to turn, in radians to the right.</returns>
    private float LeftToTurn(RearWheelDrive vehicle)
    {
        var ahead = vehicle.Transform.Forward;
        var toTarget = Transform.Position - vehicle.Rigid.Position;
        // A vehicle that has passed the target is turned until its back points to the target.
        var targetHeading = toTarget.Z > 0 ? MathF.Atan2(toTarget.X, toTarget.Z) : 0;
        return MathF.IEEERemainder(EndAngle + targetHeading - MathF.Atan2(ahead.X, ahead.Z), MathF.Tau);
    }

    /// <summary>Throws the vehicle up at the impact, tilted, so that it lands on its wheels.</summary>
    /// <returns>The direction in which the roof should point.</returns>
    private Vector3 ThrowUp(RearWheelDrive vehicle)
    {
        var lean = LeanOf(vehicle);
        var body = vehicle.Rigid;
        if (!_isThrown)
        {
            _isThrown = true;
            body.Velocity = body.Velocity with { Y = Search.First<Wading>()?.Holds(body.Position) == true ? HopInWater : Hop };
            body.Spin += Vector3.Cross(vehicle.Transform.Up, lean) * TiltPerLean;
        }
        return TiltedRoof(vehicle, 1);
    }

    /// <param name="max">Largest lean, as a fraction of the roof's height.</param>
    private Vector3 TiltedRoof(RearWheelDrive vehicle, float max) =>
        Maths.Normalise(Vector3.UnitY + Maths.ClampLength(LeanOf(vehicle), max) * Maths.Clamp01((TiltedUntil - _time) / SettleTime));

    private static float MaxLeanOf(RearWheelDrive vehicle) => vehicle.Get<DeepVehicle>() is null ? MaxLean : MaxDeepLean;

    private static Vector3 LeanOf(RearWheelDrive vehicle)
    {
        var (ahead, targetHeading) = Leans[LevelSelectController.CurrentLevelIndex % Leans.Length];
        return vehicle.Transform.Forward * ahead + vehicle.Transform.Right * targetHeading;
    }

    /// <summary>
    /// Keeps the vehicle from standing on its nose when it hits the ground. A vehicle that lies upside down is left as it is.
    /// </summary>
    /// <returns>The turn for this step.</returns>
    private static Quaternion Levelled(RearWheelDrive vehicle, float timeFactor) => vehicle.Transform.Up.Y < 0
        ? Quaternion.Identity
        : WreckRest.Levelled(vehicle, Vector3.UnitY, MaxLeanOf(vehicle), LevellingSpeed * timeFactor * Time.Delta);

    /// <summary>
    /// Turns a falling vehicle sideways before it lands. If the vehicle then doesn't land but only flies close over something, it is turned
    /// back.
    /// </summary>
    private void TurnEarly(Body body, float wanted, Quaternion level)
    {
        var turn = Maths.MoveTowards(_earlyTurn, wanted, EarlyTurnSpeed * Time.Delta) - _earlyTurn;
        if (turn == 0 && level.IsIdentity)
            return;
        _earlyTurn += turn;
        body.Turn(Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn) * level * body.Rotation);
    }

    /// <summary>Ends the spin, and makes sure that the player gets no drift points for it.</summary>
    private void StandStill()
    {
        Enabled = false;
        PointsManager.Instance?.CancelDrift();
    }
}
