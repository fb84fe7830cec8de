namespace GameContent;

/// <summary>
/// Who is after a hero as long as his leap is seen from the front: one sees at once whom he is up against, or for whom he flies.
/// </summary>
internal sealed class Hunter : Component
{
    /// <summary>Metres from him, at first and after a second: it comes nearer.</summary>
    private static readonly Vector3 First = new(0.5f, 1.2f, -6.6f), Then = new(0.4f, 1.3f, -5);

    private const float Size = 0.4f;

    /// <summary>Others come after it: metres from it, farther than it as they are seen smaller.</summary>
    private static readonly Vector3[] Drones = [default, new(-5.1f, 5.3f, -4.5f), new(0.8f, 5.6f, -4.5f)];

    /// <summary>The same around wings that reach from one corner of the picture to the other.</summary>
    private static readonly Vector3[] Fledglings = [new(-3.4f, 3.2f, 0), new(1.4f, 0.2f, -0.5f), new(-0.8f, 5.6f, -3)];

    private SceneObject _pack = null!;
    private LeapFront? _front;
    private float _time;

    public static void PutDrones(SceneBuilder s, SceneObject scenery) => Put(s, scenery, Drones, Drone.PutModel);

    public static void PutFledglings(SceneBuilder s, SceneObject scenery) => Put(s, scenery, Fledglings, EagleNest.PutFledgling);

    /// <param name="putOne">In a parent, at a place, in a size.</param>
    private static void Put(
        SceneBuilder s,
        SceneObject scenery,
        Vector3[] pack,
        Func<SceneBuilder, SceneObject, Vector3, float, SceneObject> putOne
    )
    {
        var hunter = s.Object("Hunter", scenery, default, new Vector3(0, 170, 0)).Add<Hunter>();
        hunter._pack = s.Object("Pack", hunter.Object);
        foreach (var place in pack)
        {
            var swing = putOne(s, hunter._pack, place with { X = -place.X, Z = -place.Z }, Size).Add<Swaying>();
            swing.way = new Vector3(0.2f, 0.2f, 0);
            swing.period = 1.6f;
            swing.phase = place.Y;
        }
        hunter._pack.SetActive(false);
    }

    protected override void OnFirstFrame() => _front = CameraMove.Instance?.Get<LeapFront>();

    // The camera tells before that what it shows.
    protected override void LateStep()
    {
        var isSeen = _front.OrNone() is { IsShown: true };
        _pack.SetActive(isSeen);
        _time = isSeen ? _time + Time.Delta : 0;
        if (isSeen)
            Transform.Position = _front!.Place + Maths.Lerp(First, Then, _time);
    }
}
