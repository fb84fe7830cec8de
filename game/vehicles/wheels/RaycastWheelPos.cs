namespace Game;

/// <summary>Keeps its object at a height above the ground below its first place.</summary>
public sealed class RaycastWheelPos : Component
{
    /// <summary>Metres above the ground.</summary>
    public float distance = 1;

    /// <summary>The share of its way that the object goes in a second.</summary>
    public float lerpSpeed = 16;

    private Vector3 _defaultPos;
    private Vector3 _raycastPos;

    protected override void OnFirstFrame() => _defaultPos = _raycastPos = Transform.Position;

    protected override void FrameStep()
    {
        // Over a gap the last height holds.
        if (Casts.Ray(_raycastPos, -Vector3.UnitY, out var hit, triggers: false))
            _defaultPos.Y = hit.Point.Y + distance;
        Transform.Position = Maths.Lerp(Transform.Position, _defaultPos, Time.Delta * lerpSpeed);
    }
}
