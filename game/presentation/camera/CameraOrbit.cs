namespace Game;

/// <summary>A free camera around a target. Dragging rotates it, and the mouse wheel changes the distance.</summary>
public sealed class CameraOrbit : Component
{
    /// <summary>Factor from the pointer's movement on the screen to the rotation of the camera.</summary>
    private const float DragScale = 0.05f;

    private const float TurnScale = 0.02f;
    private const float WheelScale = 0.5f;

    public Transform? target;

    /// <summary>Distance of the camera from its target, in metres.</summary>
    public float distance = 5;

    /// <summary>How far a drag turns the camera to the side.</summary>
    public float xSpeed = 120;

    /// <summary>How far a drag turns the camera up or down.</summary>
    public float ySpeed = 120;

    /// <summary>Lowest angle of the camera above its target, in degrees.</summary>
    public float yMinLimit = -20;

    /// <summary>Highest angle of the camera above its target, in degrees.</summary>
    public float yMaxLimit = 80;
    public float distanceMin = 0.5f;
    public float distanceMax = 15;

    /// <summary>How fast the camera's rotation slows down after a drag. The higher this value, the sooner the camera stops.</summary>
    public float smoothTime = 2;

    private float _rotationYAxis;
    private float _rotationXAxis;
    private float _velocityX;
    private float _velocityY;

    protected override void OnFirstFrame()
    {
        var euler = Transform.Euler;
        _rotationYAxis = euler.Y;
        _rotationXAxis = Maths.DeltaAngle(0, euler.X);
        if (Get<Body>() is { } body)
            body.Constraints |= Freeze.Rotation;
    }

    protected override void LateStep()
    {
        if (target == null)
            return;
        if (PlayerInput.PointerHeld)
        {
            var drag = PlayerInput.PointerMovement * DragScale;
            _velocityX += xSpeed * drag.X * distance * TurnScale;
            _velocityY += ySpeed * drag.Y * TurnScale;
        }
        _rotationYAxis += _velocityX;
        _rotationXAxis = ClampAngle(_rotationXAxis - _velocityY, yMinLimit, yMaxLimit);
        var rotation = Maths.FromEuler(_rotationXAxis, _rotationYAxis, 0);
        distance = Maths.Clamp(distance - 5 * PlayerInput.Wheel * WheelScale, distanceMin, distanceMax);
        var middle = target.Position;
        var toCamera = Transform.Position - middle;
        if (Casts.Ray(middle, toCamera, out var hit, toCamera.Length()))
            distance = Math.Max(distanceMin, distance - hit.Distance);
        Transform.SetPose(middle + Vector3.Transform(new Vector3(0, 0, -distance), rotation), rotation);
        _velocityX = Maths.Lerp(_velocityX, 0, smoothTime * Time.Delta);
        _velocityY = Maths.Lerp(_velocityY, 0, smoothTime * Time.Delta);
    }

    public static float ClampAngle(float angle, float min, float max)
    {
        if (angle < -360)
            angle += 360;
        if (angle > 360)
            angle -= 360;
        return Maths.Clamp(angle, min, max);
    }
}
