namespace GameContent;

/// <summary>
/// Old planks over a gorge. Behind whoever comes by they fall, and all at once when he stops; before him holes open, now on
/// one side and now on the other.
/// </summary>
internal sealed class HangingBridge : Component
{
    private const float Width = 17;
    private const float Deck = 6;
    private const float Lip = 9.5f;

    // Metres: of a piece, of the end that rises, and from the vehicle to the piece that falls next.
    private const float Piece = 6;
    private const float Rising = 44;
    private const float Behind = 5;

    /// <summary>Metres a second: who is faster loses it on the planks.</summary>
    private const float Fastest = 120;

    /// <summary>Metres a second. Who is slower has come to a stop.</summary>
    private const float Slow = 22;

    /// <summary>Seconds before somebody comes to it that a hole opens.</summary>
    private const float Warning = 1.1f;

    /// <summary>Metres over the middle to which it reaches.</summary>
    private const float Edge = 1.5f;

    // Who drives over one jumps, in metres a second, and loses that share of his speed.
    private const float Jolt = 4;
    private const float Loss = 0.06f;

    private const float Gravity = 16;

    /// <summary>Seconds; then a piece is far below.</summary>
    private const float Falling = 2.6f;

    private static readonly Color[] Planks = [Color.Hex("B9824E"), Color.Hex("A87242"), Color.Hex("C99560")];
    private static readonly Color Rope = Color.Hex("F2DDA8");

    /// <summary>From one end to the other, always the left half and the right one.</summary>
    public Transform[] halves = [];

    public LandingGround ground = null!;
    public ParticleSystem splinters = null!;

    /// <summary>By the number of its first piece, and its side: -1 or 1.</summary>
    public List<(int Piece, int Side)> holes = [];

    private float[] _fallen = [];
    private float[] _spin = [];
    private int _next;
    private int _opened;
    private int _passed;

    /// <param name="holes">Metres from the bridge's beginning, and the side.</param>
    public static void Put(SceneBuilder s, SceneObject scenery, float from, float to, params ReadOnlySpan<(float Z, int Side)> holes)
    {
        var count = (int)((to - from) / Piece);
        var bridge = s.Object("Bridge", scenery, new Vector3(0, 0, from));
        var line = new Vector3[count + 1];
        for (var i = 0; i <= count; i++)
            line[i] = new Vector3(0, HeightAt(i * Piece, count * Piece), i * Piece);
        var solid = s.Shared($"mesh bridge ground {count}", () => new MeshBuilder().Ribbon(line, Width + 6).Build("bridge ground"));
        var breaking = bridge.Add<HangingBridge>();
        breaking.ground = LandingGround.Put(s, s.Object("Deck", bridge), solid, 0, count * Piece, Width + 6, Lip, Fastest);
        breaking.splinters = DebrisLooks.Splinters(s.Object("Splinters", bridge), Planks);
        foreach (var (z, side) in holes)
            breaking.holes.Add(((int)(z / Piece), side));
        breaking.halves = new Transform[count * 2];
        for (var i = 0; i < breaking.halves.Length; i++)
        {
            var a = line[i / 2];
            var b = line[i / 2 + 1];
            var side = i % 2 * 2 - 1;
            breaking.halves[i] = s.Put(
                "Planks",
                s.Shared($"mesh planks {side} {i / 2 % 3}", () => Look(i / 2 % 3, side)),
                Paints.Matte,
                bridge,
                (a + b) / 2
            ).Transform;
            breaking.halves[i].LocalRotation = Maths.LookRotation(b - a);
        }
    }

    private static float HeightAt(float z, float length)
    {
        var way = Maths.Clamp01((z - length + Rising) / Rising);
        return Maths.Lerp(Deck, Lip, way * way);
    }

    private static Mesh Look(int kind, int side) => new MeshBuilder((ulong)(2801 + kind)) { Variation = 0.05f }.Build("planks", mesh =>
    {
        for (var i = 0; i < 5; i++)
            mesh.Paint(Planks[(i * 2 + kind) % 3])
                .Box(new(side * Width / 4, -0.2f, (i - 2) * 1.2f), new(Width / 2 + (i * 5 + kind) % 3 * 0.5f, 0.35f, 1.02f));
        mesh.Paint(Planks[1]).Beam(new(side * Width / 2, -0.6f, 0), new(side * Width / 2, 2.6f, 0), 0.5f);
        mesh.Paint(Rope)
            .Beam(new(side * Width / 2, 2.3f, -Piece / 2), new(side * Width / 2, 2.3f, Piece / 2), 0.26f)
            .Beam(new(side * Width / 2, 1.2f, -Piece / 2), new(side * Width / 2, 1.2f, Piece / 2), 0.2f);
        mesh.Paint(Planks[2]).Beam(new(side * Width * 0.3f, -0.6f, -Piece / 2), new(side * Width * 0.3f, -0.6f, Piece / 2), 0.6f);
    });

    protected override void OnFirstFrame() => (_fallen, _spin) = (new float[halves.Length], new float[halves.Length]);

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: var body } vehicle)
            return;
        var at = body.Position.Z - Transform.Position.Z;
        OpenHoles(vehicle, body, at);
        if (vehicle.braking && body.Velocity.Z < Slow && at < halves.Length / 2 * Piece)
        {
            at = float.PositiveInfinity;
            ground.Object.SetActive(false);
        }
        for (; _next < halves.Length && _next / 2 * Piece < at - Behind; _next++)
            Break(_next);
        for (var i = 0; i < halves.Length; i++)
            if (_fallen[i] is > 0 and < Falling)
                Fall(i);
    }

    private void OpenHoles(RearWheelDrive vehicle, Body body, float at)
    {
        if (_opened < holes.Count && holes[_opened].Piece * Piece - at < Warning * body.Velocity.Z)
        {
            var (piece, side) = holes[_opened++];
            for (var i = 0; i < 3; i++)
                Break((piece + i) * 2 + (side + 1) / 2);
            Throw(halves[piece * 2].Position + new Vector3(side * Width / 4, 1, Piece));
        }
        if (_passed == _opened || at < (holes[_passed].Piece + 1) * Piece)
            return;
        var hole = holes[_passed++];
        if (body.Position.X * hole.Side < -Edge || vehicle.braking || !vehicle.IsGrounded())
            return;
        ground.Slow(Loss);
        body.Velocity = body.Velocity with { Y = Jolt, Z = body.Velocity.Z * (1 - Loss) };
        SfxManager.Instance?.PlaySound(ClipType.hitbyCar);
        Throw(body.Position);
    }

    private void Throw(Vector3 at)
    {
        SfxManager.Instance?.PlaySound(ClipType.woodBreak1);
        splinters.Transform.Position = at;
        splinters.Emit(40);
    }

    private void Break(int half)
    {
        if (_fallen[half] > 0)
            return;
        _fallen[half] = 0.01f;
        _spin[half] = Chance.Range(-80f, 80f);
    }

    private void Fall(int half)
    {
        var before = _fallen[half];
        var now = _fallen[half] += Time.Delta;
        halves[half].LocalPosition -= new Vector3(0, Gravity / 2 * (now * now - before * before), 0);
        halves[half].LocalRotation = Maths.FromEuler(_spin[half] * now, 0, (half % 2 * 2 - 1) * -40 * now);
        if (now >= Falling)
            halves[half].Object.SetActive(false);
    }
}
