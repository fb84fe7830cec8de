/*
 * Chooses, once per frame, the targets that LateStep then eases towards. StepPhase picks a step by
 * cameraState; the step sets _targetRotation, often through TurnTo or TurnWith, and either stores
 * an offset for _camTrans or moves _camTrans itself. Some steps also replace or raise
 * _currentTargetPosition. The angle _currentTargetRotationIncrement is shared by the air, flying
 * and finish steps, so a turn begun in one continues in the next.
 */
namespace Game;

// The part of the camera rig that chooses the camera's distance and rotation for each part of a run: start, ramp, flight and finish.
public sealed partial class CameraMove
{
    private const float FlatPitch = -20;
    private const float SideTurn = 30;
    private const float FastSideTurn = 60;

    private Vector3 _currentRotationEuler;
    /// <summary>
    /// Extra turn in degrees, added to the Y of a configured rotation. It is kept apart because the
    /// steps that use it set _currentRotationEuler anew in each frame.
    /// </summary>
    private float _currentTargetRotationIncrement;
    private float _currentTargetRotationIncrementDelta;
    private float _flyingXAngle;
    private float _flyingZAngle;
    private float _flyingStateDelta;
    private Vector3 _inputRotateAdd;
    private Vector2 _lastMouseViewportPos;

    /// <summary>
    /// Returned by reference because StepRisingAir raises the offset in place: the chosen field
    /// itself changes and keeps its new height.
    /// </summary>
    private ref Vector3 AirDelta =>
        ref useSeparateLandingTargetDelta && cameraState == State.landing
            ? ref separateLandingTargetDelta
            : ref flyingAndLandingTargetDelta;

    /// <summary>The vehicle's speed, from 0 (stationary) to 1 (full speed).</summary>
    private float SpeedFactor => Maths.Clamp01(targetRigid!.Velocity.Length() * velocityMagnitudeRotationFactor);

    private static RearWheelDrive? Vehicle => NewCarCounterManager.Instance?.CarScript;

    /// <summary>
    /// Chooses the view for the current part of the run. Returns false if the camera must not move any further in this frame.
    /// </summary>
    private bool StepPhase(Transform followed)
    {
        // These states can read SpeedFactor, which needs targetRigid. Without it the rest of the
        // frame is given up, so position, rotation and field of view stay as they are.
        if (targetRigid == null && cameraState is State.start or State.downhill or State.closeToTarget or State.afterClick)
            return false;
        // A state with no case here, such as flying without FlightView, keeps the last rotation
        // and offset targets, and the rig still follows.
        switch (cameraState)
        {
            case State.start:
                StepStart(followed);
                break;
            case State.downhill:
                StepDownhill(followed);
                break;
            case State.jump or State.landing:
                StepAir(followed);
                break;
            case State.flying when CameraEditions.FlightView.HasCurrent:
                StepFlying();
                break;
            case State.finish:
                StepFinish(followed);
                break;
            case State.startLiveOps:
                _targetCamTransLocalPosition = additionalDeltaVectorLiveOps;
                _currentRotationEuler = Maths.Lerp(_currentRotationEuler, rotationEulerLiveOps, Time.Delta);
                TurnWith(followed, _currentRotationEuler + _triggerRotateAdd);
                break;
            case State.closeToTarget:
                StepCloseToTarget(followed);
                break;
            case State.afterClick:
                _targetCamTransLocalPosition = GetDeltaVector1;
                AngleBySpeed(followed);
                TurnWith(followed, _currentRotationEuler + _triggerRotateAdd);
                break;
        }
        return true;
    }

    /// <summary>
    /// Takes absolute angles and adds the scenery pitch itself, whereas callers of TurnWith must
    /// add it if they want it.
    /// </summary>
    private void TurnTo(Vector3 euler) => _targetRotation = Maths.FromEuler(euler + _triggerRotateAdd);

    private void TurnWith(Transform followed, Vector3 euler) => _targetRotation = followed.Rotation * Maths.FromEuler(euler);

    /// <summary>
    /// The heading comes from the followed object, so only X and Z of the two configured rotations
    /// matter. With a SpeedFactor of 0.5 and pitches of 10 and 30, the pitch is 20.
    /// </summary>
    private void AngleBySpeed(Transform followed)
    {
        _currentRotationEuler = Maths.Lerp(rotationEuler0, rotationEuler1, SpeedFactor);
        _currentRotationEuler.Y = followed.Euler.Y;
    }

