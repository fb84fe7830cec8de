namespace GameContent;

/// <summary>Throws the pieces of a target apart, out of the way of the vehicle and of the camera behind it.</summary>
internal sealed class Burst : Component
{
    private const float OutwardSpeed = 13;

    private static readonly Vector3 SharedVelocity = new(0, 3, 9);

    /// <summary>
    /// Minimum speed at which pieces fly off when a vehicle breaks the target, in metres per second. It is high, so that the hit is
    /// visible at once even in slow motion.
    /// </summary>
    private const float BaseSpeed = 9;

    /// <summary>Additional speed of the pieces next to the vehicle, in metres per second.</summary>
    private const float ExtraSpeed = 20;

    /// <summary>The additional speed gets lower with the distance from the vehicle, and is small beyond this distance, in metres.</summary>
    private const float FadeDistance = 4;

    /// <summary>Pieces also fly forward, at this share of their sideways speed.</summary>
    private const float ForwardShare = 0.8f;

    /// <summary>Spin of a flying piece in radians per second, for each metre per second of its speed.</summary>
    private const float SpinPerSpeed = 0.5f;

    /// <summary>Pieces fly at different fractions of the calculated speed. This is the smallest fraction.</summary>
    private const float MinSpeedShare = 0.25f;

    /// <summary>
    /// From one piece to the next, the fraction of the speed changes by this step. The golden ratio spreads the fractions evenly.
    /// </summary>
    private const float GoldenRatio = 0.618f;

    private const int SparkCount = 45;
    private const int ChunkCount = 50;
    private const int PuffCount = 16;

    /// <summary>Parent of the pieces. Each child has a body.</summary>
    public Transform pieces = null!;

    /// <summary>Height of the point from which the pieces fly apart, in metres above the target's lower edge.</summary>
    public float height = 1;

    /// <summary>
    /// Debris at the point where a vehicle hits the target. Without it the target always bursts from its middle.
    /// </summary>
    public ParticleSystem? chunks;
    public ParticleSystem? dust;
    public ParticleSystem? sparks;

    public void BreakAtVehicle(SceneBuilder s, CourseLook look)
    {
        chunks = DebrisLooks.Chunks(s.Object("Chunks", Object), [look.Rail, look.RailLight, look.Heart]);
        chunks.Look = chunks.Look with { Speed = (8, 30), Size = (0.2f, 0.6f), Radius = 1.6f };
        dust = EffectLooks.Dust(s.Object("Dust", Object));
        dust.Look = dust.Look with { Speed = (6, 20), Size = (0.6f, 1.5f), Radius = 1.6f };
        sparks = PartyLooks.Starburst(s.Object("Sparks", Object), Palette.Gold);
        sparks.Look = sparks.Look with { Speed = (8, 20), Life = (0.12f, 0.3f), Size = (0.05f, 0.12f) };
    }

    public void Throw()
    {
        if (chunks.OrNone() is { } broken && !RunView.DriverFlies)
        {
            Break(RearWheelDrive.WorldPos, broken);
            return;
        }
        var centre = Transform.Position + new Vector3(0, height, 0);
        foreach (var piece in pieces.Children)
        {
            var away = Maths.Normalise((piece.Position - centre) with { Z = 0 });
            piece.Get<Body>()?.AddForce(away * OutwardSpeed + SharedVelocity, ForceMode.VelocityChange);
        }
    }

    private void Break(Vector3 at, ParticleSystem broken)
    {
        at.Z = Transform.Position.Z;
        var part = 0f;
        foreach (var piece in pieces.Children)
        {
            if (piece.Get<Body>() is not { } body)
                continue;
            // Neighbouring pieces get different speeds, so that some pieces are still in view after the vehicle has passed through.
            part = (part + GoldenRatio) % 1;
            var offset = (piece.Position - at) with { Z = 0 };
            var speed = (BaseSpeed + ExtraSpeed * MathF.Exp(-offset.Length() / FadeDistance)) * Maths.Lerp(MinSpeedShare, 1, part);
            var away = Maths.Normalise(offset) * speed;
            body.AddForce(away + SharedVelocity + Vector3.UnitZ * (speed * ForwardShare), ForceMode.VelocityChange);
            body.Spin += Vector3.Cross(Vector3.UnitZ, away) * SpinPerSpeed;
        }
        Show(broken, at, ChunkCount);
        if (dust.OrNone() is { } puffs)
            Show(puffs, at, PuffCount);
        if (sparks.OrNone() is { } light)
            Show(light, at, SparkCount);

        static void Show(ParticleSystem system, Vector3 at, int count)
        {
            system.Transform.Position = at;
            system.Emit(count);
        }
    }
}
