/*
 * Limits and measures the speed, turns touch into torque and braking, drives the wheels, leaves
 * tyre marks and pushes the body forward. FrameStep fixes the order, because later steps read the
 * speed, torque, lamp state and ground contact that earlier steps stored in fields. The flag
 * afterJump separates driving on the ramp from flight and landing. Trigger volumes act between
 * these steps: they start the jump, or load the upgrade parameters and thereby allow the
 * acceleration.
 */
namespace Game;

// This file contains the code that runs in each frame and drives the vehicle on its wheels.
public sealed partial class RearWheelDrive
{
    private const float ToKmh = 3.6f;

    /// <summary>
    /// Speed in metres per second below which the vehicle counts as stationary. A braking vehicle still moves a little. This must not
    /// count as rolling backwards, because the vehicle would then never start again.
    /// </summary>
    private const float Standing = 0.05f;

    private const float SmokeSlip = 0.25f;
    private const float SlipToIntensity = 0.33f;
    private const int ManyWheels = 5;
    private const float DriftAngle = 30;
    private const float StiffDampingRatio = 3;
    private const float StiffNaturalFrequency = 5;

    private bool _forceInput;
    private bool _allowBoost;
    private bool _forceBraking;
    private bool _drifting;
    private Vector3 _currentRigidbodyVelocity;
    private float _currentRigidbodySpeedMagnitudeMS;
    private float _currentRigidbodyForwardSpeedMagnitudeMS;
    /// <summary>
    /// Set anew in each frame, except in climbing games, where it carries over so that it can sink
    /// while the finger stays down.
    /// </summary>
    private float _torque;
    private float _currentAngle;
    private float _enginePitchMin = 0.01f;
    /// <summary>
    /// The current strength of the push on the ramp. It is used as an acceleration: PushOnRamp
    /// multiplies it by the frame time before adding it to the velocity.
    /// </summary>
    private float _boostVelocity = 1;
    private float _targetAccelerationBoost;
    /// <summary>
    /// The highest speed reached so far, which LimitSpeed uses as a lower limit before the jump.
    /// </summary>
    private float _minRigidVelocityMagnitude;
    private float _exhoustParticlesFactor;
    private Color _exhoustParticlesColor;
    private Color _boostParticlesColor = new(0.5f, 0.5f, 0.5f, 1);
    private float _groundedTime;
    /// <summary>
    /// Infinite until a target is found, so that without a target the distance test in
    /// ApplyWheelForce still lets the vehicle brake.
    /// </summary>
    private float _distanceToTarget = float.PositiveInfinity;

    private bool IsTouchHeld => _forceInput || PlayerInput.PointerHeld;

    protected override void FrameStep()
    {
        var delta = Time.Delta;
        TurnCameraByDistance();
        ResetDragOrigin();
        // Must come before MeasureSpeed, so that the lamps, sounds and marks work with the speed
        // after the limits.
        LimitSpeed();
        MeasureSpeed();
        if (afterJump)
            FollowFlight(delta);
        else
            SoundEngine();
        HandleTouch(delta);
        if (!afterJump)
            MoveToGate(delta);
        // Turning is possible in flight, and before the jump only if both input flags are set.
        if (afterJump || useInputConstantForce && inputConstantBeforeJump)
            TurnByInput(delta);
        if (addFlyingBoost)
            SpendBoost(delta);
        else
            SetExhoustParticles(_exhoustParticlesFactor);
        if (itsMegaRampCar)
            FollowMegaRamp(delta);
        DriveWheels();
        LeaveMarks(delta);
        RollInAir();
        // Must follow LeaveMarks, which finds out for this frame whether all wheels are in the
        // air.
        if (_allowBoost)
            Accelerate(delta);
        if (afterJump && VehicleEditions.LandsOnWheels.HasCurrent)
            LandOnWheels();
        if (_brakingCorEnabled)
            _standstill.Watch(PlayerPosition);
    }

    private void LimitSpeed()
    {
        var velocity = rigid.Velocity;
        // The limit is in km/h, the velocity in m/s. With a limit of 90, a vehicle at 30 m/s (108
        // km/h) is set to 90 / 3.6 = 25 m/s in the same direction.
        if (useSpeedLimitClamp && velocity.Length() * ToKmh > speedLimitValue)
            rigid.Velocity = velocity = Maths.Normalise(velocity) * speedLimitValue / ToKmh;
        if (!forceDontSlowDownBeforeJump || afterJump)
            return;
        var speed = velocity.Length();
        // The lower limit only rises: after a frame at 20 m/s, a frame at 18 m/s is brought back
        // towards 20.
        if (speed >= _minRigidVelocityMagnitude)
        {
            _minRigidVelocityMagnitude = speed;
            return;
        }
        var direction = Maths.Normalise(velocity);
        // A bounce backwards along the world's Z axis must not be kept up, so the direction is
        // turned forwards first.
        if (direction.Z < 0)
            direction.Z = 0.1f;
        rigid.Velocity = direction * _minRigidVelocityMagnitude;
    }

