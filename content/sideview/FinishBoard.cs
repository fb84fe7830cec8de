namespace GameContent;

/// <summary>A round target behind the flag pole, as high as a house. Its blocks fly apart when the car arrives.</summary>
internal sealed class FinishBoard : Component
{
    private const float BlockSize = 2.6f;

    /// <summary>Number of blocks from the middle of the round target to its rim.</summary>
    private const int HalfBlocks = 3;

    /// <summary>Height of the target's middle above the ground, in metres.</summary>
    private const float MiddleHeight = 10.3f;

    /// <summary>Rotation of the target, in degrees. The target faces the approaching car and the camera beside the car.</summary>
    private const float Yaw = 76;

    /// <summary>Sideways speed of the blocks that fly apart, in metres per second for each metre from the car.</summary>
    private const float SidewaysBlast = 2.2f;

    /// <summary>Upward speed of the blocks that fly apart, in metres per second.</summary>
    private const float UpwardBlast = 9;

    private const float Gravity = 13;

    /// <summary>Scale of the blocks that fly apart. They shrink, because otherwise they would hide the car.</summary>
    private const float FlyingBlockScale = 0.55f;

    /// <summary>Flying blocks with a smaller z position than this are not shown, because they would hide the car.</summary>
    private const float MinBlockDepth = 2.5f;

    /// <summary>Colours of the rings of a red target, from the middle outward.</summary>
    private static readonly Color[] RedRings = [Palette.Yellow, Palette.CarRed, Palette.White, Palette.CarRed];

    /// <summary>Colours of the target's rings from the middle outward. Both red and blue cars stand out against them.</summary>
    public static readonly Color[] BrightRings = [Palette.CarRed, Palette.White, Palette.Yellow, Palette.White];

    /// <summary>
    /// Up to this distance from the camera the target has its true size, in metres. Farther away the target is enlarged, because it would
    /// look like a dot from the ramp.
    /// </summary>
    private const float TrueSizeDistance = 45;

    /// <summary>How far the target is unfolded, from 0 (folded up) to 1 (full size).</summary>
    public float unfolded = 1;

    /// <summary>How far the target is raised by making its legs longer, in metres.</summary>
    public float rise;

    private SceneObject _whole = null!, _legs = null!;
    private Transform[] _blocks = [];
    private Vector3[] _speeds = [];
    private float _ground;
    private bool _flies;

    /// <param name="size">Scale of the board. 1 is the size of the board at a flag pole.</param>
    /// <param name="rings">Colours from the middle outward. Null uses the red rings.</param>
    public static FinishBoard Put(SceneBuilder s, Vector3 foot, float size = 1, Color[]? rings = null)
    {
        rings ??= RedRings;
        var place = s.Object(
            "FinishBoard",
            at: foot + new Vector3(0, size * MiddleHeight, 0),
            euler: new Vector3(0, Yaw, 0),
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
            new Vector3(0, -MiddleHeight, 0)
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
        for (var row = -HalfBlocks; row <= HalfBlocks; row++)
            for (var column = -HalfBlocks; column <= HalfBlocks; column++)
                if (new Vector2(row, column).Length() is < HalfBlocks + 0.4f and var distance)
                    yield return (new Vector3(column, row, 0) * BlockSize, (int)MathF.Round(distance));
    }

    private static MeshBuilder AddBlock(MeshBuilder mesh, Vector3 at, Color paint) =>
        mesh.Paint(paint).Box(at, new Vector3(BlockSize * 0.97f, BlockSize * 0.97f, 0.8f), 0.12f);

    private static Mesh Whole(Color[] rings)
    {
        var mesh = new MeshBuilder(445) { Variation = 0.02f };
        foreach (var (at, ring) in Cells())
            AddBlock(mesh, at, rings[ring]);
        return AddLegs(mesh, 0.5f, MiddleHeight + 1).Build("finish board");
    }

    private static MeshBuilder AddLegs(MeshBuilder mesh, float top, float length)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.SteelBlue).Box(new(side * 2.2f, top - length / 2, 0.7f), new(0.4f, length, 0.4f));
        return mesh;
    }

    /// <param name="car">The car's position. The farther a block is from it, the faster that block flies outward.</param>
    public void Break(Vector3 car)
    {
        if (_flies)
            return;
        _flies = true;
        _whole.SetActive(false);
        _speeds = new Vector3[_blocks.Length];
        for (var i = 0; i < _blocks.Length; i++)
        {
            if (_blocks[i].Position.Z < MinBlockDepth)
                continue;
            _blocks[i].Object.SetActive(true);
            _blocks[i].LocalScale = new Vector3(FlyingBlockScale);
            var away = _blocks[i].Position - car;
            _speeds[i] = new Vector3(
                Chance.Range(1f, 8f),
                UpwardBlast * Chance.Range(0.5f, 1.2f) + away.Y * 0.4f,
                Math.Abs(away.Z) * SidewaysBlast * 0.5f + Chance.Range(1f, 5f)
            );
        }
    }

    protected override void LateStep()
    {
        if (_flies || Camera.Main is not { } camera)
            return;
        var growth = unfolded * LargeFromAfar.Growth(
            Vector3.Distance(camera.Transform.Position, Transform.Position),
            TrueSizeDistance,
            0.5f
        );
        _whole.SetActive(unfolded > 0);
        _whole.Transform.LocalScale = new Vector3(growth);
        _whole.Transform.LocalPosition = new Vector3(0, MiddleHeight * (growth - 1), 0);
        _legs.SetActive(rise > 0);
        if (rise == 0)
            return;
        var size = Transform.Scale.Y;
        Transform.Position = Transform.Position with { Y = _ground + size * MiddleHeight + rise };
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
            if (block.Position.Y > _ground + Transform.Scale.Y * BlockSize / 2)
                continue;
            _speeds[i] = default;
            block.Object.SetActive(block.Position.Z > MinBlockDepth);
        }
    }
}
