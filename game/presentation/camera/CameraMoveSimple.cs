namespace Game;

/// <summary>
/// A simple camera that replaces the usual one: it stays above the followed object and always looks at it. The usual camera rig on this
/// object is off and only tells which part of the run is being played.
/// </summary>
public sealed class CameraMoveSimple : Component
{
    /// <summary>Settings of the simple camera for one part of a run.</summary>
    public sealed class StateParaameters
    {
        /// <summary>Offset of the camera from the followed object.</summary>
        public Vector3 cameraDelta;

        public float positionLerpSpeed = 4;
    }

    private const float SmoothTime = 0.05f;

    public StateParaameters awakeParameters = new();
    public StateParaameters startParameters = new();
    public StateParaameters downhillParameters = new();
    public StateParaameters jumpParameters = new();
    public StateParaameters flyingParameters = new();
    public StateParaameters landingParameters = new();
    public StateParaameters finishParameters = new();
    public StateParaameters closeToTargetParameters = new();

    // Settings for moving the camera sideways and up by dragging a finger:
    public float rotateInputSpeed = 1;
    public Vector2 rotateMinMaxX = new(-5, 5);
    public Vector2 rotateMinMaxY = new(-5, 5);

    private CameraMove? _legacyCameraMove;
    private Transform? _targetTrans;
    private CameraMove.State _currentCameraState;
    private Vector3 _currentCameraDelta;
    private float _positionLerpSpeed = 4;
    private Vector3 _currentCameraPosition;
    private Vector3 _currentVelocityRef;
    private Vector2 _lastMouseViewportPos;
    private Vector2 _inputRotateAdd;
    private Vector2 _currentInputRotateAdd;
    private bool _fixFitstTouch = true;

    /// <summary>The object that the camera looks at.</summary>
    public Transform? Followed => _targetTrans.OrNone();

    private static Board ShownBoard => BoardManager.Instance?.CurrentBoard ?? Board.none;

    protected override IEnumerator FirstFrameRoutine()
    {
        Enabled = false;
        _legacyCameraMove = Get<CameraMove>();
        _legacyCameraMove.OrNone()?.Enabled = false;
        _currentCameraPosition = Transform.Position;
        _currentCameraDelta = awakeParameters.cameraDelta;
        yield return null;
        while (StartLogoController.IsShowed)
            yield return null;
        GoToTarget();
        yield return Wait.RealSeconds(0.2);
        yield return null;
        while (ShownBoard is Board.offlineEarnings or Board.rateMe)
            yield return null;
        yield return Wait.RealSeconds(0.2);
        InitTargetTrans();
        ResetChild();
        UpdateState(CameraMove.State.start, force: true);
        Enabled = true;
    }

    /// <summary>Moves the camera to the vehicle at once, so that players don't see it approach while the menu is open.</summary>
    private void GoToTarget()
    {
        InitTargetTrans();
        if (_targetTrans == null)
            return;
        Transform.Position = _currentCameraPosition = _targetTrans.Position + _currentCameraDelta;
        Transform.LookAt(_targetTrans.Position);
    }

    private void ResetChild()
    {
        var child = Transform.Child(0);
        child.LocalRotation = Quaternion.Identity;
        child.LocalPosition = Vector3.Zero;
    }

    /// <summary>
    /// Finds the object to follow: a passenger who can hit the target, if there is one, otherwise the character or the vehicle.
    /// </summary>
    public void InitTargetTrans()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        foreach (var passenger in vehicle.AllBelow<RagdollSimpleController>())
        {
            if (!passenger.canTriggerWin || passenger.mainRigid == null)
                continue;
            _targetTrans = passenger.mainRigid.Transform;
            return;
        }
        _targetTrans = TriggerCamera.PlayerBody();
    }

    public void UpdateState(CameraMove.State toState, bool force)
    {
        if (toState == _currentCameraState && !force)
            return;
        _currentCameraState = toState;
        if (ParametersOf(toState) is { } parameters)
        {
            _currentCameraDelta = parameters.cameraDelta;
            _positionLerpSpeed = parameters.positionLerpSpeed;
        }
        ResetChild();
    }

    private StateParaameters? ParametersOf(CameraMove.State state) => state switch
    {
        CameraMove.State.start => startParameters,
        CameraMove.State.downhill => downhillParameters,
        CameraMove.State.jump => jumpParameters,
        CameraMove.State.flying => flyingParameters,
        CameraMove.State.landing => landingParameters,
        CameraMove.State.finish => finishParameters,
        CameraMove.State.closeToTarget => closeToTargetParameters,
        _ => null,
    };

    protected override void LateStep()
    {
        if (_targetTrans == null)
        {
            InitTargetTrans();
            return;
        }
        if (_legacyCameraMove != null)
            UpdateState(_legacyCameraMove.cameraState, force: false);
        UpdateRotateOnInput();
        _currentCameraPosition = Maths.SmoothDamp(
            _currentCameraPosition, _targetTrans.Position + _currentCameraDelta, ref _currentVelocityRef, SmoothTime, Time.Delta);
        var place = _currentCameraPosition + new Vector3(_currentInputRotateAdd, 0);
        Transform.Position = Maths.Lerp(Transform.Position, place, _positionLerpSpeed * Time.Delta);
        Transform.LookAt(_targetTrans.Position);
    }

    private void UpdateRotateOnInput()
    {
        if (!GameManager.inGameplay || CameraMove.IsAnyPopupShowed || NewCarCounterManager.Instance?.CarScript is not { afterJump: true })
            return;
        var pointer = CameraMirrorController.ScenePointer;
        if (PlayerInput.PointerDown || _fixFitstTouch)
        {
            _fixFitstTouch = false;
            _lastMouseViewportPos = pointer;
        }
        if (!PlayerInput.PointerHeld)
            return;
        var offset = (pointer - _lastMouseViewportPos) * rotateInputSpeed;
        _inputRotateAdd.X = Maths.Clamp(_inputRotateAdd.X + offset.X, rotateMinMaxX.X, rotateMinMaxX.Y);
        _inputRotateAdd.Y = Maths.Clamp(_inputRotateAdd.Y - offset.Y, rotateMinMaxY.X, rotateMinMaxY.Y);
        _lastMouseViewportPos = pointer;
        _currentInputRotateAdd = Maths.Lerp(_currentInputRotateAdd, _inputRotateAdd, 4 * Time.Delta);
    }
}
