namespace Game;

/// <summary>
/// Base class of the side-view cars: a hull on two wheel joints, parts that come off, and the effects of a hit. The component is enabled
/// only while the car is in play.
/// </summary>
public abstract class SideViewVehicle : Component
{
    private const float DebrisSpeed = 25;
    private const float DebrisProbability = 0.7f;
    private const float HornMass = 10;
    private const float HornProbability = 0.5f;
    private const float SparklesBySpeed = 0.3f;
    private const int HitsOfFastMotion = 5;

    private static readonly ClipType[] HitClips = [ClipType.carHit1, ClipType.carHit2, ClipType.carHit3];

    // Joints of the wheels. Their connected bodies are the wheels.
    public WheelJoint2D? frontwheel;
    public WheelJoint2D? backwheel;

    /// <summary>The flame that is visible during the boost.</summary>
    public SceneObject? boostObject;

    public ParticleSystem?[] exhoustParticles = [];

    private WheelCollisions? _frontWheelCollision;
    private WheelCollisions? _backWheelCollision;
    private bool _exhaustIsOn;
    private int _hitCount;
    private double _nextHornSoundTime;
    private double _nextHitSoundTime;

    /// <summary>The physics body of the car's hull.</summary>
    public Body2D carRigid { get; private set; } = null!;

    public Transform Trans => Transform;

    /// <summary>True until the car hits something after take-off.</summary>
    public bool itsFirstHit { get; protected set; } = true;

    protected WheelJoint2D[] WheelJoints { get; private set; } = [];

    protected Part2D_CPI[] LooseParts { get; private set; } = [];

    public static int CarLayerValue => SideViewLayers.Car;

    /// <summary>The mass of hull and wheels together, in kilograms.</summary>
    public float Mass
    {
        get
        {
            var mass = carRigid.Mass;
            foreach (var joint in WheelJoints)
                mass += joint.ConnectedBody?.Mass ?? 0;
            return mass;
        }
    }

    /// <summary>Velocity of the car. Setting it also changes the wheels.</summary>
    public Vector2 MyVelocity
    {
        get => carRigid.Velocity;
        set
        {
            carRigid.Velocity = value;
            foreach (var joint in WheelJoints)
                if (joint.ConnectedBody is { } wheel)
                    wheel.Velocity = value;
            foreach (var part in LooseParts)
                part.OrNone()?.Velocity = value;
        }
    }

    public bool FrontWheelTouchingSomething => Touches(_frontWheelCollision, frontwheel);

    public bool BackWheelTouchingSomething => Touches(_backWheelCollision, backwheel);

    public bool AnyWheelsTouchingSomething => FrontWheelTouchingSomething || BackWheelTouchingSomething;

    public bool AllWheelsTouchingSomething => FrontWheelTouchingSomething && BackWheelTouchingSomething;

    private static bool Touches(WheelCollisions? sensor, WheelJoint2D? joint) =>
        sensor.OrNone()?.IsTouching ?? joint.OrNone()?.ConnectedBody?.Touches(SideViewLayers.WheelMask) == true;

    protected override void OnCreated()
    {
        carRigid = Get<Body2D>()!;
        WheelJoints = [.. All<WheelJoint2D>()];
        LooseParts = [.. AllBelow<Part2D_CPI>()];
        _frontWheelCollision = SensorOf(frontwheel);
        _backWheelCollision = SensorOf(backwheel);
        _exhaustIsOn = true;
        SetExhaust(false);
        carRigid.FastMotion = true;
    }

    private static WheelCollisions? SensorOf(WheelJoint2D? joint) => joint.OrNone()?.ConnectedBody?.Below<WheelCollisions>();

    protected void SetExhaust(bool on)
    {
        if (_exhaustIsOn == on)
            return;
        _exhaustIsOn = on;
        foreach (var exhaust in exhoustParticles)
            exhaust.OrNone()?.Emission = on;
    }

    protected void UpdateExhaust()
    {
        if (PlayerInput.PointerDown)
            SetExhaust(true);
        else if (PlayerInput.PointerUp)
            SetExhaust(false);
    }

