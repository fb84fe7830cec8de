namespace GameContent;

/// <summary>Whoever comes down without a win spins round as he comes to a halt: what he has missed stands behind his lamps.</summary>
internal sealed class SpinOut : Component
{
    /// <summary>Radians to the right of the way to the target.</summary>
    private const float End = 2.58f;
    private const float Near = 0.12f;

    // Radians a second, how soon that is reached, and how soon it is over near the end.
    private const float Most = 10;
    private const float Push = 300;
    private const float Ease = 9;

    /// <summary>The share of that in real time, however slow the picture is.</summary>
    private const float Steady = 0.5f;

    /// <summary>Seconds after which a vehicle that something holds is left as it stands.</summary>
    private const float Longest = 1.6f;

    /// <summary>Height of the upward way: who rolls over is left to it.</summary>
    private const float Upright = 0.5f;

    // Radians a second each second, toward standing on its wheels.
    private const float Righting = 90;
    private const float Calm = 9;

    // Metres a second, of who comes out of the air and of who goes on: who is faster may still get somewhere.
    private const float Fastest = 125;
    private const float Rolling = 9;

    /// <summary>
    /// Editions in which a vehicle on wheels crashes below what it is to hit. Whoever sits on a bike has left it by then.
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

    /// <summary>Those of them in which it hops or rolls on after it has come down.</summary>
    private static readonly EditionSet GoesOn = new(
        MultiProjectTypeEnum.Gorvatch,
        MultiProjectTypeEnum.Ithrane,
        MultiProjectTypeEnum.Pellamar
    );

    /// <summary>Those of them in which it slides on backward: one sees its lamps, and not a flat tail.</summary>
    private static readonly EditionSet SlidesOn = MultiProjectTypeEnum.Gorvatch;

    // It comes down turned round, so that its lamps are seen with the blow: seconds before that, and radians, at most and a second.
    private const float Lead = 0.3f;
    private const float MostAskew = 2.3f;
    private const float Drift = 11;

    /// <summary>Of the target's half: whoever may still hit that flies straight on.</summary>
    private const float Rim = 1.3f;

    /// <summary>Metres: closer to the target nobody turns for a heap. His side would reach what he flies past below.</summary>
    private const float NearTarget = 45;

    // Of the roof, toward the nose and to the right, as shares of its height: no two levels in a row show the same blow. With its
    // nose up one would see its underside and its bonnet, and no windscreen.
    private static readonly (float Ahead, float Aside)[] Leans =
    [
        (0.25f, -0.2f),
        (0.1f, 0.3f),
        (0.2f, -0.3f),
        (0.25f, 0.2f),
        (0.05f, 0.35f),
    ];

    // Degrees by which the roof may lean: from farther on one sees nothing else of it, and of a deep vehicle only its inside.
    private const float MostLean = 18;
    private const float MostDeepLean = 8;

    /// <summary>Radians a second in which whoever comes down aslant is levelled.</summary>
    private const float Levelling = 6;

    // Metres a second upward, radians a second for each share of it, and the seconds until he settles.
    private const float Hop = 5;
    private const float HopInWater = 2;
    private const float Kick = 12;
    private const float Reeling = 0.5f;
    private const float Settling = 0.25f;

    // The picture of a blow all but stands still, and so would he: pace of time below which he is seen to turn on, and radians a second
    // in real time, there and back. What he really does follows.
    private const float SlowPicture = 0.5f;
    private const float SeenTurn = 9;
    private const float SeenBack = 3;

    // In the same way he reels at once, unless he lies on his roof: shares a second in real time, there and back, and the metres
    // by which he is seen higher then.
    private const float SeenReel = 11;
    private const float SeenUpright = 3;
    private const float SeenHop = 0.45f;

    /// <summary>Radians by which a deep vehicle is seen to turn less: from its nose one would not know what it is.</summary>
    private const float DeepLess = 0.15f;

