namespace Game;

/// <summary>An obstacle that rotates steadily or swings back and forth.</summary>
public sealed class Obstacle : Component
{
    public enum MoveType
    {
        none = 0,
        rotate = 1,
        swing = 2,
    }

    // A swinging obstacle changes its direction as soon as it is this close to its end angle, in degrees. To compensate, the end angle is
    // increased by this amount.
    private const float TurnAngle = 15;

    public MoveType moveType;

    /// <summary>Rotation speed about the object's own axes, in degrees per second.</summary>
    public Vector3 moveSpeed;

    public bool startOnGameplayStart;
    public float swingAngle;

    private Quaternion swing0;
    private Quaternion swing1;
    private bool swingTo1;
    private GameManager? _game;

    protected override void OnFirstFrame()
    {
        if (moveType == MoveType.swing)
        {
            swingAngle += TurnAngle;
            swing0 = Maths.FromEuler(0, 0, -swingAngle);
            swing1 = Maths.FromEuler(0, 0, swingAngle);
        }
        if (!startOnGameplayStart || GameManager.Instance is not { } game)
            return;
        _game = game;
        game.OnGameplayStart += Begin;
        Enabled = false;
    }

    protected override void OnDestroyed()
    {
        _game.OrNone()?.OnGameplayStart -= Begin;
    }

    private void Begin() => Enabled = true;

    protected override void FrameStep()
    {
        if (moveType == MoveType.rotate)
            Transform.Turn(moveSpeed * Time.RealDelta);
        else if (moveType == MoveType.swing)
            Swing();
    }

    private void Swing()
    {
        var target = swingTo1 ? swing1 : swing0;
        var rotation = Maths.Lerp(Transform.Rotation, target, Time.Delta);
        Transform.Rotation = rotation;
        if (Maths.Angle(rotation, target) < TurnAngle)
            swingTo1 = !swingTo1;
    }
}
