namespace Game;

/// <summary>Base class of objects that the player tilts with the keys, about one axis and within two limits.</summary>
public abstract class RotateAngle : Component
{
    // Despite their names, MaxTiltAngle is how far the object can turn below its start angle, and MinTiltAngle how far it can turn above
    // it.
    public float MaxTiltAngle = 20;
    public float MinTiltAngle = 20;

    /// <summary>Speed of the tilt, in degrees per second.</summary>
    public float tiltSpeed = 30;

    public bool invertMovement;

    private Vector3 curRot;
    private float _angle;
    private float _max;
    private float _min;

    private protected abstract string Keys { get; }

    private protected abstract ref float AngleOf(ref Vector3 euler);

    protected override void OnFirstFrame()
    {
        curRot = Transform.LocalEuler;
        _angle = AngleOf(ref curRot);
        _max = _angle + MinTiltAngle;
        _min = _angle - MaxTiltAngle;
    }

    protected override void FrameStep()
    {
        var turn = PlayerInput.Axis(Keys) * Time.Delta * tiltSpeed;
        _angle = Math.Max(_min, Math.Min(_max, _angle + (invertMovement ? turn : -turn)));
        AngleOf(ref curRot) = _angle;
        Transform.LocalEuler = curRot;
    }
}