    private void MeasureSpeed()
    {
        // These editions take the speed from the ragdoll, if there is one, and measure forward
        // speed along the world's Z axis. The others use the vehicle's own forward axis, so the
        // sign shows rolling backwards whichever way the vehicle faces.
        if (VehicleEditions.SpeedOfRider.HasCurrent)
        {
            _currentRigidbodyVelocity = ragdollController.OrNone()?.velocity ?? rigid.Velocity;
            _currentRigidbodyForwardSpeedMagnitudeMS = _currentRigidbodyVelocity.Z;
        }
        else
        {
            _currentRigidbodyVelocity = rigid.Velocity;
            _currentRigidbodyForwardSpeedMagnitudeMS = Transform.DirectionToLocal(_currentRigidbodyVelocity).Z;
        }
        _currentRigidbodySpeedMagnitudeMS = _currentRigidbodyVelocity.Length();
    }

    private void SoundEngine()
    {
        if (useCustomPitchValues || flyingAnimation == null)
        {
            // A skateboard at 25 m/s gets 25 * 0.04 = 1, and from 30 m/s on it stays at 1.2. Other
            // vehicles have no upper limit here: 20 m/s gives 1.6.
            var pitch = useCustomPitchValues ? CustomPitch
                : itsSkateboard ? Maths.Clamp(_currentRigidbodyForwardSpeedMagnitudeMS * 0.04f, 0.75f, 1.2f)
                : Math.Max(_currentRigidbodyForwardSpeedMagnitudeMS * 0.08f, _enginePitchMin);
            SfxManager.Instance?.SetSoundPitch(engineClipType, pitch, false);
        }
        // The engine's pitch never falls while the player accelerates.
        _enginePitchMin = IsTouchHeld ? Math.Max(_currentRigidbodyForwardSpeedMagnitudeMS * 0.036f, _enginePitchMin) : 0.01f;
        Speedometer.Instance?.SetSpeed(_currentRigidbodyForwardSpeedMagnitudeMS * ToKmh);
    }

    private float CustomPitch =>
        Maths.Clamp(_currentRigidbodyForwardSpeedMagnitudeMS * customSpeedFactorPitch, customMinPitch, customMaxPitch);

    /// <summary>Sets torque, lights, exhaust, boost and drag, depending on whether the player holds a finger on the screen.</summary>
    private void HandleTouch(float delta)
    {
        if (!climbingGame)
            _torque = 0;
        // With the constant input force, neither forced braking nor a finished target leads into
        // this branch, and touch keeps control.
        if (!useInputConstantForce && (_forceBraking || FinishTarget.IsDone))
        {
            _exhoustParticlesFactor = 0;
            _lamps.Switch(_currentRigidbodyForwardSpeedMagnitudeMS > 0, braking);
            _torque = 0;
            BoostWhileBraking();
        }
        else if (IsTouchHeld)
        {
            _exhoustParticlesFactor = Maths.Lerp(_exhoustParticlesFactor, 1, delta * 0.33f);
            // The lamps are more than a light: DriveWheel brakes while they are on. Holding the
            // finger therefore releases the brake, unless the vehicle rolls backwards on the
            // ground and must be stopped first.
            if (_currentRigidbodyForwardSpeedMagnitudeMS >= -Standing)
                _lamps.Switch(false, braking);
            else if (!_flying && _allowBoost)
                _lamps.Switch(true, braking);
            // In climbing games only the frame of the press gives full torque. While the finger
            // stays down the torque sinks, so the player has to press again.
            if (!climbingGame || PlayerInput.PointerDown)
                _torque = maxTorque;
            else
                SinkTorque(delta);
            BoostByTouch();
            Drag(delta);
        }
        else
        {
            _exhoustParticlesFactor = 0;
            _torque = 0;
            if (!climbingGame)
            {
                // A released finger brakes a vehicle that rolls forwards on the ground. At a
                // standstill or when rolling backwards the brake is released, and in flight the
                // lamps keep their state.
                if (_currentRigidbodyForwardSpeedMagnitudeMS <= 0)
                    _lamps.Switch(false, braking);
                else if (!_flying)
                    _lamps.Switch(true, braking);
            }
            EndBoostByRelease();
        }
    }

