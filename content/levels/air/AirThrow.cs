namespace GameContent;

/// <summary>Throws on whoever flies through it, with a vehicle or without: light and air rush around him, his pipes spit fire, and he is told what he has gained.</summary>
internal sealed class AirThrow : Component
{
    /// <summary>Metres a second upward.</summary>
    public float lift = 2;

    /// <summary>Forward, as a share of the speed.</summary>
    public float push = 0.12f;

    /// <summary>Metres a second forward that the slowest are given, too.</summary>
    public float least;

    public float strength = 1;

    /// <summary>Becomes the light around who has come through.</summary>
    public SceneObject? rim;

    /// <summary>Goes along with the vehicle.</summary>
    public ParticlesEnabler? rush;

    public ClipType sound = ClipType.boostStart;

    private Body? _thrown;
    private float _thrownFor;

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
        var gain = Math.Max(flier.Velocity.Z * push, least) * strength;
        flier.Velocity += new Vector3(0, lift * strength, gain);
        SfxManager.Instance?.PlaySound(sound);
        if (flier.Get<RearWheelDrive>() is { } vehicle)
            PipeFire.Feed(vehicle);
        rim.OrNone()?.SetActive(false);
        if (rush == null)
            return;
        rush.EnableParticles();
        Above<FlightWay>()?.RaiseRings(Transform.Position.Z + 1);
        SfxManager.Instance?.PlaySound(ClipType.upgrade);
        Search.First<SpeedGain>()?.Show(gain);
    }

    /// <summary>What flies of him whom this belongs to; nothing once he has touched anything.</summary>
    public static Body? FlierOf(Collider part)
    {
        if (RagdollController.Ins is { IsSteered: true } hero)
            return part.Above<RagdollController>() == hero ? hero.Get<Body>() : null;
        return part.Above<RearWheelDrive>() is { afterFirstHit: false } vehicle ? vehicle.Rigid : null;
    }

    protected override void FrameStep()
    {
        if (_thrown == null)
            return;
        _thrownFor += Time.Delta;
        rush.OrNone()?.Transform.Position = _thrown.Transform.Position;
        Enabled = _thrownFor < PipeFire.Burning;
    }

    public void AddRush(SceneBuilder s, Color color, float radius) =>
        rush = EffectLooks.Rush(s.Object("Rush", Object), color, radius).Object.Add<ParticlesEnabler>();
}