    private readonly Surroundings _around = new();
    private WreckRest? _hold;
    private float _seenAhead;
    private float _seenReel;
    private bool _isThrown;
    private float _askew;
    private float _time;

    public static bool IsHere => Levels.IsProduct || Driven.HasCurrent;

    /// <summary>Whoever comes down stays there.</summary>
    public static bool IsLast => IsHere && !GoesOn.HasCurrent;

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: { Kinematic: false } body } vehicle)
            return;
        if (Levels.IsProduct && !vehicle.afterFirstHit && !vehicle.isOnWaterHit)
        {
            var isFalling =
                vehicle.undestroyableSemafor == 0
                && !MomentWatch.HitsTarget(body, Rim)
                && _around.FallsSoon(body, Lead, heaps: Transform.Position.Z - body.Position.Z > NearTarget);
            TurnAskew(body, isFalling ? MostAskew : 0, isFalling ? Levelled(vehicle, 1) : Quaternion.Identity);
        }
        if (!(vehicle.braking || vehicle.isOnWaterHit) || body.Velocity.Length() > (GoesOn.HasCurrent ? Rolling : Fastest))
            return;
        if (_hold == null)
            _hold = vehicle.Get<WreckRest>();
        // In the air it may not turn, and only the ground ends that.
        if (vehicle.isOnWaterHit)
            body.Constraints = 0;
        // On a road some are kept straight.
        else if (GoesOn.HasCurrent)
            body.Constraints &= ~Freeze.RotationY;
        var left = LeftToTurn(vehicle);
        _time += Time.Delta;
        var isUpright = !GameManager.win && vehicle.Transform.Up.Y > Upright;
        _hold.OrNone()?.IsSpinning = isUpright && _time < Longest && Math.Abs(left) > Near;
        // The blow is seen in slow motion, and his lamps are not to wait for its end.
        var hurry = Math.Max(1 / MathF.Sqrt(Time.Scale), Steady / Time.Scale);
        var most = body.MaxSpin = Most * hurry;
        if (Levels.IsProduct && !GameManager.win)
        {
            ProudLanding.Turn(
                vehicle,
                vehicle.isOnWaterHit ? Vector3.UnitY : Reel(vehicle),
                Righting * hurry * MathF.Sqrt(hurry),
                Calm * hurry
            );
            if (Levelled(vehicle, hurry) is { IsIdentity: false } level)
                body.Turn(level * body.Rotation);
        }
        if (_time > Longest)
            StandStill();
        else if (isUpright)
            body.Spin = body.Spin with
            {
                Y = Maths.MoveTowards(body.Spin.Y, Maths.Clamp(left * Ease * hurry, -most, most), Push * hurry * Time.Delta),
            };
    }

    /// <summary>In a late step, before the eye makes room for him.</summary>
    public void ShowTurned()
    {
        if (GameManager.win || NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        if (SlidesOn.HasCurrent && vehicle.braking)
            ShowSliding(vehicle);
        if (!Enabled || _time == 0 || !Levels.IsProduct)
            return;
        var left = vehicle.Transform.Up.Y > Upright ? LeftToTurn(vehicle) - (vehicle.Get<DeepVehicle>() is null ? 0 : DeepLess) : 0;
        var isSlow = Time.Scale < SlowPicture;
        _seenAhead = Maths.MoveTowards(_seenAhead, isSlow ? left : 0, (isSlow ? SeenTurn : SeenBack) * Time.RealDelta);
        _seenAhead = Maths.Clamp(_seenAhead, Math.Min(left, 0), Math.Max(left, 0));
        _seenReel = Maths.MoveTowards(
            _seenReel,
            isSlow && !vehicle.isOnWaterHit && vehicle.Transform.Up.Y > 0 ? 1 : 0,
            (isSlow ? SeenReel : SeenUpright) * Time.RealDelta
        );
        if (_seenAhead == 0 && _seenReel == 0)
            return;
        var part = Maths.Soften(_seenReel);
        var reel = Quaternion.Slerp(
            Quaternion.Identity,
            Maths.FromTo(vehicle.Transform.Up, RoofReeling(vehicle, MathF.Tan(MostLeanOf(vehicle) * Maths.ToRadians))),
            part
        );
        vehicle.Transform.ShowAt(
            vehicle.Transform.LocalPosition + Vector3.UnitY * (SeenHop * part),
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, _seenAhead) * reel * vehicle.Transform.LocalRotation);
    }

    /// <summary>As it will stand when it has come to rest.</summary>
    private void ShowSliding(RearWheelDrive vehicle)
    {
        var left = LeftToTurn(vehicle);
        _seenAhead = Maths.Clamp(Maths.MoveTowards(_seenAhead, left, SeenTurn * Time.RealDelta), Math.Min(left, 0), Math.Max(left, 0));
        vehicle.Transform.ShowAt(
            vehicle.Transform.LocalPosition,
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, _seenAhead) * vehicle.Transform.LocalRotation
        );
    }

    /// <returns>Radians to the right.</returns>
    private float LeftToTurn(RearWheelDrive vehicle)
    {
        var ahead = vehicle.Transform.Forward;
        var way = Transform.Position - vehicle.Rigid.Position;
        // Who has flown past it still looks back.
        var aside = way.Z > 0 ? MathF.Atan2(way.X, way.Z) : 0;
        return MathF.IEEERemainder(End + aside - MathF.Atan2(ahead.X, ahead.Z), MathF.Tau);
    }

    /// <summary>The blow throws him up, and he comes down on his wheels.</summary>
    /// <returns>Where his roof looks.</returns>
    private Vector3 Reel(RearWheelDrive vehicle)
    {
        var lean = LeanOf(vehicle);
        var body = vehicle.Rigid;
        if (!_isThrown)
        {
            _isThrown = true;
            body.Velocity = body.Velocity with { Y = Search.First<Wading>()?.Holds(body.Position) == true ? HopInWater : Hop };
            body.Spin += Vector3.Cross(vehicle.Transform.Up, lean) * Kick;
        }
        return RoofReeling(vehicle, 1);
    }

    /// <param name="most">Of its height, by which it leans.</param>
    private Vector3 RoofReeling(RearWheelDrive vehicle, float most) =>
        Maths.Normalise(Vector3.UnitY + Maths.ClampLength(LeanOf(vehicle), most) * Maths.Clamp01((Reeling - _time) / Settling));

    private static float MostLeanOf(RearWheelDrive vehicle) => vehicle.Get<DeepVehicle>() is null ? MostLean : MostDeepLean;

    private static Vector3 LeanOf(RearWheelDrive vehicle)
    {
        var (ahead, aside) = Leans[LevelSelectController.CurrentLevelIndex % Leans.Length];
        return vehicle.Transform.Forward * ahead + vehicle.Transform.Right * aside;
    }

    /// <summary>Nobody stands on his nose in the picture of the blow. Who lies on his side is left to it.</summary>
    /// <returns>What he turns by in this step.</returns>
    private static Quaternion Levelled(RearWheelDrive vehicle, float hurry) => vehicle.Transform.Up.Y < 0
        ? Quaternion.Identity
        : ProudLanding.Levelled(vehicle, Vector3.UnitY, MostLeanOf(vehicle), Levelling * hurry * Time.Delta);

    /// <summary>Whoever only passes close over something flies straight on.</summary>
    private void TurnAskew(Body body, float wanted, Quaternion level)
    {
        var turn = Maths.MoveTowards(_askew, wanted, Drift * Time.Delta) - _askew;
        if (turn == 0 && level.IsIdentity)
            return;
        _askew += turn;
        body.Turn(Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn) * level * body.Rotation);
    }

    /// <summary>Who stands aslant does not drift.</summary>
    private void StandStill()
    {
        Enabled = false;
        PointsManager.Instance?.CancelDrift();
    }
}
