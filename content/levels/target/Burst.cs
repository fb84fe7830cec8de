namespace GameContent;

/// <summary>Throws the pieces of a target apart, out of the way of the vehicle and of the camera behind it.</summary>
internal sealed class Burst : Component
{
    /// <summary>Force at the centre of the explosion, in newtons for each kilogram of a piece.</summary>
    private const float Force = 1900;

    /// <summary>Pieces farther than this from the centre of the explosion only fall, in metres.</summary>
    private const float Radius = 16;

    /// <summary>Distance of the explosion's centre in front of the target, in metres. It makes the pieces also fly forward.</summary>
    private const float BeforeTarget = 2;

    /// <summary>The explosion lifts the pieces as if its centre were this much lower, in metres.</summary>
    private const float Lift = 1;

    private const int SparkCount = 45;
    private const int ChunkCount = 50;
    private const int PuffCount = 16;

    /// <summary>Parent of the pieces. Each child has a body.</summary>
    public Transform pieces = null!;

    /// <summary>Height of the point from which the pieces fly apart, in metres above the target's lower edge.</summary>
    public float height = 1;

    /// <summary>Debris of a target that bursts where the vehicle hits it. Null if the target always bursts from its middle.</summary>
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

    /// <summary>Adds the sound of breaking tiles. Landmarks don't need it, because they have sounds of their own.</summary>
    public void AddTileSound() => Object.Add<AudioSource>().Clip = GameSounds.Clip("tiles", BreakSounds.Tiles);

    public void Throw()
    {
        if (Get<AudioSource>() is { } sound)
        {
            sound.Mute = !SfxManager.AudioEnabled;
            sound.Play();
        }
        var isHitByVehicle = chunks != null && !RunView.DriverFlies;
        var centre = isHitByVehicle
            ? RearWheelDrive.WorldPos with { Z = Transform.Position.Z }
            : Transform.Position + new Vector3(0, height, 0);
        foreach (var piece in pieces.Children)
            if (piece.Get<Body>() is { } body)
                body.AddExplosion(Force * body.Mass, centre - Vector3.UnitZ * BeforeTarget, Radius, Lift);
        if (!isHitByVehicle)
            return;
        Show(chunks, centre, ChunkCount);
        Show(dust, centre, PuffCount);
        Show(sparks, centre, SparkCount);
    }

    private static void Show(ParticleSystem? system, Vector3 at, int count)
    {
        if (system.OrNone() is not { } particles)
            return;
        particles.Transform.Position = at;
        particles.Emit(count);
    }
}
