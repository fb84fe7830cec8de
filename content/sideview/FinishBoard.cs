namespace GameContent;

/// <summary>A round target as high as a house behind the flag pole. Its blocks fly apart when the car comes there.</summary>
internal sealed class FinishBoard : Component
{
    private const float Block = 2.6f;
    private const int Half = 3;
    private const float Middle = 10.3f;

    /// <summary>Degrees: it looks toward who comes, and to the eye beside him.</summary>
    private const float Turn = 76;

    // Metres a second, outward and up.
    private const float Blast = 2.2f;
    private const float Rise = 9;

    private const float Gravity = 13;

    /// <summary>Of a block: as large as before they would hide what has burst it.</summary>
    private const float Piece = 0.55f;

    /// <summary>Nearer to the eye a block would hide the car.</summary>
    private const float Behind = 2.5f;

    /// <summary>From its heart outward.</summary>
    private static readonly Color[] Red = [Palette.Yellow, Palette.CarRed, Palette.White, Palette.CarRed];

    /// <summary>Before these one sees red cars as well as blue ones.</summary>
    public static readonly Color[] Bright = [Palette.CarRed, Palette.White, Palette.Yellow, Palette.White];

    /// <summary>Metres from the eye within which it has its true size: from a ramp it would be a dot.</summary>
    private const float Near = 45;

    /// <summary>Of its size: it may be folded up.</summary>
    public float stands = 1;

    /// <summary>Metres above its place, on longer legs.</summary>
    public float rise;

    private SceneObject _whole = null!, _legs = null!;
    private Transform[] _blocks = [];
    private Vector3[] _speeds = [];
    private float _ground;
    private bool _flies;

    /// <param name="size">Of the largest one.</param>
    /// <param name="rings">From its heart outward; none: red ones.</param>
    public static FinishBoard Put(SceneBuilder s, Vector3 foot, float size = 1, Color[]? rings = null)
    {
        rings ??= Red;
        var place = s.Object(
            "FinishBoard",
            at: foot + new Vector3(0, size * Middle, 0),
            euler: new Vector3(0, Turn, 0),
            scale: new Vector3(size)
        );
        var board = place.Add<FinishBoard>();
        board._ground = foot.Y;
        board._whole = s.Put("Whole", s.Shared($"mesh finish board {rings[0]}", () => Whole(rings)), Paints.Matte, place);
        board._legs = s.Put(
            "Legs",
            s.Shared("mesh finish board legs", static () => AddLegs(new MeshBuilder { Variation = 0 }, 0, 1).Build("finish board legs")),
            Paints.Matte,
            board._whole,
            new Vector3(0, -Middle, 0)
        );
        board._legs.SetActive(false);
        var blocks = new List<Transform>();
        foreach (var (at, ring) in Cells())
        {
            var block = s.Put(
                    "Block",
                    s.Shared(
                        $"mesh finish block {rings[ring]}",
                        () => AddBlock(new MeshBuilder(446) { Variation = 0 }, default, rings[ring]).Build("finish block")
                    ),
                    Paints.Matte,
                    place,
                    at
                )
                .WithoutShadow();
            block.SetActive(false);
            blocks.Add(block.Transform);
        }
        board._blocks = [.. blocks];
        return board;
    }

    private static IEnumerable<(Vector3 At, int Ring)> Cells()
    {
        for (var row = -Half; row <= Half; row++)
            for (var column = -Half; column <= Half; column++)
                if (new Vector2(row, column).Length() is < Half + 0.4f and var far)
                    yield return (new Vector3(column, row, 0) * Block, (int)MathF.Round(far));
    }

    private static MeshBuilder AddBlock(MeshBuilder mesh, Vector3 at, Color paint) =>
        mesh.Paint(paint).Box(at, new Vector3(Block * 0.97f, Block * 0.97f, 0.8f), 0.12f);

    private static Mesh Whole(Color[] rings)
    {
        var mesh = new MeshBuilder(445) { Variation = 0.02f };
        foreach (var (at, ring) in Cells())
            AddBlock(mesh, at, rings[ring]);
        return AddLegs(mesh, 0.5f, Middle + 1).Build("finish board");
    }

    private static MeshBuilder AddLegs(MeshBuilder mesh, float top, float length)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.SteelBlue).Box(new(side * 2.2f, top - length / 2, 0.7f), new(0.4f, length, 0.4f));
        return mesh;
    }

    /// <param name="car">What comes first flies first.</param>
    public void Break(Vector3 car)
    {
        if (_flies)
            return;
        _flies = true;
        _whole.SetActive(false);
        _speeds = new Vector3[_blocks.Length];
        for (var i = 0; i < _blocks.Length; i++)
        {
            if (_blocks[i].Position.Z < Behind)
                continue;
            _blocks[i].Object.SetActive(true);
            _blocks[i].LocalScale = new Vector3(Piece);
            var away = _blocks[i].Position - car;
            _speeds[i] = new Vector3(
                Chance.Range(1f, 8f),
                Rise * Chance.Range(0.5f, 1.2f) + away.Y * 0.4f,
                Math.Abs(away.Z) * Blast * 0.5f + Chance.Range(1f, 5f)
            );
        }
    }

    protected override void LateStep()
    {
        if (_flies || Camera.Main is not { } camera)
            return;
        var growth = stands * LargeFromAfar.Growth(Vector3.Distance(camera.Transform.Position, Transform.Position), Near, 0.5f);
        _whole.SetActive(stands > 0);
        _whole.Transform.LocalScale = new Vector3(growth);
        _whole.Transform.LocalPosition = new Vector3(0, Middle * (growth - 1), 0);
        _legs.SetActive(rise > 0);
        if (rise == 0)
            return;
        var size = Transform.Scale.Y;
        Transform.Position = Transform.Position with { Y = _ground + size * Middle + rise };
        _legs.Transform.LocalScale = new Vector3(1, rise / (size * growth), 1);
    }

    protected override void FrameStep()
    {
        if (!_flies)
            return;
        for (var i = 0; i < _blocks.Length; i++)
        {
            var block = _blocks[i];
            if (_speeds[i] == default)
                continue;
            _speeds[i].Y -= Gravity * Time.Delta;
            block.Position += _speeds[i] * Time.Delta;
            block.LocalEuler += new Vector3(_speeds[i].Z, 0, -_speeds[i].X) * (40 * Time.Delta);
            if (block.Position.Y > _ground + Transform.Scale.Y * Block / 2)
                continue;
            _speeds[i] = default;
            block.Object.SetActive(block.Position.Z > Behind);
        }
    }
}