    private void SinkTorque(float delta)
    {
        // Above half the maximum both steps apply, so the torque sinks by 650 per second, and
        // below that by 150. With a maximum of 1000, the upper half is gone after about 0.8
        // seconds and the rest lasts about 3.3 seconds more.
        if (_torque > maxTorque * 0.5f)
            _torque -= 500 * delta;
        if (_torque > 0)
            _torque -= 150 * delta;
    }

    /// <summary>Sets the exhaust particles by a value from 0 to 1. They are strongest at 0.5.</summary>
    public void SetExhoustParticles(float fill)
    {
        if (hasReseted)
            fill = 0;
        // The opacity rises and falls again: 0.25 gives 0.5, 0.5 gives 1, 0.75 gives 0.5 and 1
        // gives 0. The rate below grows all the way, from 4 to 25.
        var color = _exhoustParticlesColor with { A = fill < 0.5f ? 2 * fill : 2 - 2 * fill };
        SetExhaust(color, (int)Maths.Clamp(25 * fill, 4, 25));
    }

    public void SetBoostParticles(float fill) => SetExhaust(_boostParticlesColor, (int)Maths.Clamp(50 * fill, 10, 50));

    private void SetExhaust(Color color, int rate)
    {
        foreach (var particles in exhoustParticles)
        {
            if (particles == null)
                continue;
            particles.StartColor = color;
            particles.Rate = rate;
        }
    }

    private void FollowMegaRamp(float delta)
    {
        // Counts only unbroken ground contact after the jump. A single frame in the air starts it
        // again from 0.
        _groundedTime = afterJump && IsGrounded() ? _groundedTime + delta : 0;
        if (SceneTarget.Ins.OrNone() is { } target)
            _distanceToTarget = Vector3.Distance(rigid.Position, target.Transform.Position);
    }

    private void DriveWheels()
    {
        // Cleared in each frame, because only ApplyWheelForce sets it, and only after the jump.
        isBraking = false;
        var spinOnly = CanUseRotateOnInput;
        for (var i = 0; i < _wheelParts.Length; i++)
        {
            var wheel = _wheelParts[i];
            var collider = wheel.Collider;
            if (collider == null || !collider.Enabled)
                continue;
            if (itsMegaRampCar)
                ApplyWheelForce(wheels, i);
            else
                DriveWheel(wheel);
            wheel.Follow(spinOnly);
        }
    }

    private void DriveWheel(VehicleWheel wheel)
    {
        var collider = wheel.Collider;
        var brake = maxAngle * BrakePerAngle;
        if (wheel.IsFront)
            collider.SteerAngle = _currentAngle;
        // In climbing games all wheels are driven, not just the rear ones, and the brake torque is
        // left alone.
        if (climbingGame)
        {
            collider.MotorTorque = _torque;
            return;
        }
        // Forced braking sets the brake on the rear wheels only. Without it, the state of the
        // lamps brakes or frees front and rear wheels alike.
        if (wheel.IsRear)
        {
            collider.MotorTorque = _torque;
            if (_forceBraking)
                collider.BrakeTorque = brake;
        }
        if (!_forceBraking)
            collider.BrakeTorque = _lamps.brakin ? brake : 0;
    }

    /// <summary>Drives a wheel of a vehicle that rolls on after the landing (<see cref="itsMegaRampCar"/>).</summary>
    public void ApplyWheelForce(WheelCollider[] colliders, int index)
    {
        var wheel = colliders[index];
        // Keeps the total equal to that of four wheels: with six wheels, each gets 4 / 6 of the
        // torque.
        var share = VehicleEditions.TorqueByWheelCount.HasCurrent ? 4f / colliders.Length : 1;
        // Read before it is cleared, because the gradual braking at the end continues from the
        // value of the last frame.
        var brake = wheel.BrakeTorque;
        wheel.BrakeTorque = 0;
        if (!afterJump)
        {
            wheel.MotorTorque = _torque * share;
            return;
        }
        wheelSteerScript.OrNone()?.EnableSteering = true;
        if (addFlyingBoost)
        {
            wheel.MotorTorque = maxTorque * 0.25f * share;
            return;
        }
        wheel.MotorTorque = 0;
        // Braking has to wait until two seconds after the last use of the boost and until the
        // vehicle has been on the ground for two seconds.
        if (!VehicleEditions.TorqueByWheelCount.HasCurrent || Time.RealNow < _boostUseLastTime + 2 || _groundedTime < 2)
            return;
        // Brakes only a vehicle that is already slow, at most 15 m/s, and still 40 or more away
        // from the target. Near the target it rolls on freely.
        isBraking = _distanceToTarget >= 40 && rigid.Velocity.Length() <= 15;
        if (!isBraking)
            return;
        var target = share * 50;
        // Takes five seconds to reach full braking. With four wheels the target is 50, so the
        // brake torque grows by 10 per second.
        wheel.BrakeTorque = Maths.MoveTowards(brake, target, target * Time.Delta / 5);
    }

