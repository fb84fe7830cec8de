namespace GameContent;

/// <summary>
/// By night rockets burst in the sky beside the target, one after the other, for as long as somebody flies there. They travel
/// along: he would soon be among them.
/// </summary>
internal sealed class FlightSalute : Component
{
    /// <summary>Metres from the eye.</summary>
    private const float Away = 60;

    /// <summary>Seconds from one to the next.</summary>
    private const float Pause = 0.3f;

    private const int Sparks = 60;

    /// <summary>From the middle of the target, in halves of the picture: in the free sky beside it.</summary>
    private static readonly Vector2[] Places = [new(-0.85f, 0.12f), new(0.6f, 0.4f), new(-0.5f, 0.44f)];

    private static readonly Color[] Colors = [Palette.Cyan, Palette.Yellow, Palette.Pink];

    /// <summary>A target that is no disc: whoever rolls to it is greeted, too, until he is there.</summary>
    public Transform? landmark;

    /// <summary>Metres from the eye to the landmark within which no more rockets burst.</summary>
    private const float There = 45;

    private readonly ParticleSystem[] _rockets = new ParticleSystem[Places.Length];
    private float _time;
    private int _next;

    /// <param name="landmark">See <see cref="FlightSalute.landmark"/>.</param>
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
            || Camera.Main is not { Transform: { Forward.Z: > 0 } eye } camera
            || Middle(car, camera) is not { } middle
        )
            return;
        for (var i = 0; i < Places.Length; i++)
            _rockets[i].Transform.Position = eye.Position + camera.DirectionTo(2 * middle - Vector2.One + Places[i]) * Away;
        _time += Time.Delta;
        if (_time < Pause)
            return;
        _time = 0;
        _rockets[_next].Emit(Sparks);
        _next = (_next + 1) % Places.Length;
    }

    /// <summary>Of the target in the picture, while there is one to fly to.</summary>
    private Vector2? Middle(RearWheelDrive car, Camera camera)
    {
        if (landmark.OrNone() is not { } place)
            return car.afterFirstHit ? null : TargetOutline.InPicture(camera)?.Middle;
        var at = camera.WorldToViewport(place.ToWorld(new Vector3(0, Bullseye.Middle, 0)));
        return GameManager.inGameplay && at.Z > There ? new Vector2(at.X, at.Y) : null;
    }
}
