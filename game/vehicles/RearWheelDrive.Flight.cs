namespace Game;

// The part of the vehicle for the jump and the flight, with the boosts that the player gets in the air.
public sealed partial class RearWheelDrive
{
    private const float HighestJumpBoost = 1.1f;
    private const float KickEnd = -0.1f;
    private const float PitchDownTorque = -12500;

    private bool _flying;
    private long _jumpFrame;
    private Vector3 _endHopPos;
    private float _boostVelocityScaleFactor = 1;
    private float _targetFlyBoost;
    private float _targetFlyingBoostTime;
    private float _currentFlyingBoostTime;
    private double _boostUseLastTime;
    private bool _allowInputBoost = true;
    private float _flyLoopVolume = 1;
    private bool _useInputAngularVelocity;
    private bool _isUsedInputAngularVelocity;
    private float _inputAngularVelocitySpeed = 1;
    private float _inputAngularVelocityLimit = 10;
    private float _inputMaxRot = -1;

    /// <summary>Point from which the distance of the flight is measured.</summary>
    internal Vector3 StartHopPos { get; private set; }

    /// <summary>How fast the boost accelerates the flying vehicle toward its nose, in m/s². 0 while the boost is off.</summary>
    public float FlyingBoostAcceleration => addFlyingBoost ? _targetFlyBoost : 0;

    /// <summary>Makes the vehicle leave the ramp. Once per run.</summary>
    public void Jump()
    {
        if (afterJump)
            return;
        GameManager.Instance?.SetTimescaleAfterJump();
        PointsManager.Instance?.StartCheckingPoints();
        LetGoOfRamp();
        if (!VehicleEditions.DamageCollidersStayOff.HasCurrent)
            carDamageController.OrNone()?.EnableColliders();
        if (!VehicleEditions.NoJumpKick.HasCurrent)
            _allowBoost = true;
        _boostVelocity = Maths.Clamp(CarParameterManager.Instance?.currentParameters.jumpBoost ?? 0, 0, HighestJumpBoost);
        TakeLevelFlightValues();
        CameraMove.Instance?.SetState(CameraMove.State.jump);
        flyParticles.OrNone()?.SetActive(true);
        if (ragdollController != null)
        {
            StartHopPos = ragdollController.position;
            ragdollController.HandleJump();
        }
        else
        {
            StartHopPos = rigid.Position;
        }
        _flying = true;
        if (_easySuspension != null)
        {
            _easySuspension.dampingRatio = _defaultDampingRatio;
            _easySuspension.naturalFrequency = _defaultNaturalFrequency;
        }
        afterJump = true;
        _startMousePosX = CameraMirrorController.ScenePointer.X;
        _jumpFrame = Time.Frame;
        capsuleHelper.OrNone()?.SetActive(false);
        StartRoutine(GetJumpSpeed());
        if (VehicleEditions.SpeedLinesInFlight.HasCurrent)
            SpeedParticlesController.Instance?.ShowParticle();
        else
            SpeedParticlesController.Instance?.FadeOutParticle();
        if (IsTouchHeld)
            EnableBoost();
        EndEngineSound();
        FreezeRotation();
        if (carDamageController != null)
            StartRoutine(EnableDamageCollisions(VehicleEditions.EarlyDamage.HasCurrent ? 0.4f : 1.5f));
        if (VehicleEditions.AirTimeFromJump.HasCurrent)
            PointsManager.Instance?.StartAddAirTimePoints();
        StartAirLoop();
        if (!VehicleEditions.NoCustomJumpSound.HasCurrent && customJumpSound != 0 && Chance.Value < customSoundChance)
            SfxManager.Instance?.PlaySound(customJumpSound);
        if (useCustomCenterOfMass || VehicleEditions.CustomCenterOfMass.HasCurrent)
            rigid.CenterOfMass = myCenterOfMass;
        if (flyingAnimation != null)
        {
            if (JumpTrigger.DelayDisableWheelForFlyingAnimation > 0)
                CallLater(DisableAllWheels, JumpTrigger.DelayDisableWheelForFlyingAnimation);
            else
                DisableAllWheels();
        }
        additionalEvents.OnCarJump(true);
    }

    /// <summary>
    /// Ends the force that holds the vehicle on the ramp. If the player can turn the vehicle in the air, the force component stays on,
    /// because it is used for steering. Also releases the vehicle if another object was carrying it.
    /// </summary>
    private void LetGoOfRamp()
    {
        if (constForce != null)
        {
            if (RigidMoveOnInput.CanMove)
            {
                if (undestroyableSemafor <= 0)
                    constForce.Enabled = false;
            }
            else if (CanUseTurnOnInput)
            {
                constForce.RelativeForce = Vector3.Zero;
                rigid.Constraints |= Freeze.RotationY | Freeze.RotationZ;
            }
            else
            {
                constForce.Enabled = false;
            }
        }
        if (!TransformMoveOnInput.CanMove)
            return;
        Transform.SetParent(null);
        rigid.Kinematic = false;
    }

