namespace Game;

// What happens to the vehicle after the jump: it crashes, lands and brakes to a stop.
public sealed partial class RearWheelDrive
{
    /// <summary>Volume of the burning boost after the first hit. The sounds of the crash must stay audible.</summary>
    public const float BoostVolumeInCrash = 0.3f;

    private const float HitSoundInterval = 0.15f;
    private const float HornMass = 499;
    private const float SlowInProtection = 5;
    private const float GroundedTestInterval = 0.3f;
    private const float RollOutTargetDistance = 33;
    private const float SpinDampingFactor = 50;

    private static readonly ClipType[] BodyHits = [ClipType.ragdollHit4, ClipType.ragdollHit5, ClipType.ragdollHit6, ClipType.ragdollHit7];
    private static readonly ClipType[] CarHits = [ClipType.carHit1, ClipType.carHit2, ClipType.carHit3];

    private bool _landing;
    private bool _brakingCorEnabled;
    private bool _endedByTarget;
    private double _allowNextHitSoundTime;
    private double _lastParticleShow = double.NegativeInfinity;
    private double _intervalGrounded;
    private readonly Standstill _standstill = new();

    private static bool IsIgnoredByTag(SceneObject other) => other.Tag is HitTags.IgnoreHitCar or CameraMove.MainCameraTag;

    /// <summary>Seconds since the jump, calculated from the number of frames. Real time would also pass while the game is paused.</summary>
    private double SecondsSinceJump => (Time.Frame - _jumpFrame) / 60.0;

    /// <summary>
    /// For this many seconds after the jump, contacts don't count as crashes, because the vehicle may still touch the ramp.
    /// </summary>
    private static double SecondsWithoutHits => VehicleEditions.LateHits.HasCurrent ? 1.25 : 0.5;

    /// <summary>Whether the vehicle has left the ramp behind, so that contacts count as crashes.</summary>
    public bool IsClearOfRamp => afterJump && SecondsSinceJump > SecondsWithoutHits;

    protected override void ContactBegan(Contact contact)
    {
        var other = contact.Other;
        if (INACTIVE || IsIgnoredByTag(other))
            return;
        var foreign = !VehicleLayers.IsOwn(other.Layer);
        var otherBody = contact.OtherBody.OrNone();
        if (undestroyableSemafor > 0)
        {
            if (afterJump && otherBody is not null && GameManager.inGameplay && foreign)
                DoHitVibration(otherBody);
            if (!braking && rigid.Velocity.Length() < SlowInProtection)
                EnableBraking();
            return;
        }
        afterJumpWithDelay = IsClearOfRamp;
        if (afterJumpWithDelay)
            Crash(contact, otherBody);
        if (otherBody is not null)
            HitBody(contact, other, otherBody, foreign);
        if (afterJump)
        {
            TryDisableInputConstantForce();
            SoundHit(0, foreign);
            FirstHit();
            additionalEvents.OnCollision(true);
        }
        BrakeWhenLanded();
    }

    private void Crash(Contact contact, Body? otherBody)
    {
        TryDisableInputConstantForce();
        var riderSits = ragdollController.OrNone() is { animatedRagdollEnabled: false, physicRagdollEnabled: false };
        if (!firstHitDone)
        {
            firstHitDone = ragdollController == null || riderSits;
            SetFlyingAnimation(false);
            if (firstHitDone && VehicleEditions.RiderIsCargo.HasCurrent)
                StartRoutine(DampSpin());
        }
        if (!braking || !VehicleEditions.LandsOnlyBeforeBraking.HasCurrent)
            _landing = true;
        if (_landing)
            carDamageController.OrNone()?.AddCollisionVector(contact.RelativeVelocity);
        if (ragdollController == null)
        {
            if (VehicleEditions.AirTimeEndsAtHit.HasCurrent)
                PointsManager.Instance?.StopAirTimePoints();
        }
        else if (riderSits)
        {
            ragdollController.EnableRagdoll(VehicleEditions.RiderIsCargo.HasCurrent || otherBody is not null);
        }
    }

