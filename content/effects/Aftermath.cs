namespace GameContent;

/// <summary>
/// When a vehicle has come to rest, one thing more comes down, on its roof: after a win its driver, who cheers. Without a win it
/// steams, and the last pieces come down around it.
/// </summary>
internal sealed class Aftermath : Component
{
    /// <summary>Metres a second.</summary>
    private const float Slow = 28;

    /// <summary>Seconds in the sea, until its splash has come down.</summary>
    private const float Splash = 0.55f;

    /// <summary>Seconds after the first blow, until its driver is thrown out.</summary>
    private const float Blow = 0.1f;

    /// <summary>Metres above the vehicle.</summary>
    private const float Above = 0.5f;

    /// <summary>On the vehicle, where its steam hides neither what has come down on it nor the target.</summary>
    private static readonly Vector3 AtTail = new(0.6f, 0.9f, -1.8f);

    /// <summary>Metres above the ground on which they lie, and the roads on it.</summary>
    private const float Lying = 0.18f;

    public ParticleSystem steam = null!;
    public ParticleSystem pieces = null!;

    /// <summary>What comes down on who has missed; none: his driver, as after a win.</summary>
    public RoofLanding? last;
    public RoofLanding driver = null!;

    /// <summary>None in games in which somebody goes on after it.</summary>
    public Leftovers? leftovers;

    private Ejection? _thrown;
    private Body? _steaming;
    private float _afloat;
    private float _stopping;

    /// <param name="things">What belongs to the place.</param>
    public static void Build(SceneBuilder s, SceneObject scenery, Punchline? last, Heap[] things)
    {
        var aftermath = s.Object("Aftermath", scenery).Add<Aftermath>();
        aftermath.last = last?.Build(s, aftermath.Object);
        aftermath.driver = ThrownDriver.Build(s, aftermath.Object);
        if (SpinOut.IsLast)
            aftermath.leftovers = aftermath.driver.around = Leftovers.Build(s, aftermath.Object, things);
        aftermath.last.OrNone()?.around = aftermath.leftovers;
        aftermath.steam = SmokeLooks.WreckSteam(s.Object("Steam", aftermath.Object, default, new Vector3(-90, 0, 0)));
        // Their box lies on its back, as rain does.
        aftermath.pieces = DebrisLooks.LastPieces(s.Object("Pieces", aftermath.Object, default, new Vector3(90, 0, 0)));
    }

    protected override void FrameStep()
    {
        if (_steaming != null)
        {
            steam.Transform.Position = _steaming.Position + Vector3.Transform(AtTail, _steaming.Rotation);
            return;
        }
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true } vehicle)
            return;
        // Until the first blow he sits in it.
        if (_thrown == null)
            _thrown = vehicle.Below<Ejection>(inactive: true);
        _afloat += vehicle.isOnWaterHit ? Time.Delta : 0;
        _stopping += vehicle.braking ? Time.Delta : 0;
        if (
            _thrown.OrNone() is { IsShown: true }
            || CameraMove.Instance is not { cameraState: CameraMove.State.finish }
                && _afloat < Splash
                && !(_stopping > Blow && vehicle.Rigid.Velocity.Length() < Slow)
        )
            return;
        var isDown = vehicle.braking || vehicle.isOnWaterHit;
        // The picture of a winner may be the last one while he still flies.
        if (GameManager.win && !isDown)
            return;
        if (isDown)
            EndOnRoof(vehicle);
        Enabled = !(GameManager.win || vehicle.isOnWaterHit || Search.First<Wading>()?.Holds(vehicle.Rigid.Position) == true);
        if (!Enabled)
            return;
        var body = _steaming = vehicle.Rigid;
        var eye = Camera.Main?.Transform.Position ?? body.Position;
        // Most of them between the vehicle and the eye, where there is only ground.
        pieces.Transform.Position = Vector3.Lerp(body.Position, eye, 0.35f) with { Y = body.Position.Y + Above };
        // It still slides: they come down where it stops.
        pieces.Carried = body.Velocity with { Y = 0 };
        // Its wheels may still spin.
        foreach (var smoke in vehicle.AllBelow<ParticleSystem>())
            smoke.Rate = 0;
        pieces.Floor = new Surroundings().GroundBelow(body.Position + Vector3.UnitY) + Lying;
        steam.Play();
        pieces.Play();
        leftovers.OrNone()?.FallBefore(vehicle);
    }

    private void EndOnRoof(RearWheelDrive vehicle)
    {
        if (!GameManager.win && last != null)
        {
            last.FallOn(vehicle);
        }
        // A bike has no roof: who has lost it sits on the ground.
        else if (_thrown != null && (GameManager.win || !_thrown.isAstride))
        {
            driver.Below<ThrownDriver>(inactive: true)!.Replace(_thrown.Object);
            driver.FallOn(vehicle);
        }
    }
}
