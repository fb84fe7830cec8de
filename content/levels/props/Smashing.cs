namespace GameContent;

/// <summary>What a prop does beside falling when it is hit: pieces of it fly, dust rises, and it is thrown up and aside.</summary>
internal sealed class Smashing : Component
{
    // Metres a second, so that props fly beside the vehicle: not under it, and not before what it flies to.
    private const float LeastUpward = 1.5f;
    private const float MostUpward = 5;
    private const float LeastAside = 3;
    private const float MostAside = 9;

    private const int Puffs = 2;

    /// <summary>Metres above the ground on which pieces lie.</summary>
    private const float Lying = 0.05f;

    /// <summary>The share of the vehicle's speed with which pieces fly on, or they would be left behind unseen.</summary>
    private const float Along = 0.8f;

    /// <summary>Kilograms. A heavier vehicle ploughs on, a lighter one is stopped sooner.</summary>
    private const float UsualMass = 1000;

    /// <summary>Metres a second. Who is slower leaves as much as at that speed, and comes to rest among what he smashes.</summary>
    private const float LeastPace = 45;

    /// <summary>Metres a second. Who is slower slides to a halt, nearly at once.</summary>
    private const float Crawl = 7;

    /// <summary>The share of such a speed that one more thing leaves.</summary>
    private const float LastShare = 0.7f;

    /// <summary>Radians a second by which the vehicle turns then toward what it has met.</summary>
    private const float LastTurn = 1.1f;

    /// <summary>Metres a second upward. Who comes down hard would bounce over all that stands there.</summary>
    private const float MostHop = 0.8f;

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
        var along = (NewCarCounterManager.Instance?.CarScript.OrNone()?.Rigid.Velocity ?? Vector3.Zero) with { Y = 0 } * Along;
        pieces.Floor = pieces.Transform.Parent!.Position.Y + Lying;
        Show(pieces, place, along, pieceCount);
        Show(dust, place, along, Puffs);
        SlowDown();
        if (Get<Body>() is { } body)
            body.Velocity += new Vector3(
                Math.Sign(place.X - RearWheelDrive.WorldPos.X) * Chance.Range(LeastAside, MostAside),
                Chance.Range(LeastUpward, MostUpward),
                0
            );
    }

    private void SlowDown()
    {
        if (drag == 0 || NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        var body = vehicle.Rigid;
        var speed = body.Velocity.Length();
        var after = speed - drag * Math.Max(speed, LeastPace) * UsualMass / body.Mass;
        if (after < Crawl)
        {
            after = Math.Min(speed, Crawl) * LastShare;
            body.Spin += new Vector3(0, Math.Sign(Transform.Position.X - body.Position.X) * LastTurn, 0);
        }
        var left = after / Math.Max(speed, 0.01f);
        body.Velocity = new Vector3(body.Velocity.X * left, Math.Min(body.Velocity.Y, MostHop), body.Velocity.Z * left);
    }

    private static void Show(ParticleSystem system, Vector3 at, Vector3 along, int count)
    {
        system.Transform.Position = at;
        system.Carried = along;
        system.Emit(count);
    }
}
