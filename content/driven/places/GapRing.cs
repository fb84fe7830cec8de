namespace GameContent;

/// <summary>
/// Hangs between the mines of a chain, and is all that there is to aim at. It turns green while the finger leads through it, and
/// throws on who comes through.
/// </summary>
internal sealed class GapRing : Component
{
    /// <summary>Coins.</summary>
    private const int Worth = 80;

    /// <summary>Of its size, as long as another one comes first: of several behind each other one sees at once which is next.</summary>
    private const float Later = 0.5f;

    /// <summary>The same of one that ends a tunnel: both are seen as one.</summary>
    private const float TunnelEnd = 0.8f;

    /// <summary>Of its size, each second.</summary>
    private const float Growing = 2.5f;

    /// <summary>It ends a tunnel.</summary>
    public bool follows;

    private AirThrow _pass = null!;
    private CoinsTriggerAdd _gain = null!;
    private SceneObject _lit = null!;
    private Transform _place = null!;
    private float _size, _mines;
    private SeaMine[] _chain = [];
    private Transform[] _links = [];

    /// <param name="strength">Of what a ring does that hangs alone.</param>
    /// <param name="tunnel">Metres to one right behind it, to which rails lead: between the two nobody turns up or down; 0: none
    /// is there.</param>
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
        // Larger, it would hide the mines around it.
        place.Get<RingLook>()!.farSize = 1;
        ring._lit = s.Put("Lit", AirThings.LitRing(0.56f), Paints.Shining, rim, size: 1.04f).WithoutShadow();
        ring._lit.SetActive(false);
        ring._gain = place.Add<CoinsTriggerAdd>();
        ring._gain.pointsToAdd = new PointsRange(Worth, Worth);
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
            mesh.Rod(at, at * TunnelEnd + new Vector3(0, 0, length), 0.2f, 5);
        }
        return mesh.Build("tunnel rails");
    });

    protected override void OnFirstFrame()
    {
        _chain = [.. AllBelow<SeaMine>()];
        _links = Array.FindAll(Transform.Children, static part => part.Object.Name == MineChain.Links);
        Unroll(0);
    }

    public void Light(bool leads) => _lit.SetActive(leads);

    /// <param name="before">Rings that are still to be passed before it.</param>
    /// <param name="isNear">Its mines are seen: those far behind would stand before the target.</param>
    public void Grow(int before, bool isNear)
    {
        var mines = Maths.MoveTowards(_mines, isNear ? 1 : 0, Growing * Time.Delta);
        if (mines != _mines)
            Unroll(_mines = mines);
        _size = Maths.MoveTowards(_size, before <= 0 ? 1 : before > 1 ? 0 : follows ? TunnelEnd : Later, Growing * Time.Delta);
        _place.Object.SetActive(_size > 0);
        _place.LocalScale = new Vector3(_size);
    }

    private void Unroll(float part)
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
