namespace Game;

/// <summary>A plane driven by physics: it dives when the run starts, levels off at a set speed and later climbs again.</summary>
public sealed class Airplane : Component
{
    private const float AngleArrived = 0.1f;
    private const float SpeedArrived = 0.05f;
    private const float MinClimbDelay = 1;

    /// <summary>Whether the plane dives only after the player has lifted the finger for the first time.</summary>
    public bool activateOnInputUp;

    /// <summary>Speed of the plane after the dive, in metres per second.</summary>
    public float fixedVelocity;

    /// <summary>How fast the plane turns to a new angle, in degrees per second.</summary>
    public float lerpRotationSpeed = 4;

    /// <summary>Acceleration of the plane toward <see cref="fixedVelocity"/>, in metres per second squared.</summary>
    public float lerpSpeedSpeed = 4;

    /// <summary>Rotation of the plane during the dive, in degrees.</summary>
    public Vector3 targetRotationEuler = new(-80, 0, 0);

    /// <summary>Time from the dive until the plane climbs, in seconds.</summary>
    public float flyUpDelay = 25;

    /// <summary>Rotation of the plane during the climb, in degrees.</summary>
    public Vector3 flyUpRotation = new(-150, 0, 0);

    private bool waitForInputUp;
    private Quaternion targetRotation;
    private Body? rigid;
    private bool lerpRotation;
    private bool lerpSpeed;
    private float currentFixedVelocity;

    protected override void OnFirstFrame()
    {
        targetRotation = Maths.FromEuler(targetRotationEuler);
        rigid = Get<Body>();
        rigid.OrNone()?.Kinematic = true;
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += GameplayStart;
        Enabled = false;
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= GameplayStart;
    }

    private void GameplayStart()
    {
        Enabled = true;
        if (activateOnInputUp)
        {
            activateOnInputUp = false;
            waitForInputUp = true;
            return;
        }
        rigid.OrNone()?.Kinematic = false;
        lerpRotation = lerpSpeed = true;
        if (flyUpDelay > MinClimbDelay)
            CallLater(FlyUp, flyUpDelay);
    }

    public void FlyUp()
    {
        targetRotation = Maths.FromEuler(flyUpRotation);
        lerpRotation = true;
    }

    protected override void FrameStep()
    {
        if (waitForInputUp)
        {
            if (!PlayerInput.PointerUp)
                return;
            waitForInputUp = false;
            GameplayStart();
        }
        if (rigid == null)
            return;
        var body = rigid;
        if (lerpRotation)
        {
            body.Rotation = Maths.RotateTowards(body.Rotation, targetRotation, lerpRotationSpeed * Time.Delta);
            if (Maths.Angle(body.Rotation, targetRotation) < AngleArrived)
            {
                body.Rotation = targetRotation;
                lerpRotation = false;
            }
        }
        if (lerpSpeed)
        {
            currentFixedVelocity = Maths.MoveTowards(currentFixedVelocity, fixedVelocity, lerpSpeedSpeed * Time.Delta);
            if (fixedVelocity - currentFixedVelocity < SpeedArrived)
            {
                currentFixedVelocity = fixedVelocity;
                lerpSpeed = false;
            }
        }
        body.Velocity = Vector3.Transform(-Vector3.UnitY, body.Rotation) * currentFixedVelocity;
    }
}
