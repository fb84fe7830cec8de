namespace GameContent;

/// <summary>What a place has for a target in place of a disc on balloons: as large, and in pieces that fly apart.</summary>
/// <param name="AddPieces">Around the middle, each with <see cref="Put"/>.</param>
internal sealed record Landmark(Action<SceneBuilder, SceneObject> AddPieces)
{
    private const float PieceMass = 6;

    /// <summary>Of what flies out of it.</summary>
    public const string InsideName = "Inside";

    /// <summary>Of what holds it.</summary>
    public const string HolderName = "Holder";

    /// <summary>What holds them, seen from the target's foot. It stays, and is in nobody's way.</summary>
    public Mesh? Stand { get; init; }

    /// <summary>It grows with what it holds.</summary>
    public bool StandGrows { get; init; }

    /// <summary>The text that is called out when it is hit.</summary>
    public string Shout { get; init; } = "boom";

    public ClipType Sound { get; init; } = ClipType.wallCement;

    /// <summary>What flies out of it.</summary>
    public Func<SceneObject, ParticleSystem>? Inside { get; init; }

    /// <summary>From afar it is seen larger than it is: a glance finds it.</summary>
    public bool GrowsAfar { get; init; } = true;

    /// <summary>Metres within which it has its true size then.</summary>
    public float TrueWithin { get; init; } = LargeFromAfar.Near;

    /// <summary>See <see cref="LargeFromAfar.raised"/>.</summary>
    public float RaisedAtFirst { get; init; }

    /// <summary>See <see cref="ClearView.isWholeUntilHit"/>.</summary>
    public bool IsWholeUntilHit { get; init; }

    /// <returns>The pieces.</returns>
    public SceneObject Build(SceneBuilder s, SceneObject target, SceneTarget hit)
    {
        var pieces = s.Object("Pieces", target, new Vector3(0, Bullseye.Middle, 0));
        AddPieces(s, pieces);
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

    /// <summary>It stands still until the target lets it go.</summary>
    /// <param name="mesh">Around its own middle.</param>
    public static void Put(SceneBuilder s, SceneObject pieces, Mesh mesh, Vector3 at, Vector3 euler = default, Material? paint = null)
    {
        var piece = s.Put(mesh.Name, mesh, paint ?? Paints.Matte, pieces, at, euler);
        piece.Add<MeshCollider>().Mesh = mesh;
        piece.Add<Body>().Mass = PieceMass;
    }
}