    private void StepStart(Transform followed)
    {
        if (rotateOnInput && CanDragView)
            DragView();
        if (CameraEditions.StartsAsMission.HasCurrent)
        {
            _targetCamTransLocalPosition = additionalDeltaVectorLiveOps;
            _currentRotationEuler = Maths.Lerp(_currentRotationEuler, rotationEulerLiveOps, Time.Delta);
            TurnWith(followed, _currentRotationEuler + _inputRotateAdd);
            return;
        }
        // With MovesHolder, LateStep leaves _camTrans alone, so it must be moved here; otherwise
        // LateStep eases it to the stored offset.
        if (CameraEditions.MovesHolder.HasCurrent)
            EaseHolder(GetDeltaVector1 * ZoomOut, 1);
        else
            _targetCamTransLocalPosition = GetDeltaVector1;
        if (useCustomStartCameraRotation)
        {
            _targetRotation = Maths.FromEuler(customStartCameraRotationEuler);
            return;
        }
        AngleBySpeed(followed);
        var euler = followed.Euler;
        var facing = rotationZeroZ ? Maths.FromEuler(euler.X, euler.Y, 0) : followed.Rotation;
        _targetRotation = facing * Maths.FromEuler(_currentRotationEuler + _inputRotateAdd);
    }

    private static bool CanDragView =>
        !BlockRotateInput
        && BoardManager.Instance is { CurrentBoard: Board.playMenu or Board.liveOps_playMenu }
        && !IsAnyPopupShowed;

    internal static bool IsAnyPopupShowed => QuestionPopup.IsShowed || MysteryBoxPanel.IsShowed || FortuneWheelPopup.IsShowed;

    private void DragView()
    {
        // Position as a share of the screen, so a drag turns the view equally far at any
        // resolution. A quarter of the width at a rotateInputSpeed of 100 gives 25 degrees.
        var pointer = CameraMirrorController.ScenePointer / Screen.Size;
        // A new touch sets a new reference point; otherwise the view would jump by the distance
        // from the last touch.
        if (PlayerInput.PointerDown)
            _lastMouseViewportPos = pointer;
        if (!PlayerInput.PointerHeld)
            return;
        var offset = (pointer - _lastMouseViewportPos) * rotateInputSpeed;
        // The limits are named after the drag, not the axis: a horizontal drag turns about Y
        // within rotateMinMaxX, and a vertical one turns about X within rotateMinMaxY.
        _inputRotateAdd.Y = Maths.Clamp(_inputRotateAdd.Y + offset.X, rotateMinMaxX.X, rotateMinMaxX.Y);
        if (rotateOnInputUpDown)
            _inputRotateAdd.X = Maths.Clamp(_inputRotateAdd.X - offset.Y, rotateMinMaxY.X, rotateMinMaxY.Y);
        _lastMouseViewportPos = pointer;
    }

    private void StepDownhill(Transform followed)
    {
        var offset = Maths.Lerp(deltaVector0, GetDeltaVector1, SpeedFactor);
        if (CameraEditions.MovesHolder.HasCurrent)
            _camTrans.LocalPosition = offset;
        else
            _targetCamTransLocalPosition = offset;
        AngleBySpeed(followed);
        if (MathMultiplierController.IsInstanceNotNull)
            TurnTo(_currentRotationEuler);
        else
            TurnWith(followed, _currentRotationEuler + _triggerRotateAdd);
    }

    /// <summary>Moves the camera during the jump and the landing. The view drifts around the followed object.</summary>
    private void StepAir(Transform followed)
    {
        if (CameraEditions.Character.HasCurrent)
            _camTrans.LocalPosition = Maths.Lerp(_camTrans.LocalPosition, GetDeltaVector1 * ZoomIn * ZoomOut, 6 * Time.RealDelta);
        if (CameraEditions.RisesInAir.HasCurrent)
            StepRisingAir();
        else if (CameraEditions.SteersPitch.HasCurrent)
            StepSteeredAir();
        else
            StepPlainAir();
        // Must come after the three steps above, because each of them sets _currentRotationEuler
        // anew. It replaces their turn with the followed object's heading.
        if (cameraState == State.jump && (RigidMoveOnInput.CanMove || TransformMoveOnInput.CanMove))
            _currentRotationEuler.Y = followed.Euler.Y;
        TurnTo(_currentRotationEuler);
    }

