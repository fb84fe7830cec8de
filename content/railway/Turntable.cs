/*
 * Draws a disc with a piece of track and keeps it at the angle of the current vehicle's
 * EnginePose. Put places it in the scene, and LateStep then copies the angle each time it runs.
 * Without a vehicle or pose, the angle is 0.
 */
namespace GameContent;

/// <summary>The turntable below a waiting locomotive. At the start of a run, the turntable and the locomotive turn together.</summary>
internal sealed class Turntable : Component
{
    private const float Radius = 4.1f;
    /// <summary>
    /// Distance from the middle to each rail, so half the track's width.
    /// </summary>
    private const float Gauge = 0.95f;

    private RearWheelDrive? _vehicle;
    private EnginePose? _engine;

    /// <param name="start">Where the locomotive waits.</param>
    public static void Put(SceneBuilder s, SceneObject track, Vector3 start) =>
        s.Put("Turntable", s.Shared("mesh turntable", Make), Paints.Matte, track, start + EnginePose.Coupling * Vector3.UnitZ)
            .Add<Turntable>();

    protected override void LateStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        // The pose is looked up only when the vehicle changes, so it must already be on the
        // vehicle by then.
        if (!ReferenceEquals(vehicle, _vehicle))
        {
            _vehicle = vehicle;
            _engine = vehicle.OrNone()?.Get<EnginePose>();
        }
        Transform.LocalEuler = new Vector3(0, _engine.OrNone()?.Waits ?? 0, 0);
    }

    private static Mesh Make()
    {
        const int stripes = 28;
        var mesh = new MeshBuilder(829) { Variation = 0.03f, Unseen = -Vector3.UnitY };
        mesh.Paint(Palette.SteelBlue)
            .Cylinder(new(0, -0.3f, 0), Radius, 0.32f, stripes)
            .Paint(Color.Hex("E8C58A"))
            .Cylinder(new(0, 0, 0), Radius - 0.45f, 0.05f, stripes);
        // Marks every second of the 28 sectors; an odd count would put two marks side by side.
        for (var i = 0; i < stripes; i += 2)
            mesh.Push()
                .Turn(0, i * 360f / stripes, 0)
                .Paint(Palette.Yellow)
                .Box(new(0, 0.02f, Radius - 0.22f), new(0.9f, 0.06f, 0.4f))
                .Pop();
        // Gives eight sleepers, the last at about 3.28.
        for (var z = -3.3f; z < 3.4f; z += 0.94f)
            mesh.Paint(Palette.Wood).Box(new(0, 0.06f, z), new(3, 0.06f, 0.42f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Steel).Box(new(side * Gauge, 0.11f, 0), new(0.2f, 0.08f, 2 * Radius - 0.5f));
        return mesh.Build("turntable");
    }
}
