namespace Game;

// Steering by one finger: a horizontal drag rolls, pushes or slides the vehicle, or turns only the camera.
public sealed partial class RearWheelDrive
{
    private const float DirectionThreshold = 0.001f;

    private float _startMousePosX;
    private float _lastMousePosX;
    private bool _isInputGoRight;
    private float _inputRotationZ;
    private float _inputMoveFactor;
    private float _inputMoveTarget;
    private double _inputConstantDisableIgnoreTime;
    private float _currentDistanceFloat;

    private static bool HasGates => MathMultiplierController.IsInstanceNotNull;

    /// <summary>
    /// Changes the camera at a certain distance after take-off. Depending on the edition, the camera turns to a view from behind the
    /// vehicle, or it switches to its flight view.
    /// </summary>
    private void TurnCameraByDistance()
    {
        if (CameraMove.Instance is not { } camera)
            return;
        var endsRotation = VehicleEditions.AutoRotationEndsAlways.HasCurrent
            || !VehicleEditions.AutoRotationStays.HasCurrent && !CanUseRotateOnInput && !useTurnOnlyForCamera;
        var waits = endsRotation ? !camera.disableAutoRotation : camera.cameraState == CameraMove.State.jump;
        if (!waits || !(LevelSelectController.Instance?.CanDisableCameraAutorotation(_currentDistanceFloat) == true))
            return;
        if (endsRotation)
            camera.disableAutoRotation = true;
        else
            camera.SetState(CameraMove.State.flying);
    }

    private void ResetDragOrigin()
    {
        if ((CanUseRotateOnInput || useTurnOnlyForCamera || HasGates) && PlayerInput.PointerDown && !PlayerInput.PointerUp)
            _startMousePosX = _lastMousePosX = CameraMirrorController.ScenePointer.X;
    }

    private void Drag(float delta)
    {
        if (afterFirstHit && !useInputConstantForce)
            return;
        var rollsSteadily = useInputConstantForce && (afterJump || inputConstantBeforeJump);
        if (rollsSteadily)
            _inputRotationZ += inputConstantForceZ;
        if (!useInputConstantForce && !CanUseRotateOnInput && !useTurnOnlyForCamera && !HasGates)
            return;
        var touch = CameraMirrorController.ScenePointer.X;
        currentMouseDelta = touch - _startMousePosX;
        currentMouseFixedDelta = touch - _lastMousePosX;
        if (_isInputGoRight ? currentMouseFixedDelta < -DirectionThreshold : currentMouseFixedDelta > DirectionThreshold)
        {
            _isInputGoRight = !_isInputGoRight;
            _startMousePosX = touch;
        }
        if (afterJump)
            _inputRotationZ -= currentMouseDelta * delta * (VehicleEditions.SlowRoll.HasCurrent ? 0.25f : CanUseTurnOnInput ? 1 : 0.5f);
        if (afterJump || rollsSteadily)
            _inputRotationZ = Maths.Clamp(_inputRotationZ, -inputRotationMinMax, inputRotationMinMax);
        var reach = MinMaxPosDiffX;
        _inputMoveFactor = Maths.Clamp(_inputMoveFactor + currentMouseFixedDelta * 0.5f * delta, -reach, reach);
        _lastMousePosX = touch;
    }

    /// <summary>
    /// Moves the vehicle sideways, so that the player can steer it through one of the gates. Does nothing in levels that have their own
    /// steering.
    /// </summary>
    private void MoveToGate(float delta)
    {
        if (!HasGates || RigidMoveOnInput.CanMove)
            return;
        _inputMoveTarget = Maths.Lerp(_inputMoveTarget, _inputMoveFactor, delta * inputMoveSpeed3);
        rigid.Move(rigid.Position with { X = _inputMoveTarget });
    }

    private void TurnByInput(float delta)
    {
        if (isOnWaterHit || inputRotationTrans == null || !useInputConstantForce && (afterFirstHit || !CanUseRotateOnInput))
            return;
        var euler = new Vector3(0, 0, _inputRotationZ);
        if (CanUseTurnOnInput)
        {
            euler.Y = _inputRotationZ * -0.25f;
            constForce.OrNone()?.Force = new Vector3(_inputRotationZ * -200, 0, 0);
        }
        inputRotationTrans.LocalRotation = Maths.Slerp(
            inputRotationTrans.LocalRotation,
            Maths.FromEuler(euler),
            delta * inputRotationSpeed
        );
    }
}
