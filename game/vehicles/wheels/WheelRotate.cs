namespace Game;

/// <summary>Wheel models that spin and turn with the movement of their object.</summary>
public sealed class WheelRotate : Component
{
    public Vector3 rotateAxis = Vector3.UnitX;

    /// <summary>Radius of the wheels, in metres.</summary>
    public float radius = 0.363f;

    /// <summary>How fast the wheels spin, relative to the forward movement.</summary>
    public float rotateSpeed = 100;
    public Transform[] wheels = [];
    public bool useTurning;
    public Vector3 turiningAxis = Vector3.UnitY;

    /// <summary>How far the front wheels steer, relative to the sideways movement.</summary>
    public float turningSpeed = 250;
    public Transform[] frontWheels = [];

    private Vector3 _lastPos;

    protected override void OnFirstFrame()
    {
        _lastPos = Transform.Position;
        Enabled = wheels.Length > 0;
    }

    protected override void FrameStep()
    {
        var offset = (Transform.Position - _lastPos) with { Y = 0 };
        _lastPos = Transform.Position;
        Turn(wheels, rotateAxis, rotateSpeed * Vector3.Dot(Transform.Forward, offset), own: true);
        if (useTurning && frontWheels.Length > 0)
            Turn(frontWheels, turiningAxis, turningSpeed * Vector3.Dot(Transform.Right, offset), own: false);
    }

    private void Turn(Transform[] group, Vector3 axis, float distance, bool own)
    {
        var turn = Quaternion.CreateFromAxisAngle(Maths.Normalise(axis), distance / (radius * MathF.PI) * Maths.ToRadians);
        var first = group[0];
        first.Rotation = Quaternion.Normalize(own ? first.Rotation * turn : turn * first.Rotation);
        for (var i = 1; i < group.Length; i++)
            group[i].Rotation = first.Rotation;
    }
}