    /// <summary>Shows dust, vibrates and plays a sound when the car hits something other than its own lost parts.</summary>
    protected void ReactToHit(Contact2D contact)
    {
        // Switches off precise collision detection after the first few hits. Later it is not needed and only costs time.
        if (_hitCount < HitsOfFastMotion && ++_hitCount == HitsOfFastMotion)
            StartRoutine(MoveRoughly());
        var other = contact.Other;
        if (other.Layer == SideViewLayers.CarPart)
            return;
        if (
            contact.Points.Length > 0
            && carRigid.Velocity.Length() > DebrisSpeed
            && Chance.Value <= DebrisProbability
            && other.Tag != SideViewLayers.HarmlessTag
        )
            ParticleController.Instance?.PlayParticles(
                new Vector3(contact.Points[0].Position, Transform.Position.Z),
                ParticleController.Type.hitParticles,
                Transform
            );
        if (!Enabled)
            return;
        Vibration.PlayMediumVibe(false);
        if (Time.Now > _nextHitSoundTime)
            PlayHitSound(contact.OtherBody);
    }

    private IEnumerator MoveRoughly()
    {
        yield return Wait.Seconds(1);
        carRigid.FastMotion = false;
    }

    private void PlayHitSound(Body2D? other)
    {
        if (other is { Mass: >= HornMass } && Time.Now > _nextHornSoundTime && Chance.Value <= HornProbability)
        {
            SfxManager.Instance?.PlaySound(ClipType.carHitHorn);
            _nextHornSoundTime = Time.Now + 3;
            _nextHitSoundTime = Time.Now + 2;
            return;
        }
        _nextHitSoundTime = Time.Now + 1;
        SfxManager.Instance?.PlaySound(HitClips[Chance.Range(0, HitClips.Length)], 1, Chance.Range(0.85f, 1.15f), 0, false);
    }

    protected void ShowSparkles(Contact2D contact)
    {
        if (contact.Other.Layer == SideViewLayers.Car || ParticleController.Instance is not { } particles)
            return;
        var count = Maths.Round(carRigid.Velocity.Length() * SparklesBySpeed);
        foreach (var point in contact.Points)
            particles.ShowParticle(new Vector3(point.Position, Transform.Position.Z), ParticleController.Type.sparkles, count);
    }

    /// <summary>Switches off this component, the exhaust smoke and the tracking of wheel contacts.</summary>
    protected void SwitchOff()
    {
        Enabled = false;
        SetExhaust(false);
        _frontWheelCollision.OrNone()?.DisableCollisions();
        _backWheelCollision.OrNone()?.DisableCollisions();
    }

    /// <summary>Stops the car's hull and wheels permanently.</summary>
    internal void Freeze()
    {
        carRigid.Kind = BodyKind2D.Static;
        foreach (var joint in WheelJoints)
            if (joint.ConnectedBody is { } wheel)
                wheel.Kind = BodyKind2D.Static;
    }

    protected void ReleaseWheels()
    {
        foreach (var joint in WheelJoints)
            joint.Enabled = false;
    }

    /// <summary>Breaks the car into its parts and wheels, which fly on separately.</summary>
    protected void FallApart()
    {
        foreach (var part in LooseParts)
            part.OrNone()?.EnableRigid(addForce: true, inverseForceX: false);
        ReleaseWheels();
        foreach (var joint in WheelJoints)
        {
            if (joint.ConnectedBody is not { } wheel)
                continue;
            wheel.Velocity = Rotated(carRigid.Velocity, -Chance.Range(5f, 25f)) * Chance.Range(0.8f, 1.2f);
            wheel.AngularVelocity = carRigid.AngularVelocity * Chance.Range(1f, 1.5f);
        }
    }

    /// <summary>Rotates a vector counter-clockwise.</summary>
    internal static Vector2 Rotated(Vector2 vector, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Maths.ToRadians);
        return new Vector2(vector.X * cos - vector.Y * sin, vector.X * sin + vector.Y * cos);
    }
}