    private void StepRisingAir()
    {
        ref var offset = ref AirDelta;
        EaseHolder(offset, 5);
        // Climbs 2 units a second up to about 12: an offset that starts at 8 takes 2 seconds, and
        // one already above 12 is left as it is.
        if (offset.Y < 12)
            offset.Y += 2 * Time.Delta;
        _currentRotationEuler = flyingAndLandingTargetRotationEuler;
        if (!GameManager.liveOps || cameraState != State.jump)
            return;
        _currentTargetRotationIncrement -= _currentTargetRotationIncrementDelta * Time.Delta * 2;
        _currentRotationEuler.Y += _currentTargetRotationIncrement;
    }

    private void StepSteeredAir()
    {
        EaseHolder(AirDelta, 0.05f);
        Drift();
        _currentRotationEuler = flyingAndLandingTargetRotationEuler;
        _flyingXAngle = Maths.Lerp(_flyingXAngle, PlayerInput.PointerHeld ? _currentRotationEuler.X : FlatPitch, Time.Delta);
        _currentRotationEuler.X = _flyingXAngle;
        _currentRotationEuler.Y += _currentTargetRotationIncrement;
    }

    private void StepPlainAir()
    {
        if (CameraEditions.HolderStaysInAir.HasCurrent)
            EaseHolder(AirDelta, 0.01f);
        else
            _targetCamTransLocalPosition = AirDelta;
        if (disableAutoRotation)
        {
            var isFast = CameraEditions.TurnsSidewaysFast.HasCurrent || GameManager.liveOps || IsWide;
            // AutoRotationSpeed scales only the slower turn: at 0.5 it gives 15 degrees a second,
            // while the fast turn stays at 60.
            TurnSideways(isFast ? FastSideTurn : SideTurn * AutoRotationSpeed);
        }
        else if (!CameraEditions.Steady.HasCurrent)
        {
            Drift();
        }
        _currentRotationEuler = flyingAndLandingTargetRotationEuler;
        _currentRotationEuler.Y += _currentTargetRotationIncrement;
    }

    /// <summary>Turns the camera around the followed object, more slowly each second.</summary>
    private void Drift()
    {
        // A starting rate of 3 falls to 0 in 3 seconds, after about 4.5 degrees in all. The angle
        // reached is kept after that.
        _currentTargetRotationIncrement -= _currentTargetRotationIncrementDelta * Time.Delta;
        _currentTargetRotationIncrementDelta = Math.Max(_currentTargetRotationIncrementDelta - Time.Delta, 0);
    }

    /// <summary>
    /// The goal is the negated configured Y, so the two add up to a heading of 0 at the end. From
    /// 0, a Y of 60 at 30 degrees a second takes 2 seconds.
    /// </summary>
    private void TurnSideways(float degreesPerSecond) =>
        _currentTargetRotationIncrement = Maths.MoveTowards(
            _currentTargetRotationIncrement, -flyingAndLandingTargetRotationEuler.Y, degreesPerSecond * Time.Delta);

    private void StepFlying()
    {
        var vehicle = Vehicle;
        var character = vehicle?.ragdollController.OrNone();
        if (character is not null)
            RiseAboveCharacter(character);
        EaseHolder(flyingAndLandingTargetDelta, 0.05f);
        TurnSideways(IsWide ? FastSideTurn : SideTurn);
        _currentRotationEuler = flyingAndLandingTargetRotationEuler;
        // Once the character's ragdoll physics is on, neither lean applies, and the view takes the
        // configured pitch and roll.
        if (character is { physicRagdollEnabled: false })
            LeanWithCharacter(character);
        else if (character is null && vehicle is { afterFirstHit: false } && !CameraEditions.Steady.HasCurrent)
            LeanWithVehicle(vehicle);
        _currentRotationEuler.Y += _currentTargetRotationIncrement;
        TurnTo(_currentRotationEuler);
    }