    protected override void TriggerBegan(Collider other)
    {
        var volume = other.Object;
        if (INACTIVE || !Enabled || !_isSelected || IsIgnoredByTag(volume))
            return;
        if (volume.Get<ShowParticleTrigger>() is not null)
        {
            if (!VehicleEditions.NoCameraBeforeJump.HasCurrent)
                CameraMove.Instance?.SetState(CameraMove.State.beforeJump);
            ParticlesManager.Instance?.PlayRampParticles();
        }
        else if (!afterJump && volume.Get<JumpTrigger>() is { } jump)
        {
            jump.TriggerNow();
            Jump();
            jump.TriggerAfter();
        }
        else if (volume.Get<SetParametersTrigger>() is { } parameters)
        {
            // Accelerate is not called until this volume has been entered.
            _allowBoost = true;
            CameraMove.Instance?.SetState(CameraMove.State.downhill);
            SpeedParticlesController.Instance?.ShowParticle();
            if (CarParameterManager.Instance is { } manager)
                SetParameters(manager.currentParameters);
            parameters.TriggerNow();
            // Switched off so that entering it again does not refill the boost time or restart the
            // acceleration from 0.
            other.Enabled = false;
        }
        VibrateByVolume(other);
    }

    /// <summary>Applies the drive parameters of the current upgrades.</summary>
    public void SetParameters(CarParameterManager.CarParameters parameters)
    {
        if (ragdollController != null && !VehicleEditions.NoParametersAnimation.HasCurrent)
            ragdollController.SetParametersAnim();
        foreach (var wheel in wheels)
            wheel.Forward = wheel.Forward with { ExtremumSlip = parameters.frictionSlip, ExtremumValue = parameters.frictionValue };
        maxTorque = parameters.torque;
        // Starts the push from 0, and PushOnRamp then builds it up to the target set below.
        _boostVelocity = 0;
        _targetAccelerationBoost =
            VehicleEditions.AccelerationByForce.HasCurrent ? parameters.speedAcceleratioForce
            : VehicleEditions.PlainAcceleration.HasCurrent ? parameters.accelerationBoost
            : parameters.accelerationBoost * performanceAccelerationMultiplier;
        // The level's factor scales the strength and duration of the flying boost, but not the
        // acceleration on the ramp. Without a level controller it is 1.
        var level = LevelSelectController.Instance?.CurrentLevelSettings.BoostMultiplierPerLevel ?? 1;
        _targetFlyBoost = level * parameters.flyingBoost * performanceFlyBoostMultiplier * boostMultiplier;
        _targetFlyingBoostTime = level * parameters.flyingBoostTime * performanceFlyBoostMultiplier * boostTimeMultiplier;
        if (_haveMoreBoost)
            _targetFlyingBoostTime *= _moreBoostFactor;
        _currentFlyingBoostTime = _targetFlyingBoostTime;
        additionalEvents.OnParametersSet(true);
    }

    private void LeaveMarks(float delta)
    {
        // Assumed until LeaveMark finds a wheel that touches the ground.
        allWheelsInAir = true;
        _drifting = false;
        // Place the tyre mark slightly ahead, where the wheel will be when the mark is drawn.
        var lead = _currentRigidbodyVelocity * delta * (VehicleEditions.LongMarkLead.HasCurrent ? 1.5f : 1.1f);
        var marks = Skidmarks.Instance;
        var ended = GameManager.win && VehicleEditions.MarksEndAtWin.HasCurrent;
        var sounds = SfxManager.Instance;
        var total = 0f;
        foreach (var wheel in _wheelParts)
        {
            var intensity = ended ? EndMark(wheel, marks) : LeaveMark(wheel, lead, marks);
            total += intensity;
            if (!_useWheelTrans)
                continue;
            var slips = intensity > SmokeSlip;
            wheel.wheelParticles.OrNone()?.Emission = slips;
            if (!slips)
                continue;
            _drifting = true;
            sounds?.SetSoundVolume(ClipType.skidmarksLoop, intensity, false);
        }
        if (!_useWheelTrans)
            return;
        // A quarter of the sum is the mean for four wheels. Intensities that add up to 1.2 give
        // 0.3, which is above the threshold and keeps the skid sound playing.
        SoundSkid(sounds, total * 0.25f);
        if (VehicleEditions.DriftPoints.HasCurrent)
            CountDrift();
    }