    private void HitBody(Contact contact, SceneObject other, Body otherBody, bool foreign)
    {
        if (afterJump)
            TryDisableInputConstantForce();
        rigid.Interpolation = Interpolation.Interpolate;
        if (foreign && other.Tag != HitTags.HitPointAdded)
        {
            other.Tag = HitTags.HitPointAdded;
            var point = contact.Points.Length > 0 ? contact.Points[0].Position : otherBody.Position;
            PointsManager.Instance?.ShowHitNotification(point, true, other);
        }
        SoundHit(otherBody.Mass, foreign);
        FirstHit();
        if (ragdollController == null)
            BrakeWhenLanded();
    }

    private void SoundHit(float mass, bool foreign)
    {
        if (afterJumpWithDelay && foreign && GameManager.inGameplay && PlayHitSound(mass))
            Vibration.PlayMediumVibe(false);
    }

    private void BrakeWhenLanded()
    {
        if (_landing && !braking && !rigid.Kinematic)
            EnableBraking();
    }

    private void FirstHit()
    {
        if (afterFirstHit || !afterJumpWithDelay)
            return;
        if (disableAllWheelOnFirstHit)
            DisableAllWheels();
        currentMouseDelta = 0;
        if (CanUseTurnOnInput && constForce != null)
            constForce.Enabled = false;
        afterFirstHit = true;
        SfxManager.Instance?.StopSound(flyLoopClip);
        SfxManager.Instance?.SetSoundVolume(ClipType.boostLoop, BoostVolumeInCrash, forceInGameplay: false);
        SetFlyingAnimation(false);
        if (useOriginCenterOfMassAfterCrash && !_myOriginCenterOfMassReverted)
        {
            _myOriginCenterOfMassReverted = true;
            rigid.CenterOfMass = _myOriginCenterOfMass;
        }
        additionalEvents.OnFirstCollision(true);
    }

    /// <summary>Vibrates the device. The heavier the body that was hit, the stronger.</summary>
    public static void DoHitVibration(Body other)
    {
        if (other.Mass <= 20)
            Vibration.PlayLightVibe(false);
        else if (other.Mass <= 100)
            Vibration.PlayMediumVibe(false);
        else
            Vibration.PlayHeavyVibe(false);
    }

    private void VibrateByVolume(Collider volume)
    {
        if (afterJump && GameManager.inGameplay && !VehicleLayers.IsOwn(volume.Object.Layer) && volume.Body.OrNone() is { } body)
            DoHitVibration(body);
    }

    /// <summary>Returns whether a sound was played. Only the first of two quick hits makes a sound.</summary>
    public bool PlayHitSound(float mass)
    {
        if (Time.Now < _allowNextHitSoundTime)
            return false;
        _allowNextHitSoundTime = Time.Now + HitSoundInterval;
        if (VehicleEditions.NoHitSound.HasCurrent)
            return false;
        var sounds = SfxManager.Instance;
        if (VehicleEditions.RagdollHitSound.HasCurrent)
        {
            sounds?.PlayRagdollHit(1);
            return true;
        }
        var clip =
            VehicleEditions.BodyHitSounds.HasCurrent ? BodyHits[Chance.Range(0, BodyHits.Length)]
            : mass > HornMass ? ClipType.carHitHorn
            : CarHits[Chance.Range(0, CarHits.Length)];
        sounds?.PlaySound(clip, GetHitSoundVolume(), Chance.Range(0.95f, 1.1f), 0, false);
        return true;
    }

    public float GetHitSoundVolume()
    {
        if (Camera.Main is not { } camera)
            return 1;
        var distance = Vector3.Distance(Transform.Position, camera.Transform.Position);
        return distance < 10 ? 1 : Maths.Clamp01(1 - 0.033f * distance);
    }

    protected override void ContactStays(Contact contact)
    {
        if (
            !afterJump
            || undestroyableSemafor > 0
            || Time.Now < _lastParticleShow + particleMinInterwal
            || VehicleLayers.IsOwn(contact.Other.Layer)
        )
            return;
        _lastParticleShow = Time.Now;
        if (ParticleController.Instance is not { } particles)
            return;
        foreach (var point in contact.Points)
            particles.ShowParticle(point.Position, ParticleController.Type.sparkles, Maths.Round(_currentRigidbodySpeedMagnitudeMS * 0.4f));
    }