    private void TakeLevelFlightValues()
    {
        if (LevelSelectController.Instance is not { } levels)
            return;
        _boostVelocityScaleFactor = levels.GetUpBoostScaleFactor();
        _useInputAngularVelocity = levels.UseInputAngularVelocity;
        _inputAngularVelocitySpeed = levels.InputAngularVelocitySpeed;
        _inputAngularVelocityLimit = levels.InputAngularVelocityLimit;
        _inputMaxRot = levels.InputMaxRot;
    }

    private void EndEngineSound()
    {
        if (!stopEngineSoundOnEndGame)
            SfxManager.Instance?.StopSound(engineClipType);
        else if (useCustomPitchValues && undestroyableSemafor == 0)
            StartRoutine(EnginePitchDown(2), "EnginePitchDownCor");
    }

    private void FreezeRotation()
    {
        var levels = LevelSelectController.Instance;
        var levelFreezes = levels is { FreezeRotationAtJump: true };
        if (RigidMoveOnInput.CanMove)
        {
            if (levelFreezes)
                rigid.Spin = Vector3.Zero;
            return;
        }
        if (!GameManager.liveOps && !levelFreezes)
            return;
        StartRoutine(RestoreRigidbodyConstraints(rigid.Constraints, levels?.FreezeRotationDelay ?? 0));
        if (_useInputAngularVelocity)
            rigid.Spin = rigid.Spin with { X = 0 };
        else
            rigid.Constraints |= Freeze.Rotation;
    }

    private void StartAirLoop()
    {
        if (VehicleEditions.QuietAirLoop.HasCurrent)
            _flyLoopVolume = 0.01f;
        else
            _flyLoopVolume = _currentFlyingBoostTime > 0 ? 1 : 0;
        if (_flyLoopVolume > 0)
            SfxManager.Instance?.PlaySoundLoop(flyLoopClip);
    }

    private void DisableAllWheels()
    {
        foreach (var wheel in wheels)
        {
            if (wheel == null)
                continue;
            wheel.Object.SetActive(false);
            wheel.Transform.SetParent(null);
        }
    }

    /// <summary>Updates distance, speed and wind noise in each frame after the jump.</summary>
    private void FollowFlight(float delta)
    {
        if (_forceInput && PlayerInput.PointerUp
            && (VehicleEditions.ForcedTouchEndsAtOnce.HasCurrent || GameManager.Instance is { AttemptsPerLevel: > 1 }))
            _forceInput = false;
        if (!GameManager.win)
            MeasureDistance();
        if (GameManager.inGameplay)
        {
            if (_allowInputBoost)
                DistanceManager.Instance?.SetDistance(currentDistance, -1);
            Speedometer.Instance?.SetSpeed(_currentRigidbodySpeedMagnitudeMS * ToKmh);
        }
        if (useCustomPitchValues && undestroyableSemafor > 0 && VehicleEditions.PitchWhileProtected.HasCurrent)
            SfxManager.Instance?.SetSoundPitch(engineClipType, CustomPitch, false);
        if (_flyLoopVolume > 0 && VehicleEditions.AirLoopFades.HasCurrent)
            FadeAirLoop(delta);
    }

    /// <summary>
    /// Measures the distance of the flight. This method isn't called after the first hit, so the measured distance ends at the place of
    /// the hit.
    /// </summary>
    private void MeasureDistance()
    {
        var distance = PlayerPosition.Z - StartHopPos.Z;
        _currentDistanceFloat = ragdollController != null && VehicleEditions.DistanceOnlyGrows.HasCurrent
            ? Math.Max(_currentDistanceFloat, distance)
            : distance;
        currentDistance = Maths.Round(_currentDistanceFloat);
    }

    private void FadeAirLoop(float delta)
    {
        _flyLoopVolume = VehicleEditions.QuietAirLoop.HasCurrent
            ? Maths.Lerp(_flyLoopVolume, 0.275f, delta * 0.8f)
            : Maths.Lerp(_flyLoopVolume, -0.05f, delta * 0.3f);
        if (_flyLoopVolume > 0)
        {
            SfxManager.Instance?.SetSoundVolume(flyLoopClip, _flyLoopVolume, false);
            return;
        }
        _flyLoopVolume = 0;
        SfxManager.Instance?.StopSound(flyLoopClip);
    }

