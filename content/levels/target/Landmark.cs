namespace GameContent;

/// <summary>
/// A target that suits its surroundings, such as a building, instead of a disc on balloons. It is as large as the disc and bursts
/// into pieces.
/// </summary>
/// <param name="AddPieces">Adds the pieces around the target's middle, each with <see cref="Put"/>.</param>
internal sealed record Landmark(Action<SceneBuilder, SceneObject> AddPieces)
{
    private const float PieceMass = 6;

    /// <summary>Name of the scene object that holds the particles of <see cref="Inside"/>.</summary>
    public const string InsideName = "Inside";

    /// <summary>Name of the scene object that holds the <see cref="Stand"/>.</summary>
    public const string HolderName = "Holder";

    /// <summary>
    /// The stand below the pieces. Its origin is at the target's foot. The stand has no collider and stays in place after the hit.
    /// </summary>
    public Mesh? Stand { get; init; }

    /// <summary>Whether the stand is drawn larger from a distance, together with the target's pieces.</summary>
    public bool StandGrows { get; init; }

    /// <summary>Key of the text that appears when the landmark is hit.</summary>
    public string Shout { get; init; } = "boom";

    public ClipType Sound { get; init; } = ClipType.wallCement;

    /// <summary>Makes the particles that fly out when the landmark is hit.</summary>
    public Func<SceneObject, ParticleSystem>? Inside { get; init; }

    /// <summary>Whether the landmark is drawn larger from a distance, so that players find it at a glance.</summary>
    public bool GrowsAfar { get; init; } = true;

    /// <summary>Within this distance of the camera, the landmark is drawn in its true size, in metres.</summary>
    public float TrueWithin { get; init; } = LargeFromAfar.Near;

    /// <summary>How much higher the landmark is drawn before a run, in metres. It moves down to its real place as the run begins.</summary>
    public float RaisedAtFirst { get; init; }

    /// <summary>Whether all pieces stay visible until the landmark is hit, even if they hide the vehicle.</summary>
    public bool IsWholeUntilHit { get; init; }

    /// <summary>
    /// A part that stands out beyond the shape of a disc, relative to the target's middle. Vehicles that touch it hit the target, too.
    /// </summary>
    public Bounds? BeyondDisc { get; init; }

    /// <returns>The parent object of the landmark's pieces.</returns>
    public SceneObject Build(SceneBuilder s, SceneObject target, SceneTarget hit)
    {
        var pieces = s.Object("Pieces", target, new Vector3(0, Bullseye.Middle, 0));
        AddPieces(s, pieces);
        if (BeyondDisc is { } part)
            target.AddZone(part.Center + pieces.Transform.LocalPosition, part.Size);
        var view = pieces.Add<ClearView>();
        view.bySize = true;
        view.isWholeUntilHit = IsWholeUntilHit;
        if (GrowsAfar)
            LargeFromAfar.PutFor(s, target, pieces, TrueWithin, RaisedAtFirst);
        if (Stand != null)
            AddStand(s, target, Stand);
        hit.OnHitEvent.Bind(pieces, static (_, sound) => SfxManager.Instance?.PlaySound(sound), Sound);
        hit.OnHitEvent.Bind(pieces, static (_, shout) => Search.First<TargetTitle>()?.Say(shout), Shout);
        if (Inside?.Invoke(s.Object(InsideName, target, new Vector3(0, Bullseye.Middle, 0))) is { } inside)
            hit.OnHitEvent.Bind(inside, static burst => burst.Play());
        return pieces;
    }

    private void AddStand(SceneBuilder s, SceneObject target, Mesh stand)
    {
        var foot = new Vector3(0, Bullseye.Foot, 0);
        var holder = s.Object(HolderName, target, foot);
        s.Put("Stand", stand, Paints.Matte, holder, -foot);
        if (StandGrows)
            holder.Add<LargeFromAfar>().near = TrueWithin;
    }

    /// <summary>Adds one piece. It stays in place until the target bursts.</summary>
    /// <param name="mesh">The piece's mesh, with its own middle as the origin.</param>
    public static void Put(SceneBuilder s, SceneObject pieces, Mesh mesh, Vector3 at, Vector3 euler = default, Material? paint = null)
    {
        var piece = s.Put(mesh.Name, mesh, paint ?? Paints.Matte, pieces, at, euler);
        piece.Add<MeshCollider>().Mesh = mesh;
        piece.Add<Body>().Mass = PieceMass;
    }
}
