namespace GameContent;

/// <summary>
/// Drones or birds behind the hero while his jump is shown from the front. They show players that the hero fights drones, or feeds birds.
/// </summary>
internal sealed class Pursuers : Component
{
    /// <summary>Position of the pursuers relative to the hero when the shot begins, in metres. They come closer.</summary>
    private static readonly Vector3 StartOffset = new(0.5f, 1.2f, -6.6f);

    /// <summary>Position of the pursuers relative to the hero one second after the shot has begun, in metres.</summary>
    private static readonly Vector3 EndOffset = new(0.4f, 1.3f, -5);

    private const float Size = 0.4f;

    /// <summary>Positions in a pack of drones, relative to the first one, in metres. The farther ones look smaller.</summary>
    private static readonly Vector3[] Drones = [default, new(-5.1f, 5.3f, -4.5f), new(0.8f, 5.6f, -4.5f)];

    /// <summary>
    /// Positions in a pack of birds, in metres. The hero's wings fill the frame from corner to corner. The birds are above and below the
    /// wings, where they are visible.
    /// </summary>
    private static readonly Vector3[] Fledglings = [new(-3.4f, 3.2f, 0), new(1.4f, 0.2f, -0.5f), new(-0.8f, 5.6f, -3)];

    private SceneObject _pack = null!;
    private JumpCloseup? _front;
    private float _time;

    public static void PutDrones(SceneBuilder s, SceneObject scenery) => Put(s, scenery, Drones, Drone.PutModel);

    public static void PutFledglings(SceneBuilder s, SceneObject scenery) => Put(s, scenery, Fledglings, EagleNest.PutFledgling);

    /// <param name="putOne">Builds one member of the pack. Its arguments are the scene, the parent, the position and the size.</param>
    private static void Put(
        SceneBuilder s,
        SceneObject scenery,
        Vector3[] pack,
        Func<SceneBuilder, SceneObject, Vector3, float, SceneObject> putOne
    )
    {
        var hunter = s.Object("Hunter", scenery, default, new Vector3(0, 170, 0)).Add<Pursuers>();
        hunter._pack = s.Object("Pack", hunter.Object);
        foreach (var place in pack)
        {
            var swing = putOne(s, hunter._pack, place with { X = -place.X, Z = -place.Z }, Size).Add<Swaying>();
            swing.reach = new Vector3(0.2f, 0.2f, 0);
            swing.period = 1.6f;
            swing.phase = place.Y;
        }
        hunter._pack.SetActive(false);
    }

    protected override void OnFirstFrame() => _front = CameraMove.Instance?.Get<JumpCloseup>();

    // `JumpCloseup` has run by now, so its `IsShown` is up to date.
    protected override void LateStep()
    {
        var isSeen = _front.OrNone() is { IsShown: true };
        _pack.SetActive(isSeen);
        _time = isSeen ? _time + Time.Delta : 0;
        if (isSeen)
            Transform.Position = _front!.Place + Maths.Lerp(StartOffset, EndOffset, _time);
    }
}