    /// <summary>
    /// Adds the speed of the short boost at take-off. It is added per frame, not per second, so short frames add up to more speed. The
    /// boost fades with time. While time is stopped it can't fade, so nothing is added.
    /// </summary>
    private void KickOff(Vector3 forward, Vector3 up, float delta)
    {
        if (delta <= 0)
            return;
        rigid.Velocity += Maths.Normalise(forward * 0.5f + up * _boostVelocityScaleFactor) * _boostVelocity;
        _boostVelocity = Maths.MoveTowards(_boostVelocity, KickEnd, 2 * delta);
        if (_boostVelocity >= 0)
            return;
        _allowBoost = false;
        _lamps.Switch(false, braking);
    }

    private void BoostWhileBraking()
    {
        var starts = PlayerInput.PointerDown && afterJump;
        var hasReserve = _currentFlyingBoostTime > 0;
        if (VehicleEditions.EmptyBoostStarts.HasCurrent)
        {
            if (starts)
                EnableBoost();
        }
        else if (VehicleEditions.BoostWhileBraking.HasCurrent)
        {
            if (starts && hasReserve)
                EnableBoost();
        }
        else
        {
            var canThrust = allWheelsInAir || !_useWheelTrans || itsAirplane || itsHelicopter || canUseBoostOnGround;
            if (FinishTarget.IsDone || !canThrust)
            {
                DisableBoost(FinishTarget.IsDone ? BoostEnd.TargetHit : BoostEnd.OnGround);
                return;
            }
            if (starts && hasReserve)
                EnableBoost();
        }
        if (PlayerInput.PointerUp && afterJump)
            DisableBoost(BoostEnd.FingerLifted);
    }

    private void BoostByTouch()
    {
        if (VehicleEditions.NoTouchInFlight.HasCurrent)
            return;
        if (FinishTarget.IsDone)
        {
            DisableBoost(BoostEnd.TargetHit);
            return;
        }
        if (!PlayerInput.PointerDown || !afterJump)
            return;
        // The tutorial asks the player to touch the screen. Normally, a touch makes the rider leave the vehicle, but during the tutorial he
        // stays on it. Flying characters still take off.
        var lessonKeepsRider = HandTutorial.IsHandTutorialEnabled && !CharacterEditions.FliesFromStart.HasCurrent;
        if (!lessonKeepsRider && !VehicleEditions.RiderKeepsSeat.HasCurrent)
            LetRiderGo();
        if (_currentFlyingBoostTime > 0 || VehicleEditions.EmptyBoostStarts.HasCurrent)
            EnableBoost();
    }

    private void EndBoostByRelease()
    {
        if (!PlayerInput.PointerUp || !afterJump)
            return;
        DisableBoost(BoostEnd.FingerLifted);
        if (_currentFlyingBoostTime <= 0 && VehicleEditions.BoostEndsOnRelease.HasCurrent)
            EndBoost(letRiderGo: true);
    }

    private void LetRiderGo()
    {
        if (ragdollController.OrNone() is { ragdollEnabled: false } rider)
            rider.EnableRagdoll(false);
    }

    public void EnableBoost()
    {
        if (VehicleEditions.NoAirBoost.HasCurrent || !_allowInputBoost || !GameManager.inGameplay)
            return;
        SetEmission(ragdollController.OrNone() is { ragdollEnabled: true } ? boostParticles : boostParticlesOnVehicle, true);
        addFlyingBoost = true;
        if (!dontVibrateOnBoost)
            Vibration.PlayMediumVibe(false);
        if (CameraMove.Instance is { } camera)
            camera.Shake = true;
        SoundBoost();
        OnBoostStateChanged.Raise(true);
    }

    private void SoundBoost()
    {
        if (SfxManager.Instance is not { } sounds)
            return;
        var shortSound = VehicleEditions.ShortBoostSound.HasCurrent;
        if (!shortSound && _currentFlyingBoostTime <= 0 && !VehicleEditions.BoostSoundsWhenEmpty.HasCurrent)
            return;
        if (shortSound || flyingAnimation == null)
            sounds.PlaySound(boostStartClip, 1, Chance.Range(boostStartSoundPitch.X, boostStartSoundPitch.Y), 0, false);
        if (!shortSound && flyingAnimation == null)
            sounds.PlaySoundLoop(ClipType.boostLoop, 1, afterFirstHit ? BoostVolumeInCrash : 1);
        sounds.StopSound(flyLoopClip);
    }