    /// <summary>Detects a landing on the wheels, in which the hull touches nothing.</summary>
    private void LandOnWheels()
    {
        if (_landing || braking || Time.RealNow < _intervalGrounded || SecondsSinceJump <= 0.5)
            return;
        _intervalGrounded = Time.RealNow + GroundedTestInterval;
        if (!IsGrounded())
            return;
        if (PlayHitSound(1000))
            Vibration.PlayMediumVibe(false);
        EnableBraking();
    }

    /// <summary>Starts to brake until the vehicle stops. Once per run.</summary>
    public void EnableBraking()
    {
        if (_brakingCorEnabled || braking)
            return;
        braking = true;
        // A driver who has left the vehicle may still be flying.
        if (ragdollController.OrNone() is not { ragdollEnabled: true })
            SfxManager.Instance?.StopSound(flyLoopClip);
        if (!VehicleEditions.LandsOnWheels.HasCurrent)
            CameraMove.Instance?.SetState(CameraMove.State.landing);
        _landing = false;
        LoseWheels();
        LoseParts();
        rigid.Constraints = 0;
        StartRoutine(BrakingCor());
        flyParticles.OrNone()?.SetActive(false);
        _endHopPos = PlayerPosition;
        TellLandingDistance();
        _flying = false;
    }

    private void TellLandingDistance()
    {
        if (GameManager.liveOps)
            return;
        var distance = _endHopPos.Z - StartHopPos.Z;
        Speedometer.Instance?.SetLandingDistance(distance);
        PointsManager.Instance?.AddDistancePoints(distance);
    }

    private void LoseWheels()
    {
        if (!breakingDetachWheels || carDamageController == null || carDamageController.WheelsCount == 0)
            return;
        var lost = false;
        for (var i = 0; i < carDamageController.WheelsCount; i++)
            lost |= carDamageController.DetachWheel(i, breakingDestroyChance, true);
        if (!lost)
            carDamageController.DetachWheel(Chance.Range(0, carDamageController.WheelsCount), 1, true);
    }

    private void LoseParts()
    {
        if (breakingDestroyCarParts.Length == 0)
            return;
        var lost = false;
        foreach (var part in breakingDestroyCarParts)
        {
            if (Chance.Value > breakingDestroyChance)
                continue;
            part.OrNone()?.EnableAndGetRigid();
            lost = true;
        }
        if (!lost)
            breakingDestroyCarParts[Chance.Range(0, breakingDestroyCarParts.Length)].OrNone()?.EnableAndGetRigid();
    }

    private IEnumerator BrakingCor()
    {
        _brakingCorEnabled = true;
        _allowBoost = false;
        yield return Wait.RealSeconds(0.5);
        _forceBraking = true;
        if (ignoreFrontWheelTurns)
            yield return Wait.RealSeconds(3);
        else if (!VehicleEditions.LandsOnWheels.HasCurrent)
            yield return SteerWhileBraking();
        if (_endedByTarget)
            yield break;
        if (VehicleEditions.WaitsForRiderHits.HasCurrent && !GameManager.win && LevelUpgrades.Ins is { ragdollHitEndDelay: true })
            yield return WaitForRiderHits();
        if (VehicleEditions.WaitsAfterLateHit.HasCurrent && InjuryScript.lastHitTime > Time.SinceLoad)
            yield return Wait.Seconds(2);
        yield return IsRidden ? WaitForRiderToRest()
            : GameManager.liveOps ? ShortWait()
            : VehicleEditions.RollsOutByTouch.HasCurrent ? RollOutByTouch()
            : WaitForRest();
        if (_endedByTarget)
            yield break;
        carStopped = true;
        if (GameManager.liveOps && EndBonusRun())
            yield break;
        if (rigid.Kinematic || SpikesTrigger.IsOnSpikes)
            yield break;
        if (endDelay > 0)
            yield return Wait.Seconds(endDelay);
        DoEndGame(true);
    }

