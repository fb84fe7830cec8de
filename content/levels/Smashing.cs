namespace GameContent;

/// <summary>What a prop does beside falling when it is hit: pieces of it fly, dust rises, and it is thrown up and aside.</summary>
internal sealed class Smashing : Component
{
    // Metres a second, so that props fly beside the vehicle and not under it.
    private const float LeastUpward = 2;
    private const float MostUpward = 7;
    private const float MostAside = 4;

    private const int Puffs = 2;

    /// <summary>Kilograms. A heavier vehicle ploughs on, a lighter one is stopped sooner.</summary>
    private const float UsualMass = 1000;

    /// <summary>Metres a second. Who is slower leaves as much as at that speed, and comes to rest among what he smashes.</summary>
    private const float LeastPace = 45;

    /// <summary>Metres a second. Nobody wants to see the end of that.</summary>
    private const float Crawl = 6;

    public ParticleSystem pieces = null!;
    public ParticleSystem dust = null!;
    public int pieceCount;

    /// <summary>The share of its speed that the vehicle leaves here.</summary>
    public float drag;

    /// <summary>Dark on the ground where it stood; none below what stands on others.</summary>
    public SceneObject? shade;

    public void Smash()
    {
        shade.OrNone()?.SetActive(false);
        var place = Transform.Position;
        Show(pieces, place, pieceCount);
        Show(dust, place, Puffs);
        SlowDown();
        if (Get<Body>() is { } body)
            body.Velocity += new Vector3(
                Math.Sign(place.X - RearWheelDrive.WorldPos.X) * Chance.Range(0, MostAside), Chance.Range(LeastUpward, MostUpward), 0);
    }

    private void SlowDown()
    {
        if (drag == 0 || NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        var body = vehicle.Rigid;
        var speed = body.Velocity.Length();
        var after = speed - drag * Math.Max(speed, LeastPace) * UsualMass / body.Mass;
        var left = after > Crawl ? after / speed : 0;
        body.Velocity *= new Vector3(left, 1, left);
    }

    private static void Show(ParticleSystem system, Vector3 at, int count)
    {
        system.Transform.Position = at;
        system.Emit(count);
    }
}
