namespace GameContent;

/// <summary>
/// Adds effects to a prop that is hit: fragments fly, dust rises, the prop is thrown up and sideways, and the vehicle loses some
/// speed.
/// </summary>
internal sealed class Smashing : Component
{
    /// <summary>Smallest upward speed at which props are thrown, in metres per second.</summary>
    private const float MinUpward = 1.5f;

    /// <summary>Largest upward speed at which props are thrown, in metres per second.</summary>
    private const float MaxUpward = 5;

    /// <summary>
    /// Smallest sideways speed at which props are thrown, in metres per second. It keeps them from getting under the vehicle and from
    /// hiding what is ahead.
    /// </summary>
    private const float MinSideways = 3;

    /// <summary>Largest sideways speed at which props are thrown, in metres per second.</summary>
    private const float MaxSideways = 9;

    private const int PuffCount = 2;

    /// <summary>Height at which fragments come to rest, in metres above the ground.</summary>
    private const float RestHeight = 0.05f;

    /// <summary>
    /// Share of the vehicle's speed that fragments get. Without it, they would fall behind the vehicle at once, out of the frame.
    /// </summary>
    private const float SpeedShare = 0.8f;

    /// <summary>
    /// Weight of a vehicle that loses exactly the share of speed given by <see cref="drag"/>, in kilograms. Heavier vehicles lose less
    /// speed, lighter ones more.
    /// </summary>
    private const float ReferenceMass = 1000;

    /// <summary>
    /// For vehicles slower than this, the loss of speed is calculated as if they were this fast, in metres per second. So slow vehicles
    /// soon come to rest among the heaps.
    /// </summary>
    private const float MinDragSpeed = 45;

    /// <summary>Speed below which a vehicle stops almost at once, in metres per second.</summary>
    private const float StoppingSpeed = 7;

    /// <summary>A vehicle that has nearly stopped keeps this share of its speed with each further hit.</summary>
    private const float KeptWhenSlow = 0.7f;

    /// <summary>Spin that a slow vehicle gets toward the prop that it has hit, in radians per second.</summary>
    private const float SpinWhenSlow = 1.1f;

    /// <summary>
    /// Maximum upward speed of a vehicle after it has hit a prop, in metres per second. Otherwise it would bounce over all the other
    /// heaps.
    /// </summary>
    private const float MaxUpwardAfterHit = 0.8f;

    public ParticleSystem pieces = null!;
    public ParticleSystem dust = null!;
    public int pieceCount;

    /// <summary>Share of its speed that the vehicle loses when it hits this prop.</summary>
    public float drag;

    /// <summary>The soft shadow under the prop, which is hidden after the hit. Null for props that stand on others.</summary>
    public SceneObject? shade;

    public void Smash()
    {
        shade.OrNone()?.SetActive(false);
        var place = Transform.Position;
        var along = (NewCarCounterManager.Instance?.CarScript.OrNone()?.Rigid.Velocity ?? Vector3.Zero) with { Y = 0 } * SpeedShare;
        pieces.Floor = pieces.Transform.Parent!.Position.Y + RestHeight;
        Show(pieces, place, along, pieceCount);
        Show(dust, place, along, PuffCount);
        SlowDown();
        if (Get<Body>() is { } body)
            body.Velocity += new Vector3(
                Math.Sign(place.X - RearWheelDrive.WorldPos.X) * Chance.Range(MinSideways, MaxSideways),
                Chance.Range(MinUpward, MaxUpward),
                0
            );
    }

    private void SlowDown()
    {
        if (drag == 0 || NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        var body = vehicle.Rigid;
        var speed = body.Velocity.Length();
        var after = speed - drag * Math.Max(speed, MinDragSpeed) * ReferenceMass / body.Mass;
        if (after < StoppingSpeed)
        {
            after = Math.Min(speed, StoppingSpeed) * KeptWhenSlow;
            body.Spin += new Vector3(0, Math.Sign(Transform.Position.X - body.Position.X) * SpinWhenSlow, 0);
        }
        var left = after / Math.Max(speed, 0.01f);
        body.Velocity = new Vector3(body.Velocity.X * left, Math.Min(body.Velocity.Y, MaxUpwardAfterHit), body.Velocity.Z * left);
    }

    private static void Show(ParticleSystem system, Vector3 at, Vector3 along, int count)
    {
        system.Transform.Position = at;
        system.Carried = along;
        system.Emit(count);
    }
}