    /// <summary>In the bonus mode, ends the run without planting a flag. Returns whether it did so.</summary>
    private bool EndBonusRun()
    {
        if (!LiveOpsManager.IsInstanceNotNull)
        {
            DoEndGame(false);
            GameManager.Instance?.EndGameplay();
            return true;
        }
        if (!LiveOpsManager.IsLiveOpsFail)
            return false;
        GameManager.Instance?.ResetGameplay();
        return true;
    }

    private bool EndAtTarget()
    {
        if (!FinishTarget.IsDone)
            return false;
        _endedByTarget = true;
        DoEndGame(false);
        return true;
    }

    private IEnumerator SteerWhileBraking()
    {
        // Choose an unpredictable steering angle, so that no two stops look the same. The sine is given degrees instead of radians on
        // purpose, which makes it hard to predict.
        var target = 2 * Chance.Range(0, 2) - maxAngle * MathF.Sin(Transform.Euler.Y);
        for (var first = true; !EndAtTarget() && IsMoving(rigid.Velocity); first = false)
        {
            _currentAngle = Maths.Lerp(_currentAngle, target, Time.Delta * 3);
            if (!first && Math.Abs(_currentAngle - target) <= 0.1f)
                yield break;
            yield return null;
        }
    }

    private IEnumerator WaitForRiderHits()
    {
        var left = 3f;
        yield return Wait.Seconds(0.2);
        while (Time.SinceLoad < InjuryScript.lastHitTime + 1 && left > 0)
        {
            left -= Time.Delta;
            yield return null;
        }
        while (ragdollController != null && ragdollController.velocity.Y > 0)
            yield return null;
        yield return Wait.Seconds(0.2);
    }

    /// <summary>
    /// Whether the vehicle really moves on. A vehicle that shakes against an obstacle can have a high speed without getting anywhere.
    /// </summary>
    private bool IsMoving(Vector3 velocity) => velocity.Length() > minVelocityMagnitude && !_standstill.IsLong;

    private IEnumerator WaitForRiderToRest()
    {
        while (!EndAtTarget() && ragdollController != null && IsMoving(ragdollController.velocity))
            yield return null;
    }

    private IEnumerator WaitForRest()
    {
        while (!EndAtTarget() && IsMoving(rigid.Velocity))
            yield return null;
    }

    private static IEnumerator ShortWait()
    {
        yield return Wait.Seconds(0.5);
    }

    /// <summary>
    /// Waits until the vehicle is slow enough to end the run. The speed limit for this is lower while the player holds a finger on the
    /// screen or the target is near. The vehicle can then still roll to the target.
    /// </summary>
    private IEnumerator RollOutByTouch()
    {
        var enough = Math.Max(RemoteValue.GetParameter("minVelocityMagnitude", 3f), minVelocityMagnitude);
        float speed;
        bool held, close;
        do
        {
            close = SceneTarget.Ins is { } target && HorizontalDistance(target.Transform.Position) < RollOutTargetDistance;
            if (EndAtTarget())
                yield break;
            yield return null;
            yield return null;
            if (PlayerInput.PointerHeld)
                yield return Wait.Seconds(1);
            held = PlayerInput.PointerHeld;
            speed = _standstill.IsLong ? 0 : rigid.Velocity.Length();
        }
        while ((held || close) && speed > minVelocityMagnitude || !held && speed > enough);
    }

    private float HorizontalDistance(Vector3 point)
    {
        var offset = point - rigid.Position;
        return MathF.Sqrt(offset.X * offset.X + offset.Z * offset.Z);
    }

    /// <summary>Stops the bike's spin at its first hit, and then lets it rotate more freely step by step.</summary>
    private IEnumerator DampSpin()
    {
        var drag = rigid.AngularDrag;
        rigid.AngularDrag = drag * SpinDampingFactor;
        while (Math.Abs(rigid.AngularDrag - drag) > 0.1f)
        {
            yield return null;
            rigid.AngularDrag = Maths.MoveTowards(rigid.AngularDrag, drag, 2 * Time.Delta);
        }
        rigid.AngularDrag = drag;
    }
}
