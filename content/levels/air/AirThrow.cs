namespace GameContent;

/// <summary>
/// Throws on whoever flies through it, with a vehicle or without: light and air rush around him, his pipes spit fire, and he is
/// told what he has gained.
/// </summary>
internal sealed class AirThrow : Component
{
    // How strong it is at most to lead as far as it should, and how finely that is found.
    private const float MostStrength = 5;
    private const int Halvings = 12;

    // Metres: how high the heaps before a target are, and how far they reach. Who is thrown so low that he would come down among
    // them has to pass over them, or the first one takes all that the ring has given him.
    private const float Heaps = 5;
    private const float HeapsReach = 100;

    /// <summary>Of its way from the middle: who came so far out steered for it.</summary>
    private const float Toward = 0.25f;

    /// <summary>Metres a second upward.</summary>
    public float lift = 2;

    /// <summary>Forward, as a share of the speed.</summary>
    public float push = 0.12f;

    /// <summary>Metres a second forward that the slowest are given, too.</summary>
    public float least;

    public float strength = 1;

    /// <summary>Metres by which it carries a vehicle farther, wherever it hangs; 0: it adds speed, however far that leads.</summary>
    public float metres;

    /// <summary>On a slope: the push comes when the vehicle leaves the ramp.</summary>
    public bool isForJump;

    /// <summary>Becomes the light around who has come through.</summary>
    public SceneObject? rim;

    /// <summary>Goes along with who has come through, in place of the rim.</summary>
    public RingBurst? burst;

    /// <summary>Goes along with the vehicle.</summary>
    public ParticlesEnabler? rush;

    public ClipType sound = ClipType.boostStart;

    /// <summary>It sounds the higher, the more were caught before it in the same flight.</summary>
    public float pitch = 1;

    /// <summary>For who has flown past it.</summary>
    public string advice = "green_rings";

    /// <summary>Metres by which light and air are ahead of him: they shine around the vehicle, and not over it.</summary>
    public const float Ahead = 3.2f;

    private Body? _thrown;
    private float _thrownFor;

    /// <summary>He was still on the slope, and takes it along: it carries him farther once he leaps.</summary>
    private bool _waits;

    public bool HasThrown => _thrown != null;

    /// <summary>He came by farther from the middle than it hangs.</summary>
    public bool WasPassedOutside { get; private set; }