    private float LeaveMark(VehicleWheel wheel, Vector3 lead, Skidmarks? marks)
    {
        if (wheel.Collider == null || !wheel.Collider.GetHit(out var hit))
            return EndMark(wheel, marks);
        // Comes before the test for marks, so that a wheel that leaves none still counts as
        // touching the ground.
        allWheelsInAir = false;
        if (!wheel.LeavesMarks)
            return 0;
        // A sideways slip of 0.6 and a forward slip of 0.4 give 0.33. Braking doubles this to
        // 0.66, and a vehicle with five or more wheels gets half.
        var intensity = (Math.Abs(hit.SidewaysSlip) + Math.Abs(hit.ForwardSlip)) * SlipToIntensity;
        if (_lamps.brakin)
            intensity *= 2;
        if (_wheelParts.Length >= ManyWheels)
            intensity *= 0.5f;
        if (marks is not null)
            wheel.skidmarksID = marks.AddSkidMark(hit.Point + lead + SideOffset(wheel), intensity, wheel.skidmarksID);
        return intensity;
    }

    private float EndMark(VehicleWheel wheel, Skidmarks? marks)
    {
        // Adds a point of intensity 0 at the visible wheel, since there is no ground hit to place
        // it by. The returned id is handed in again with the next point.
        if (wheel.LeavesMarks && marks is not null && wheel.Visual != null)
            wheel.skidmarksID = marks.AddSkidMark(wheel.Visual.Position + SideOffset(wheel), 0, wheel.skidmarksID);
        return 0;
    }

    private Vector3 SideOffset(VehicleWheel wheel) =>
        new(wheel.Collider != null && wheel.Collider.Transform.LocalPosition.X > 0 ? skidmarkDeltaPosX : -skidmarkDeltaPosX, 0, 0);

    private static void SoundSkid(SfxManager? sounds, float volume)
    {
        if (sounds is null)
            return;
        if (volume > SmokeSlip)
        {
            sounds.PlaySoundLoop(ClipType.skidmarksLoop, 0.85f, 1);
            sounds.SetSoundVolume(ClipType.skidmarksLoop, volume, false);
        }
        else
        {
            sounds.StopSound(ClipType.skidmarksLoop);
        }
    }

    private void CountDrift()
    {
        var points = PointsManager.Instance;
        // Points need both a slipping wheel in this frame and more than 30 degrees between heading
        // and motion. If either is missing, the drift is cancelled.
        if (_drifting && Maths.Angle(Transform.Forward, rigid.Velocity) > DriftAngle)
            points?.AddDriftPoints();
        else
            points?.CancelDrift();
    }

    /// <summary>Accelerates the vehicle: on the ramp by a steady push, and right after take-off by a short boost.</summary>
    private void Accelerate(float delta)
    {
        if (IsRidden)
        {
            if (ragdollController!.physicRagdollEnabled)
                return;
            // A ridden vehicle is kicked along its own axes, whereas other vehicles are kicked
            // along the world's axes.
            if (allWheelsInAir && _flying)
                KickOff(Transform.Forward, Transform.Up, delta);
            else
                PushOnRamp(delta, stiffen: !VehicleEditions.SoftSuspensionOnRamp.HasCurrent);
            return;
        }
        // Editions with the ramp rule in the air skip the kick and go on to the steady push, even
        // in flight.
        if (allWheelsInAir && _flying && !VehicleEditions.RampRuleInAir.HasCurrent)
        {
            if (!VehicleEditions.NoKickInAir.HasCurrent)
                KickOff(Vector3.UnitZ, Vector3.UnitY, delta);
        }
        else if (!VehicleEditions.NoRampAcceleration.HasCurrent)
        {
            PushOnRamp(delta, stiffen: true);
        }
    }

    private void PushOnRamp(float delta, bool stiffen)
    {
        // Grows by at most 1 per second. With a target of 4, it is 2 after two seconds, which then
        // adds 2 m/s to the speed per second.
        _boostVelocity = Maths.MoveTowards(_boostVelocity, _targetAccelerationBoost, delta);
        rigid.Velocity += Transform.Forward * (_boostVelocity * delta);
        if (!stiffen || _easySuspension == null)
            return;
        // Stiffens the suspension gradually, by at most 1 per second for each value, so that the
        // body does not jerk.
        _easySuspension.dampingRatio = Maths.MoveTowards(_easySuspension.dampingRatio, StiffDampingRatio, delta);
        _easySuspension.naturalFrequency = Maths.MoveTowards(_easySuspension.naturalFrequency, StiffNaturalFrequency, delta);
    }
}