    public void DisableBoost(BoostEnd reason)
    {
        if (!addFlyingBoost)
            return;
        addFlyingBoost = false;
        EventLines.Write("boost.ended", ("reason", reason), ("left", boostTimeNormalized));
        SetEmission(boostParticles, false);
        SetEmission(boostParticlesOnVehicle, false);
        if (CameraMove.Instance is { } camera)
            camera.Shake = false;
        SfxManager.Instance?.StopSound(ClipType.boostLoop);
        if (!afterFirstHit && !braking && !isOnWaterHit && !VehicleEditions.AirLoopEndsWithBoost.HasCurrent)
            SfxManager.Instance?.PlaySoundLoop(flyLoopClip);
        OnBoostStateChanged.Raise(false);
    }

    private void EndBoost(bool letRiderGo)
    {
        if (letRiderGo)
            LetRiderGo();
        if (destroyOnBoostEnd)
            SoftResetGameplay(true);
        OnBoostEndEvent?.Invoke();
    }

    private void SpendBoost(float delta)
    {
        _currentFlyingBoostTime -= delta;
        if (_currentFlyingBoostTime > 0)
            _boostUseLastTime = Time.RealNow;
        BoostBar.Instance?.BarFillAmount(boostTimeNormalized);
        if (IsRidden && ragdollController!.ragdollEnabled)
            ragdollController.SetVelocity(_targetFlyBoost * 0.7f * delta);
        else
            rigid.Velocity += Transform.Forward * (_targetFlyBoost * delta);
        if (!dontVibrateOnBoost)
            Vibration.PlayLightVibe(false);
        SetBoostParticles(1);
        if (_currentFlyingBoostTime > 0)
            return;
        DisableBoost(BoostEnd.Empty);
        EndBoost(letRiderGo: !VehicleEditions.RiderIsCargo.HasCurrent);
    }

    private IEnumerator GetJumpSpeed()
    {
        yield return Wait.Seconds(0.25);
        if (Speedometer.Instance is not { } speedometer)
            yield break;
        speedometer.SetJumpSpeed(_currentRigidbodyForwardSpeedMagnitudeMS * ToKmh);
        PointsManager.Instance?.AddJumpSpeedPoints(speedometer.currentSpeed);
    }

    private IEnumerator EnginePitchDown(float duration)
    {
        if (SfxManager.Instance is not { } sounds)
            yield break;
        var from = sounds.GetSoundPitch(engineClipType);
        var end = Time.Now + duration;
        while (Time.Now < end)
        {
            yield return Wait.EndOfFrame;
            var t = 1 - (float)(end - Time.Now) / duration;
            sounds.SetSoundPitch(engineClipType, Maths.Lerp(from, customMinPitch, t), true);
        }
    }

    private IEnumerator RestoreRigidbodyConstraints(int constraints, float delay)
    {
        if (VehicleEditions.LongRotationFreeze.HasCurrent)
            delay = Math.Max(delay, 0.1f);
        yield return Wait.Seconds(delay);
        rigid.Constraints = constraints;
        if (GameManager.liveOps)
            yield break;
        var torque = VehicleEditions.SteadyPitchDown.HasCurrent ? PitchDownTorque : Chance.Range(-13000f, -12000f);
        rigid.AddTorque(new Vector3(torque * (LevelSelectController.Instance?.RotateAfterFreezeFactor ?? 1), 0, 0));
    }

    private IEnumerator EnableDamageCollisions(float delay)
    {
        yield return Wait.Seconds(delay);
        carDamageController.OrNone()?.EnableCollislions();
        RigidEventSender.AllowSendEvents = true;
    }

    /// <summary>Tilts the vehicle up or down in the air while the player holds a finger on the screen, in levels that allow it.</summary>
    private void RollInAir()
    {
        if (!_useInputAngularVelocity || firstHitDone || !allWheelsInAir)
            return;
        if (!addFlyingBoost)
        {
            if (_isUsedInputAngularVelocity)
                EndRoll(1);
            return;
        }
        if (_isUsedInputAngularVelocity && PlayerInput.PointerUp)
        {
            EndRoll(0.2f);
            return;
        }
        if (!IsTouchHeld)
            return;
        var spin = rigid.Spin;
        if (spin.X > -_inputAngularVelocityLimit)
        {
            spin.X -= _inputAngularVelocitySpeed;
            _isUsedInputAngularVelocity = true;
        }
        var pitch = Maths.ToEuler(rigid.Rotation).X;
        if (pitch >= 180 && pitch <= _inputMaxRot)
            spin.X = 0;
        rigid.Spin = spin;
    }

    private void EndRoll(float max)
    {
        _isUsedInputAngularVelocity = false;
        rigid.Spin = rigid.Spin with { X = Maths.Clamp(_inputAngularVelocitySpeed * 4, 0, max) };
    }
}
