namespace GameContent;

/// <summary>
/// A ring that shows the gap in a chain of sea mines. It is green while the boat is on course for it, and speeds up boats that pass through
/// it.
/// </summary>
internal sealed class GapRing : Component
{
    private const int Coins = 80;

    /// <summary>
    /// Scale of all rings behind the next one. They are smaller than the next ring, so that players see at once which ring is next.
    /// </summary>
    private const float LaterScale = 0.5f;

    /// <summary>
    /// The scale of the ring at the end of a tunnel. It is smaller than the ring at the beginning, so that both rings together look like
    /// one tunnel.
    /// </summary>
    private const float TunnelEndScale = 0.8f;

    /// <summary>How much a ring's scale changes per second.</summary>
    private const float GrowthRate = 2.5f;

    public bool endsTunnel;

    private AirThrow _pass = null!;
    private CoinsTriggerAdd _gain = null!;
    private SceneObject _lit = null!;
    private Transform _place = null!;
    private float _size;

    /// <summary>Visible size of the chain's mines, from 0 to 1. They are hidden until the boat comes near.</summary>
    private float _mines;
    private SeaMine[] _chain = [];
    private Transform[] _links = [];

    /// <param name="strength">How strongly the ring throws a boat forward, as a fraction of the usual strength of rings.</param>
    /// <param name="tunnel">
    /// Distance to a second ring behind this one, in metres. 0 if there is no second ring. Rails connect the two rings, and players don't
    /// have to steer between them.
    /// </param>
    public static GapRing Put(SceneBuilder s, SceneObject chain, float strength, float tunnel = 0)
    {
        var ring = chain.Add<GapRing>();
        var place = s.Object("Ring", chain);
        var rim = s.Put("Rim", AirThings.PaleRing, Paints.Shining, place);
        ring._place = place.Transform;
        if (tunnel > 0)
            s.Put("Rails", Rails(tunnel), Paints.Shining, place).WithoutShadow();
        ring._pass = place.Add<AirThrow>();
        ring._pass.strength = strength;
        ring._pass.AddRing(s, rim, Palette.Pink, AirRing.Radius);
        ring._pass.AddRush(s, Palette.Cyan, AirRing.Radius);
        // Don't enlarge the ring in the distance: it would hide the mines around it.
        place.Get<RingLook>()!.farSize = 1;
        ring._lit = s.Put("Lit", AirThings.LitRing(0.56f), Paints.Shining, rim, size: 1.04f).WithoutShadow();
        ring._lit.SetActive(false);
        ring._gain = place.Add<CoinsTriggerAdd>();
        ring._gain.pointsToAdd = new PointsRange(Coins, Coins);
        ring._gain.Enabled = false;
        return ring;
    }

    private static Mesh Rails(float length) => ContentStore.Shared($"mesh tunnel rails {length}", () =>
    {
        const int rails = 6;
        var mesh = new MeshBuilder { Variation = 0 }.Paint(Color.White.WithAlpha(0));
        for (var i = 0; i < rails; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / rails);
            var at = new Vector3(cos, sin, 0) * AirRing.Radius;
            mesh.Rod(at, at * TunnelEndScale + new Vector3(0, 0, length), 0.2f, 5);
        }
        return mesh.Build("tunnel rails");
    });

    protected override void OnFirstFrame()
    {
        _chain = [.. AllBelow<SeaMine>()];
        _links = Array.FindAll(Transform.Children, static part => part.Object.Name == MineChain.Links);
        ShowMines(0);
    }

    public void Light(bool leads) => _lit.SetActive(leads);

    /// <param name="before">The number of rings that come before this one.</param>
    /// <param name="isNear">Whether the mines are visible. Mines far away would hide the target.</param>
    public void Grow(int before, bool isNear)
    {
        var mines = Maths.MoveTowards(_mines, isNear ? 1 : 0, GrowthRate * Time.Delta);
        if (mines != _mines)
            ShowMines(_mines = mines);
        var size =
            before <= 0 ? 1
            : before > 1 ? 0
            : endsTunnel ? TunnelEndScale
            : LaterScale;
        _size = Maths.MoveTowards(_size, size, GrowthRate * Time.Delta);
        _place.Object.SetActive(_size > 0);
        _place.LocalScale = new Vector3(_size);
    }

    private void ShowMines(float part)
    {
        foreach (var mine in _chain)
            mine.Grow(part);
        foreach (var links in _links)
            links.LocalScale = new Vector3(1, part, 1);
    }

    public void ThrowOn(Body boat)
    {
        _gain.AddPoints(Transform.Position);
        _pass.Throw(boat);
    }
}