    private void RiseAboveCharacter(RagdollController character)
    {
        // Added in each frame, also after the rise has ended, because LateStep sets the position
        // anew. The rise grows by 1 a second: with a deltaPositionFlying of 0.3 it ends near 0.3,
        // and the character is given a scale of about 0.7.
        _currentTargetPosition.Y += _flyingStateDelta;
        if (_flyingStateDelta >= deltaPositionFlying)
            return;
        _flyingStateDelta += Time.Delta;
        character.SetAnimTransScale(1 - _flyingStateDelta);
    }

    private void LeanWithCharacter(RagdollController character)
    {
        if (PlayerInput.PointerHeld)
        {
            _flyingXAngle = Maths.Lerp(_flyingXAngle, flyingAndLandingTargetRotationEuler.X, Time.Delta);
            // A currentMouseDelta of 200 asks for a roll of 20 degrees, and 500 for the limit of
            // 30. On release the roll stays, while the pitch eases to -20.
            _flyingZAngle = Maths.Lerp(_flyingZAngle, Maths.Clamp(character.currentMouseDelta * 0.1f, -30, 30), 3 * Time.Delta);
        }
        else
        {
            _flyingXAngle = Maths.Lerp(_flyingXAngle, FlatPitch, Time.Delta);
        }
        _currentRotationEuler.X = _flyingXAngle;
        _currentRotationEuler.Z = _flyingZAngle;
    }

    private void LeanWithVehicle(RearWheelDrive vehicle)
    {
        _flyingZAngle = PlayerInput.PointerHeld
            ? Maths.Lerp(_flyingZAngle, Maths.Clamp(vehicle.currentMouseDelta * 0.1f, -15, 15), 3.5f * Time.Delta)
            : Maths.Lerp(_flyingZAngle, 0, 1.5f * Time.Delta);
        _currentRotationEuler.Z = _flyingZAngle;
    }

    private void StepFinish(Transform followed)
    {
        if (CameraEditions.OrbitsTarget.HasCurrent)
        {
            if (CameraEditions.LooksDownAtFinish.HasCurrent)
            {
                _camTrans.LookAt(followed.Position);
                wingsuitFinishTargetDelta = new Vector3(0, GameManager.win ? 13 : 17, 0);
            }
            EaseHolder(wingsuitFinishTargetDelta, 1);
            Orbit();
            _currentTargetPosition = followed.Position;
            return;
        }
        _currentTargetPosition = _finishTargetCameraPos;
        if (FinishTarget.IsDone)
        {
            // The orbit ends here: the goal rotation no longer circles, so Turn can come within 15
            // degrees of it and switch updateRot off.
            _targetCamTransLocalPosition = flyingAndLandingTargetDelta;
            TurnTo(finishTargetRotationEuler);
            return;
        }
        if (CameraEditions.HolderLeavesAtFinish.HasCurrent)
            EaseHolder(flyingAndLandingTargetDelta, 1);
        else
            _targetCamTransLocalPosition = flyingAndLandingTargetDelta;
        Orbit();
    }

    private void Orbit()
    {
        _currentTargetRotationIncrement -= _currentTargetRotationIncrementDelta * Time.Delta;
        // Speeds up by 1 degree per second each second: from 0 to a finishRotateCameraSpeed of 10
        // takes 10 seconds. A higher rate left over from an earlier state drops to the limit at
        // once.
        _currentTargetRotationIncrementDelta = _currentTargetRotationIncrementDelta < finishRotateCameraSpeed
            ? _currentTargetRotationIncrementDelta + Time.Delta
            : finishRotateCameraSpeed;
        _currentRotationEuler = finishTargetRotationEuler;
        if (!GameManager.liveOps)
            _currentRotationEuler.Y += _currentTargetRotationIncrement;
        TurnTo(_currentRotationEuler);
    }

    private void StepCloseToTarget(Transform followed)
    {
        // SpeedFactor is the share of the way covered in each frame: at rest the rotation stays,
        // and at full speed it arrives at once.
        _currentRotationEuler = Maths.Lerp(_currentRotationEuler, rotationEulerCloseToTarget, SpeedFactor);
        TurnTo(_currentRotationEuler);
        if (CameraEditions.CloseUp.HasCurrent)
        {
            _currentTargetPosition = followed.Position;
            targetFieldOfView = 50;
        }
        else
        {
            _targetCamTransLocalPosition = additionalDeltaVectorCloseToTarget;
        }
    }
}