    /// <summary>He came by on its side, and not in the middle.</summary>
    public bool WasSteeredFor { get; private set; }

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
        _waits = isForJump || metres > 0 && flier.Get<RearWheelDrive>() is { afterJump: false };
        var before = flier.Velocity.Z;
        var farther = metres;
        if (metres > 0 && !_waits)
            farther = Carry(flier);
        else if (!isForJump)
            Push(flier, strength);
        var gain = isForJump ? flier.Velocity.Z * push : flier.Velocity.Z - before;
        SfxManager.Instance?.PlaySound(sound);
        if (flier.Get<RearWheelDrive>() is { } vehicle)
            PipeFire.Feed(vehicle);
        rim.OrNone()?.SetActive(false);
        if (rush == null)
            return;
        EventLines.Write("ring.passed", ("speed", gain));
        rush.EnableParticles();
        burst.OrNone()?.Begin(rim!.Transform, flier);
        Above<FlightWay>()?.RaiseRings(Transform.Position.Z + 1);
        SfxManager.Instance?.PlaySound(ClipType.upgrade, 1, pitch, 0, false);
        CameraMove.Instance?.Get<RunView>()?.Widen();
        if (metres > 0)
        {
            Search.First<SpeedGain>()?.ShowDistance(farther);
        }
        else
        {
            Search.First<SpeedGain>()?.Show(gain);
        }
    }

    private void Push(Body flier, float strong) =>
        flier.Velocity += new Vector3(0, lift, Math.Max(flier.Velocity.Z * push, least)) * strong;

    /// <returns>The metres that it comes to.</returns>
    private float Carry(Body flier)
    {
        var (strong, farther) = StrengthFor(flier);
        Push(flier, strong);
        StayBelowTarget(flier);
        return farther;
    }

    /// <summary>Who catches a ring must never fly over what he flies to.</summary>
    private static void StayBelowTarget(Body flier)
    {
        if (SceneTarget.Ins.OrNone() is not { } target || Bullseye.MiddleOf(target) - flier.Position is not { Z: > 0 } way)
            return;
        var seconds = way.Z / flier.Velocity.Z;
        var most = way.Y / seconds - PhysicsWorld.Gravity.Y / 2 * seconds;
        flier.Velocity = flier.Velocity with { Y = Math.Min(flier.Velocity.Y, most) };
    }

    /// <returns>With the metres that it comes to.</returns>
    private (float Strong, float Farther) StrengthFor(Body flier)
    {
        var before = WayOf(flier, 0);
        var weak = 0f;
        var strong = MostStrength;
        for (var i = 0; i < Halvings; i++)
        {
            var middle = (weak + strong) / 2;
            if (WayOf(flier, middle) - before < metres)
                weak = middle;
            else
                strong = middle;
        }
        return (strong, WayOf(flier, strong) - before);
    }

    /// <summary>Metres that he flies on if he is thrown so strongly.</summary>
    private float WayOf(Body flier, float strong)
    {
        var gravity = -PhysicsWorld.Gravity.Y;
        var rise = flier.Velocity.Y + lift * strong;
        // Who does not rise over them comes no farther.
        var root = rise * rise + 2 * gravity * (Math.Max(flier.Position.Y, 0) - HeapsBefore(flier));
        var seconds = root < 0 ? 0 : Math.Max(rise + MathF.Sqrt(root), 0) / gravity;
        return (flier.Velocity.Z + Math.Max(flier.Velocity.Z * push, least) * strong) * seconds;
    }

    private static float HeapsBefore(Body flier) =>
        SceneTarget.Ins.OrNone() is { } target && target.Transform.Position.Z - flier.Position.Z < HeapsReach ? Heaps : 0;

    /// <summary>
    /// What flies of him whom this belongs to, as does the bike that he takes along; nothing once he has touched anything.
    /// </summary>
    public static Body? FlierOf(Collider part)
    {
        if (RagdollController.Ins is { IsSteered: true } hero)
            return part.Above<RagdollController>() == hero || hero.Get<BikeBelow>() != null && part.Above<RearWheelDrive>() != null
                ? hero.Get<Body>()
                : null;
        return part.Above<RearWheelDrive>() is { afterFirstHit: false } vehicle ? vehicle.Rigid : null;
    }

    private void Watch()
    {
        // What is behind him is out of sight, and counts as he came by.
        if (NewCarCounterManager.Instance?.CarScript?.Rigid.Position is not { } flier || flier.Z > Transform.Position.Z)
            return;
        var aside = flier.X * Math.Sign(Transform.Position.X);
        var place = Math.Abs(Transform.Position.X);
        WasSteeredFor = aside > place * Toward;
        WasPassedOutside = aside > place;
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
        if (_waits && NewCarCounterManager.Instance?.CarScript is { afterJump: true })
        {
            _waits = false;
            if (metres > 0)
                Carry(_thrown);
            else
                Push(_thrown, strength);
        }
        Enabled = _waits || _thrownFor < PipeFire.Burning;
    }

    /// <summary>Makes a ring of it, which is seen from afar and bursts around who comes through.</summary>
    /// <param name="color">Of its light; at night it is made of nothing else.</param>
    public void AddRing(SceneBuilder s, SceneObject ring, Color color, float radius)
    {
        rim = ring;
        burst = RingBurst.Build(s, NightThings.Hoop(radius, 0.12f), Daylight.IsNight ? color : Color.White);
        RingLook.Add(s, Object, ring, radius, color);
    }

    public void AddRush(SceneBuilder s, Color color, float radius) =>
        rush = EffectLooks.Rush(s.Object("Rush", Object), color, radius).Object.Add<ParticlesEnabler>();
}
