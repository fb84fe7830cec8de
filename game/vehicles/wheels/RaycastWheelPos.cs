namespace Game;

/// <summary>Keeps its object at a given height above the ground. The ground is measured below the object's start position.</summary>
public sealed class RaycastWheelPos : Component
{
    /// <summary>Height of the object above the ground, in metres.</summary>
    public float distance = 1;

    /// <summary>How fast the object moves up or down when the height of the ground changes.</summary>
    public float lerpSpeed = 16;

    private Vector3 _defaultPos;
    private Vector3 _raycastPos;

    protected override void OnFirstFrame() => _defaultPos = _raycastPos = Transform.Position;

    protected override void FrameStep()
    {
        // Where there is no ground below, the wheel keeps its last height.
        if (Casts.Ray(_raycastPos, -Vector3.UnitY, out var hit, triggers: false))
            _defaultPos.Y = hit.Point.Y + distance;
        Transform.Position = Maths.Lerp(Transform.Position, _defaultPos, Time.Delta * lerpSpeed);
    }
}
