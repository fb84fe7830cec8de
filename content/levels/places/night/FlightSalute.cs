namespace GameContent;

/// <summary>
/// Fireworks beside the target during a flight at night. They move along with the camera, so that the vehicle never flies into
/// them.
/// </summary>
internal sealed class FlightSalute : Component
{
    /// <summary>Distance from the camera to the fireworks, in metres.</summary>
    private const float CameraDistance = 60;

    /// <summary>Time from one rocket to the next, in seconds.</summary>
    private const float Interval = 0.3f;

    private const int Sparks = 60;

    /// <summary>
    /// Positions of the fireworks on the screen, relative to the target. 1 is half the frame's width or height. The sky is empty in these
    /// places.
    /// </summary>
    private static readonly Vector2[] Places = [new(-0.85f, 0.12f), new(0.6f, 0.4f), new(-0.5f, 0.44f)];

    private static readonly Color[] Colors = [Palette.Cyan, Palette.Yellow, Palette.Pink];

    /// <summary>
    /// The target, if it is a landmark such as a building and not a disc. The fireworks then go on while a vehicle rolls toward it.
    /// </summary>
    public Transform? landmark;

    /// <summary>Distance from the camera to the landmark at which the fireworks stop, in metres.</summary>
    private const float StopDistance = 45;

    private readonly ParticleSystem[] _rockets = new ParticleSystem[Places.Length];
    private float _time;
    private int _next;

    /// <param name="landmark">The target, if it is a landmark such as a building, or null if it is a disc.</param>
    public static void Build(SceneBuilder s, SceneObject? landmark = null)
    {
        var salute = s.Object("FlightSalute").Add<FlightSalute>();
        salute.landmark = landmark?.Transform;
        for (var i = 0; i < Places.Length; i++)
        {
            var rocket = salute._rockets[i] = PartyLooks.Starburst(s.Object("Rocket", salute.Object), Colors[i]);
            rocket.IsLocal = true;
            rocket.PlayOnActivation = false;
            rocket.Look = rocket.Look with { Size = (0.35f, 0.6f), Speed = (15, 28), Life = (0.5f, 0.9f), Stretch = 0.22f, Gravity = 0.1f };
        }
    }

    protected override void LateStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript is not { afterJump: true } car
            || Camera.Main is not { Transform: { Forward.Z: > 0 } place } camera
            || Middle(car, camera) is not { } middle
        )
            return;
        for (var i = 0; i < Places.Length; i++)
            _rockets[i].Transform.Position = place.Position + camera.DirectionTo(2 * middle - Vector2.One + Places[i]) * CameraDistance;
        _time += Time.Delta;
        if (_time < Interval)
            return;
        _time = 0;
        _rockets[_next].Emit(Sparks);
        _next = (_next + 1) % Places.Length;
    }

    /// <summary>The target's position on the screen, or null if the vehicle isn't on its way to the target any more.</summary>
    private Vector2? Middle(RearWheelDrive car, Camera camera)
    {
        if (landmark.OrNone() is not { } place)
            return car.afterFirstHit ? null : TargetOutline.InPicture(camera)?.Middle;
        var at = camera.WorldToViewport(place.ToWorld(new Vector3(0, Bullseye.Middle, 0)));
        return GameManager.inGameplay && at.Z > StopDistance ? new Vector2(at.X, at.Y) : null;
    }
}
