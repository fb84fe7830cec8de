namespace GameContent;

/// <summary>
/// Ground on the way that a leap may lead over twice: who comes down there stays on his wheels, and his flight goes on from its
/// end.
/// </summary>
internal sealed class LandingGround : Component
{
    // Radians a second each second, toward standing upright.
    private const float Righting = 60;
    private const float Calm = 6;

    /// <summary>The share of his speed that somebody loses there in a second at most, however he comes down.</summary>
    private const float Loss = 0.03f;

    /// <summary>Above it, and to each side.</summary>
    private const float Room = 9;

    /// <summary>Metres a second squared: the fast ones are to come down there, too, and not to fly over it.</summary>
    private const float Pull = 18;

    /// <summary>Metres a second ahead.</summary>
    public float most;

    /// <summary>The share of his speed that everybody loses there in a second, in the air, too.</summary>
    public float drag;

    private float _pace;

    /// <param name="solid">As physics sees it.</param>
    public static LandingGround Put(
        SceneBuilder s,
        SceneObject ground,
        Mesh solid,
        float from,
        float to,
        float width,
        float top,
        float most = float.PositiveInfinity
    )
    {
        ground.Add<MeshCollider>().Mesh = solid;
        var zone = s.Object("Soft", ground, new Vector3(0, (top + Room) / 2, (from + to) / 2));
        zone.AddZone(new Vector3(width + Room, top + Room, to - from));
        zone.Add<UndestroyTrigger>();
        var soft = zone.Add<LandingGround>();
        soft.most = most;
        return soft;
    }

    /// <summary>Somebody has driven over what costs him that share of his speed.</summary>
    public void Slow(float share) => _pace *= 1 - share;

    protected override void PhysicsStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript
            is not { afterJump: true, braking: false, undestroyableSemafor: > 0, Rigid.Kinematic: false } vehicle
        )
            return;
        ProudLanding.Right(vehicle, Righting, Calm);
        var speed = vehicle.Rigid.Velocity;
        _pace = Math.Min(Math.Max(speed.Z, _pace * (1 - Loss * Time.Delta)) * (1 - drag * Time.Delta), most);
        vehicle.Rigid.Velocity = new Vector3(speed.X, speed.Y - (vehicle.IsGrounded() ? 0 : Pull * Time.Delta), _pace);
    }
}
