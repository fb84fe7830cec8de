namespace Game;

/// <summary>The camera of the race: it has an offset from the vehicle for each screen of the game, and limits for its position.</summary>
public sealed class CameraFollow : BehaviourSingleton<CameraFollow>
{
    /// <summary>The main camera. If it is not set in the scene, the first camera below this object is used.</summary>
    public Camera? mainCamera;

    public CameraBoardParams[] boardParams = [];

    /// <summary>Time that the camera takes to catch up, in seconds.</summary>
    public float smoothDamp = 0.05f;

    /// <summary>Whether the camera takes a different time to catch up along each axis, set below.</summary>
    public bool useSmoothDamp3D;

    /// <summary>Time that the camera takes to catch up along each axis, in seconds.</summary>
    public Vector3 smoothDamp3D = new(0.05f, 0.05f, 1);
    public Transform? target;

    /// <summary>Offset of the camera from the followed vehicle, in metres.</summary>
    public Vector3 targetDelta;

    /// <summary>How fast the camera moves to a new offset.</summary>
    public float targetDeltaSpeed = 4;

    // Whether the camera's position is limited along each axis. If the camera starts outside the limits, it moves freely until it is
    // inside.
    public bool useLimits_X;
    public bool useLimits_Y;
    public bool useLimits_Z;

    /// <summary>Minimum and maximum horizontal position of the camera, in metres.</summary>
    public Vector2 limitsMinMax_X;

    /// <summary>Minimum and maximum height of the camera, in metres.</summary>
    public Vector2 limitsMinMax_Y;

    /// <summary>Minimum and maximum position of the camera along the z axis, in metres.</summary>
    public Vector2 limitsMinMax_Z;

    private Vector3 _currentDelta;
    private Vector3 _currentVelocityRef;
    private bool _canUseLimits_X;
    private bool _canUseLimits_Y;
    private bool _canUseLimits_Z;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (mainCamera == null)
            mainCamera = Below<Camera>();
        _currentDelta = targetDelta;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += HandleBoardShow;
    }

    protected override void OnDestroyed()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= HandleBoardShow;
    }

    private void HandleBoardShow(Board board)
    {
        if (Array.Find(boardParams, entry => entry.board == board) is not { } found)
            return;
        SetTargetDelta(found.cameraDelta, found.cameraDeltaSpeed, now: false);
        UseLimits(found.cameraLimits.useX, found.cameraLimits.useY, found.cameraLimits.useZ);
    }

    public void SetTarget(Transform? t) => target = t;

    public void SetTargetDelta(Vector3 delta, float deltaSpeed, bool now)
    {
        targetDelta = delta;
        if (deltaSpeed > 0)
            targetDeltaSpeed = deltaSpeed;
        if (now)
            _currentDelta = delta;
    }

    public void UseLimits(bool useX, bool useY, bool useZ)
    {
        useLimits_X = useX;
        useLimits_Y = useY;
        useLimits_Z = useZ;
        var place = Transform.Position + _currentDelta;
        _canUseLimits_X = IsWithin(place.X, limitsMinMax_X);
        _canUseLimits_Y = IsWithin(place.Y, limitsMinMax_Y);
        _canUseLimits_Z = IsWithin(place.Z, limitsMinMax_Z);
    }

    public void SetLimits(Vector2 limitsMinMax_X, Vector2 limitsMinMax_Y, Vector2 limitsMinMax_Z)
    {
        SetLimitsX(limitsMinMax_X);
        SetLimitsY(limitsMinMax_Y);
        SetLimitsZ(limitsMinMax_Z);
    }

    public void SetLimitsX(Vector2 limits) => limitsMinMax_X = limits;

    public void SetLimitsY(Vector2 limits) => limitsMinMax_Y = limits;

    public void SetLimitsZ(Vector2 limits) => limitsMinMax_Z = limits;

    protected override void LateStep()
    {
        if (target == null)
            return;
        _currentDelta = Maths.Lerp(_currentDelta, targetDelta, Time.Delta * targetDeltaSpeed);
        var place = Smooth(Transform.Position, target.Position + _currentDelta);
        if (useLimits_X)
            place.X = Limit(place.X, limitsMinMax_X, ref _canUseLimits_X);
        if (useLimits_Y)
            place.Y = Limit(place.Y, limitsMinMax_Y, ref _canUseLimits_Y);
        if (useLimits_Z)
            place.Z = Limit(place.Z, limitsMinMax_Z, ref _canUseLimits_Z);
        Transform.Position = place;
    }

    private Vector3 Smooth(Vector3 from, Vector3 to)
    {
        if (!useSmoothDamp3D)
            return Maths.SmoothDamp(from, to, ref _currentVelocityRef, smoothDamp, Time.Delta);
        return new Vector3(
            Maths.SmoothDamp(from.X, to.X, ref _currentVelocityRef.X, smoothDamp3D.X, Time.Delta),
            Maths.SmoothDamp(from.Y, to.Y, ref _currentVelocityRef.Y, smoothDamp3D.Y, Time.Delta),
            Maths.SmoothDamp(from.Z, to.Z, ref _currentVelocityRef.Z, smoothDamp3D.Z, Time.Delta));
    }

    private static float Limit(float value, Vector2 limits, ref bool hasHold)
    {
        if (hasHold)
            return Maths.Clamp(value, limits.X, limits.Y);
        hasHold = IsWithin(value, limits);
        return value;
    }

    private static bool IsWithin(float value, Vector2 limits) => limits.X <= value && value <= limits.Y;
}
