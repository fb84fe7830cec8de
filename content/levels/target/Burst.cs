namespace GameContent;

/// <summary>Throws the pieces of a target apart, out of the way of the vehicle and of the camera behind it.</summary>
internal sealed class Burst : Component
{
    private const float Outwards = 13;

    private static readonly Vector3 Along = new(0, 3, 9);

    // Where a vehicle breaks it, in metres a second: time is slow then, and the blow is to be seen at once. What is farther off
    // than so many metres hardly flies, and falls.
    private const float Least = 9;
    private const float Most = 20;
    private const float Near = 4;

    /// <summary>Of that, how much they fly on with the vehicle.</summary>
    private const float With = 0.8f;

    /// <summary>Radians a second for each metre a second.</summary>
    private const float Tumble = 0.5f;

    // Of that speed, and what leads from piece to piece all over the range between.
    private const float Slowest = 0.25f;
    private const float Golden = 0.618f;

    private const int Sparks = 45;
    private const int Chunks = 50;
    private const int Puffs = 16;

    /// <summary>Each of its children has a body.</summary>
    public Transform pieces = null!;

    /// <summary>Where the blow lands, above the target's foot.</summary>
    public float height = 1;

    /// <summary>What breaks off where a vehicle hits it; none: it always bursts from its middle.</summary>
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
            piece.Get<Body>()?.AddForce(away * Outwards + Along, ForceMode.VelocityChange);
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
            // No two neighbours fly alike: some are still there when the vehicle has come out of them.
            part = (part + Golden) % 1;
            var off = (piece.Position - at) with { Z = 0 };
            var speed = (Least + Most * MathF.Exp(-off.Length() / Near)) * Maths.Lerp(Slowest, 1, part);
            var away = Maths.Normalise(off) * speed;
            body.AddForce(away + Along + Vector3.UnitZ * (speed * With), ForceMode.VelocityChange);
            body.Spin += Vector3.Cross(Vector3.UnitZ, away) * Tumble;
        }
        Show(broken, at, Chunks);
        if (dust.OrNone() is { } puffs)
            Show(puffs, at, Puffs);
        if (sparks.OrNone() is { } light)
            Show(light, at, Sparks);

        static void Show(ParticleSystem system, Vector3 at, int count)
        {
            system.Transform.Position = at;
            system.Emit(count);
        }
    }
}
