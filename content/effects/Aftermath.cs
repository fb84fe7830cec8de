namespace GameContent;

/// <summary>
/// Effects at the end of a run. After a win the driver lands on the roof of his vehicle and cheers. After a miss the vehicle steams, the
/// last pieces come down around it, and something else may land on its roof.
/// </summary>
internal sealed class Aftermath : Component
{
    /// <summary>
    /// The aftermath begins once a braking vehicle is slower than this, in metres per second. The vehicle still slides for a while.
    /// </summary>
    private const float NearlyStoppedSpeed = 28;

    /// <summary>Time until the splash of a vehicle that fell into the sea has come down, in seconds.</summary>
    private const float SplashTime = 0.55f;

    /// <summary>Time from the first hit until the driver is thrown out, in seconds.</summary>
    private const float ThrowOutTime = 0.1f;

    /// <summary>The last broken pieces start to fall this far above the vehicle, in metres.</summary>
    private const float PiecesHeight = 0.5f;

    /// <summary>
    /// The place on the vehicle from which steam rises. Steam from this place hides neither the target nor what has landed on the roof.
    /// </summary>
    private static readonly Vector3 SteamPlace = new(0.6f, 0.9f, -1.8f);

    /// <summary>Broken pieces lie this far above the ground, in metres. Otherwise, the road surface would cover them.</summary>
    private const float PiecesFloor = 0.18f;

    public ParticleSystem steam = null!;
    public ParticleSystem pieces = null!;

    /// <summary>The thing that lands on the vehicle's roof after a miss. If this is null, the driver lands there, as after a win.</summary>
    public RoofLanding? last;
    public RoofLanding driver = null!;

    /// <summary>Things that a vehicle throws up where it lands. Null in editions whose vehicles drive on after a landing.</summary>
    public FallenDebris? leftovers;

    private Ejection? _thrown;
    private Body? _steaming;
    private float _floatTime;
    private float _stopping;

    /// <param name="things">Things that may fall and lie around the vehicle. They suit the scenery.</param>
    public static void Build(SceneBuilder s, SceneObject scenery, Punchline? last, Heap[] things)
    {
        var aftermath = s.Object("Aftermath", scenery).Add<Aftermath>();
        aftermath.last = last?.Build(s, aftermath.Object);
        aftermath.driver = ThrownDriver.Build(s, aftermath.Object);
        if (CrashLanding.IsLast)
            aftermath.leftovers = aftermath.driver.around = FallenDebris.Build(s, aftermath.Object, things);
        aftermath.last.OrNone()?.around = aftermath.leftovers;
        aftermath.steam = SmokeLooks.WreckSteam(s.Object("Steam", aftermath.Object, default, new Vector3(-90, 0, 0)));
        // Turn the box that emits the pieces, so that they fall like rain.
        aftermath.pieces = DebrisLooks.LastPieces(s.Object("Pieces", aftermath.Object, default, new Vector3(90, 0, 0)));
    }

    protected override void FrameStep()
    {
        if (_steaming != null)
        {
            steam.Transform.Position = _steaming.Position + Vector3.Transform(SteamPlace, _steaming.Rotation);
            return;
        }
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true } vehicle)
            return;
        // Find the driver while he still sits in the vehicle. After the first hit, he is no longer part of it.
        if (_thrown == null)
            _thrown = vehicle.Below<Ejection>(inactive: true);
        _floatTime += vehicle.isOnWaterHit ? Time.Delta : 0;
        _stopping += vehicle.braking ? Time.Delta : 0;
        if (
            _thrown.OrNone() is { IsShown: true }
            || CameraMove.Instance is not { cameraState: CameraMove.State.finish }
                && _floatTime < SplashTime
                && !(_stopping > ThrowOutTime && vehicle.Rigid.Velocity.Length() < NearlyStoppedSpeed)
        )
            return;
        var isDown = vehicle.braking || vehicle.isOnWaterHit;
        // After a win, wait until the vehicle has landed. The last camera view may begin while it still flies.
        if (GameManager.win && !isDown)
            return;
        if (isDown)
            EndOnRoof(vehicle);
        Enabled = !(GameManager.win || vehicle.isOnWaterHit || Search.First<Wading>()?.Holds(vehicle.Rigid.Position) == true);
        if (!Enabled)
            return;
        var body = _steaming = vehicle.Rigid;
        var cameraPosition = Camera.Main?.Transform.Position ?? body.Position;
        // Let most pieces fall between the vehicle and the camera, where the ground would otherwise be bare.
        pieces.Transform.Position = Vector3.Lerp(body.Position, cameraPosition, 0.35f) with { Y = body.Position.Y + PiecesHeight };
        // The vehicle still slides. The pieces slide along and stay where it stops.
        pieces.Carried = body.Velocity with { Y = 0 };
        // Stops the smoke of wheels that still spin.
        foreach (var smoke in vehicle.AllBelow<ParticleSystem>())
            smoke.Rate = 0;
        pieces.Floor = new Surroundings().GroundBelow(body.Position + Vector3.UnitY) + PiecesFloor;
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
        // Let the driver land on top of the vehicle. On a motorbike he does so only after a win, and only if the edition doesn't show
        // another winner.
        else if (_thrown != null && (GameManager.win ? Search.First<WinnersDouble>() is null : !_thrown.isAstride))
        {
            driver.Below<ThrownDriver>(inactive: true)!.Replace(_thrown.Object);
            driver.FallOn(vehicle);
        }
    }
}
