/*
 * Gives level tests a started main scene with a drivable vehicle, to which they add their own
 * objects. The constructor assembles the scene and a car template, starts the flow and returns
 * only when the car is loaded, so Vehicle and Body can be used right away. Tests then usually call
 * Fly to set a known motion and Step to let time pass.
 */
using Game.Tests.Flow;
using Game.Tests.Vehicles;

namespace Game.Tests.Level;

/// <summary>The main scene with a vehicle on a large, flat ground.</summary>
internal sealed class LevelRun : IDisposable
{
    public LevelRun(
        Action<SceneBuilder>? build = null,
        Action<RearWheelDrive>? vehicle = null,
        MultiProjectTypeEnum edition = MultiProjectTypeEnum.Morvalt
    )
    {
        Flow = new FlowRun(
            edition,
            main: s =>
            {
                // The name must match the template Cars/Plain below, from which the vehicle is
                // loaded.
                s.Object("Roster").Add<NewCarCounterManager>().carParameters = [new() { name = "Plain", weight = 1000 }];
                s.Object("Parameters").Add<CarParameterManager>();
                // The box is 2 high and centred at -1, so its top, the ground, is at height 0.
                s.Object("Ground", at: new(0, -1, 0)).Add<BoxCollider>().Size = new(400, 2, 4000);
                build?.Invoke(s);
            },
            content: c => c.Template("Cars/Plain", s =>
            {
                var made = VehicleRun.Build(s);
                // Runs while the template is built, so components added here are already on the
                // car when it is loaded.
                vehicle?.Invoke(made);
            })).Start();
        Assert.True(Flow.Run.StepUntil(static () => NewCarCounterManager.Instance!.IsCarLoaded, 5));
    }

    public FlowRun Flow { get; }

    public ScriptedPointer Pointer => Flow.Run.Pointer;

    public RearWheelDrive Vehicle => NewCarCounterManager.Instance!.CarScript!;

    public Body Body => Vehicle.rigid;

    /// <summary>
    /// One step is a sixtieth of a second. Times are rounded to whole steps, so 0.02 s becomes one
    /// step.
    /// </summary>
    public void Step(double seconds) => Flow.Run.Step((int)Math.Round(seconds * 60));

    /// <summary>Sends the vehicle flying high above the ground, without gravity or drag.</summary>
    public LevelRun Fly(Vector3 velocity, float height = 300)
    {
        // A kinematic body would ignore the velocity set below.
        Body.Kinematic = false;
        Body.Constraints = 0;
        Body.UseGravity = false;
        Body.Drag = 0;
        Body.Position = new Vector3(0, height, 0);
        Body.Velocity = velocity;
        return this;
    }

    /// <summary>Adds a trigger volume.</summary>
    public static SceneObject AddVolume(SceneBuilder s, Vector3 at, Vector3 size)
    {
        var box = s.Object("Volume", at: at).Add<BoxCollider>();
        box.Size = size;
        box.IsTrigger = true;
        return box.Object;
    }

    public void Dispose() => Flow.Dispose();
}
