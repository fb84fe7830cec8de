/*
 * Sets up a running game with a drivable box on four wheels, for tests that need a vehicle under
 * physics. The constructor starts the game, loads parameters, ground and vehicle, and then
 * initialises and selects the vehicle. Start or JumpInAir then sets it going, and Step advances
 * the game in seconds. Dispose has to run at the end, because it resets the shared gameplay flag
 * and fails the test if the run recorded failures.
 */
namespace Game.Tests.Vehicles;

/// <summary>Starts one edition of the game with a simple vehicle on level ground. The vehicle is already selected.</summary>
internal sealed class VehicleRun : IDisposable
{
    public const float AuthoredDrag = 0.25f;

    private readonly GameRun _run;

    public VehicleRun(MultiProjectTypeEnum edition = MultiProjectTypeEnum.Morvalt, Action<SceneBuilder, RearWheelDrive>? build = null)
    {
        // These flags are static and outlive a run, so values left by an earlier test would leak
        // into this one.
        GameManager.inGameplay = GameManager.wasInGameplay = GameManager.win = GameManager.liveOps = false;
        _run = FreshRun.Start(
            new RunOptions
            {
                Content =
                [
                    c =>
                        c.Asset(
                            MultiProjectTypeConfig.configName,
                            () => DataAsset.Create<MultiProjectTypeConfig>(a => a.projectType = edition)
                        ),
                ],
            }
        );
        RearWheelDrive? made = null;
        _run.Load(s =>
        {
            s.Object("Parameters").Add<CarParameterManager>().minParameters = new()
            {
                frictionSlip = 0.4f,
                frictionValue = 1,
                torque = 300,
                accelerationBoost = 2,
                flyingBoost = 10,
                flyingBoostTime = 1,
                startTimeScale = 1,
            };
            var ground = s.Object("Ground", at: new(0, -1, 0)).Add<BoxCollider>();
            // The box is centred at y = -1 and 2 high, so its top lies at y = 0 and positions read
            // as heights above ground.
            ground.Size = new(400, 2, 4000);
            made = Build(s);
            // The caller's part runs while the scene is still being built, before the first frame
            // and before Init.
            build?.Invoke(s, made);
        });
        Vehicle = made!;
        _run.Step();
        Vehicle.Init(new CarSettings());
        Vehicle.SelectCar();
    }

    public RearWheelDrive Vehicle { get; }

    public GameRun Run => _run;

    public ScriptedPointer Pointer => _run.Pointer;

    public VehicleRun Start()
    {
        GameManager.inGameplay = true;
        Vehicle.GameplayStart();
        return this;
    }

    /// <summary>Starts a jump high above the ground, so that the vehicle touches nothing for a while.</summary>
    public VehicleRun JumpInAir(float height = 500)
    {
        Vehicle.SetParameters(CarParameterManager.Instance!.currentParameters);
        Vehicle.rigid.Position = new Vector3(0, height, 0);
        _run.Step(3);
        Vehicle.Jump();
        return this;
    }

    /// <summary>
    /// Counts 60 frames to a second and takes the nearest whole number: 0.2 seconds gives 12
    /// frames.
    /// </summary>
    public void Step(double seconds) => _run.Step((int)Math.Round(seconds * 60));

    public void Dispose()
    {
        // Read before the run is disposed and checked last, so that a failed check can't skip the
        // cleanup.
        var failures = _run.Failures;
        _run.Dispose();
        GameManager.inGameplay = false;
        Assert.Empty(failures);
    }

    /// <summary>Builds a box on four wheels.</summary>
    public static RearWheelDrive Build(SceneBuilder s)
    {
        var root = s.Object("Vehicle", at: new(0, 0.6f, 0));
        root.Layer = RearWheelDrive.CarLayerValue;
        var body = root.Add<Body>();
        body.Drag = AuthoredDrag;
        var hull = s.Object("Hull", root);
        // The collider sits on the hull and not on the root, so the hull needs the vehicle's layer
        // too.
        hull.Layer = root.Layer;
        hull.Add<BoxCollider>().Size = new Vector3(1.6f, 0.6f, 3.6f);
        foreach (var place in (Vector3[])[new(-0.8f, 0, 1.2f), new(0.8f, 0, 1.2f), new(-0.8f, 0, -1.2f), new(0.8f, 0, -1.2f)])
            s.Object("Wheel", root, place).Add<WheelCollider>();
        return root.Add<RearWheelDrive>();
    }
}
