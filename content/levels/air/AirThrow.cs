namespace GameContent;

/// <summary>
/// A ring or another thing in the air that speeds up vehicles and characters who fly through it. The push is shown with light, rushing air,
/// flames from the exhaust pipes, and a text that tells the speed or distance gained.
/// </summary>
internal sealed class AirThrow : Component
{
    /// <summary>
    /// A player counts as having steered toward the ring if the vehicle covered more than this share of the sideways distance to it.
    /// </summary>
    private const float SteeredShare = 0.25f;

    /// <summary>If a vehicle is at most this many metres from the middle of the course, it counts as having flown straight on.</summary>
    private const float StraightHalfWidth = 1;

    /// <summary>Upward speed that the ring adds, in metres per second.</summary>
    public float lift = 2;

    /// <summary>Forward speed that the ring adds, as a fraction of the vehicle's speed.</summary>
    public float push = 0.12f;

    /// <summary>Minimum forward speed that the ring adds, in metres per second.</summary>
    public float min;

    public float strength = 1;

    /// <summary>True for rings on the ramp's slope: the vehicle gets the push only when it leaves the ramp.</summary>
    public bool isForJump;

    /// <summary>The visible rim. It turns into a flash when a vehicle comes through.</summary>
    public SceneObject? rim;

    /// <summary>The flash, which moves along with the vehicle.</summary>
    public RingBurst? burst;

    /// <summary>Rushing air that moves along with the vehicle.</summary>
    public ParticlesEnabler? rush;

    public ClipType sound = ClipType.boostStart;

    /// <summary>Pitch of the sound. It rises with each ring that is caught in the same flight.</summary>
    public float pitch = 1;

    /// <summary>Key of the advice for players who have missed this ring.</summary>
    public string advice = "green_rings";

    /// <summary>
    /// Distance ahead of the vehicle at which the light and the rushing air are drawn, in metres, so that they don't cover the vehicle.
    /// </summary>
    public const float Ahead = 3.2f;

    private Body? _thrown;
    private float _thrownFor;

    /// <summary>
    /// True while a vehicle that came through the ring on the ramp's slope has not taken off yet. It gets the push at take-off.
    /// </summary>
    private bool _waitsForJump;

    public bool HasThrown => _thrown != null;

    /// <summary>True if the vehicle passed on the outer side of the ring, farther from the middle of the course.</summary>
    public bool WasPassedOutside { get; private set; }

    /// <summary>True if the player has steered to the side of the course on which the ring hangs.</summary>
    public bool WasSteeredFor { get; private set; }

    /// <summary>True if the player has steered to neither side.</summary>
    public bool WasPassedStraight { get; private set; }

    public static AirThrow Put(SceneBuilder s, SceneObject parent, Vector3 size)
    {
        var pass = s.Object("Throw", parent);
        pass.AddZone(size);
        return pass.Add<AirThrow>();
    }

    protected override void TriggerBegan(Collider other)
    {
        if (Enabled && _thrown == null && FlierOf(other) is { } flier)
            Throw(flier);
    }

    public void Throw(Body flier)
    {
        _thrown = flier;
        _waitsForJump = isForJump;
        var speed = flier.Velocity.Z;
        var length = FlightLeft(flier);
        if (!isForJump)
            Push(flier);
        var gain = isForJump ? speed * push : flier.Velocity.Z - speed;
        SfxManager.Instance?.PlaySound(sound);
        var vehicle = flier.Get<RearWheelDrive>();
        if (vehicle != null)
            PipeFire.Feed(vehicle);
        rim.OrNone()?.SetActive(false);
        if (rush == null)
            return;
        EventLines.Write("ring.passed", ("speed", gain));
        rush.EnableParticles();
        burst.OrNone()?.Begin(rim!.Transform, flier);
        Above<FlightStops>()?.RaiseRings(Transform.Position.Z + 1);
        SfxManager.Instance?.PlaySound(ClipType.upgrade, 1, pitch, 0, false);
        CameraMove.Instance?.Get<RunView>()?.Widen();
        if (vehicle is { afterJump: true })
            Search.First<SpeedGain>()?.ShowDistance(FlightLeft(flier) - length);
        else
            Search.First<SpeedGain>()?.Show(gain);
    }

    private void Push(Body flier) => flier.Velocity += new Vector3(0, lift, Math.Max(flier.Velocity.Z * push, min)) * strength;

    /// <summary>Distance that the body would fly from here to the ground without another push, in metres.</summary>
    private static float FlightLeft(Body flier)
    {
        var gravity = -PhysicsWorld.Gravity.Y;
        var rise = flier.Velocity.Y;
        var seconds = (rise + MathF.Sqrt(rise * rise + 2 * gravity * Math.Max(flier.Position.Y, 0))) / gravity;
        return flier.Velocity.Z * seconds;
    }

    /// <summary>
    /// The steered body that this part belongs to: a vehicle, or a character who has left it. Null if the vehicle has already hit
    /// something.
    /// </summary>
    public static Body? FlierOf(Collider part)
    {
        if (RagdollController.Ins is { IsSteered: true } hero)
            return part.Above<RagdollController>() == hero ? hero.Get<Body>() : null;
        return part.Above<RearWheelDrive>() is { afterFirstHit: false } vehicle ? vehicle.Rigid : null;
    }

    private void Watch()
    {
        // Once the vehicle has passed this ring, keep the results from that moment.
        if (NewCarCounterManager.Instance?.CarScript?.Rigid.Position is not { } flier || flier.Z > Transform.Position.Z)
            return;
        var side = flier.X * Math.Sign(Transform.Position.X);
        var ringSide = Math.Abs(Transform.Position.X);
        WasSteeredFor = side > ringSide * SteeredShare;
        WasPassedOutside = side > ringSide;
        WasPassedStraight = Math.Abs(flier.X) < StraightHalfWidth;
    }

    protected override void FrameStep()
    {
        if (_thrown == null)
        {
            Watch();
            return;
        }
        _thrownFor += Time.Delta;
        rush.OrNone()?.Transform.Position = _thrown.Transform.Position + Vector3.UnitZ * Ahead;
        if (_waitsForJump && NewCarCounterManager.Instance?.CarScript is { afterJump: true })
        {
            _waitsForJump = false;
            Push(_thrown);
        }
        Enabled = _waitsForJump || _thrownFor < PipeFire.Burning;
    }

    /// <summary>Adds a visible ring, which is easy to find from a distance and flashes when a vehicle comes through.</summary>
    /// <param name="color">Colour of the ring's light. At night the ring consists only of light.</param>
    public void AddRing(SceneBuilder s, SceneObject ring, Color color, float radius)
    {
        rim = ring;
        burst = RingBurst.Build(s, NightThings.Hoop(radius, 0.12f), Daylight.IsNight ? color : Color.White);
        RingLook.Add(s, Object, ring, radius, color);
    }

    public void AddRush(SceneBuilder s, Color color, float radius) =>
        rush = EffectLooks.Rush(s.Object("Rush", Object), color, radius).Object.Add<ParticlesEnabler>();
}
