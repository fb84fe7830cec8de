namespace GameContent;

/// <summary>
/// A bridge of old planks over a gorge. The planks behind the vehicle fall down one after the other. If the vehicle stops, all planks fall
/// at once. Ahead of the vehicle, holes open on the left or right.
/// </summary>
internal sealed class HangingBridge : Component
{
    private const float Width = 17;

    /// <summary>Width of the surface on which vehicles land, in metres. It is a little wider than the bridge.</summary>
    private const float GroundWidth = Width + 6;

    private const float DeckHeight = 6;
    private const float LipHeight = 8.6f;

    /// <summary>Length of one piece of the bridge, in metres.</summary>
    private const float Piece = 6;

    /// <summary>Length of the bridge's rising end, in metres.</summary>
    private const float RampLength = 44;

    /// <summary>Pieces of the bridge start to fall when the vehicle is this far past them, in metres.</summary>
    private const float BreakDistance = 5;

    /// <summary>When a braking vehicle is slower than this, in metres per second, the whole bridge collapses.</summary>
    private const float StopSpeed = 22;

    /// <summary>Time between the opening of a hole and the vehicle's arrival, in seconds.</summary>
    private const float WarningTime = 1.1f;

    /// <summary>Each hole covers one half of the bridge and this much of the other half, in metres.</summary>
    private const float HoleOverlap = 1.5f;

    /// <summary>Forward speed that a vehicle loses at a hole, as a fraction.</summary>
    private const float SpeedLoss = 0.06f;

    private const float Gravity = 16;

    /// <summary>Time until a falling piece is removed, in seconds.</summary>
    private const float FallTime = 2.6f;

    private static readonly Color[] Planks = [Color.Hex("B9824E"), Color.Hex("A87242"), Color.Hex("C99560")];
    private static readonly Color Rope = Color.Hex("F2DDA8");

    /// <summary>The pieces of the bridge from one end to the other. Each piece has a left half and a right half, in this order.</summary>
    public Transform[] halves = [];

    /// <summary>The zone around the bridge. Vehicles that land in this zone aren't wrecked.</summary>
    public SceneObject ground = null!;
    public ParticleSystem splinters = null!;

    /// <summary>Holes in the bridge: the index of the first missing piece, and the side (-1 is left, 1 is right).</summary>
    public List<(int Piece, int Side)> holes = [];

    /// <summary>The triggers that slow down the vehicle, one for each hole.</summary>
    public List<SlowDownTrigger> bumps = [];

    /// <summary>Whether the vehicle has fallen into the gorge beside the bridge.</summary>
    public bool WasMissed { get; private set; }

    private float[] _fallTimes = [];
    private float[] _spin = [];
    private int _next;
    private int _opened;
    private int _passed;

    /// <param name="holes">Holes in the bridge: the distance of each from the beginning of the bridge, and its side.</param>
    public static void Put(SceneBuilder s, SceneObject scenery, float from, float to, params ReadOnlySpan<(float Z, int Side)> holes)
    {
        var count = (int)((to - from) / Piece);
        var bridge = s.Object("Bridge", scenery, new Vector3(0, 0, from));
        var line = new Vector3[count + 1];
        for (var i = 0; i <= count; i++)
            line[i] = new Vector3(0, HeightAt(i * Piece, count * Piece), i * Piece);
        var solid = s.Shared($"mesh bridge ground {count}", () => new MeshBuilder().Ribbon(line, GroundWidth).Build("bridge ground"));
        var breaking = bridge.Add<HangingBridge>();
        breaking.ground = LandingGround.Put(s, s.Object("Deck", bridge), solid, 0, count * Piece, GroundWidth, LipHeight);
        breaking.splinters = DebrisLooks.Splinters(s.Object("Splinters", bridge), Planks);
        foreach (var (z, side) in holes)
        {
            breaking.holes.Add(((int)(z / Piece), side));
            var bump = s.Object("Hole", bridge).Add<SlowDownTrigger>();
            bump.slowDownPercent = SpeedLoss;
            bump.useVibrations = true;
            breaking.bumps.Add(bump);
        }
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
        var progress = Maths.Clamp01((z - length + RampLength) / RampLength);
        return Maths.Lerp(DeckHeight, LipHeight, progress * progress);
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

    protected override void OnFirstFrame()
    {
        _fallTimes = new float[halves.Length];
        _spin = new float[halves.Length];
    }

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: var body } vehicle)
            return;
        var at = body.Position.Z - Transform.Position.Z;
        OpenHoles(vehicle, body, at);
        WasMissed |=
            at > 0 && at < halves.Length / 2 * Piece && Math.Abs(body.Position.X) > GroundWidth / 2 && body.Position.Y < DeckHeight;
        if (vehicle.braking && body.Velocity.Z < StopSpeed && at < halves.Length / 2 * Piece)
        {
            at = float.PositiveInfinity;
            ground.SetActive(false);
        }
        for (; _next < halves.Length && _next / 2 * Piece < at - BreakDistance; _next++)
            Break(_next);
        for (var i = 0; i < halves.Length; i++)
            if (_fallTimes[i] is > 0 and < FallTime)
                Fall(i);
    }

    private void OpenHoles(RearWheelDrive vehicle, Body body, float at)
    {
        if (_opened < holes.Count && holes[_opened].Piece * Piece - at < WarningTime * body.Velocity.Z)
        {
            var (piece, side) = holes[_opened++];
            for (var i = 0; i < 3; i++)
                Break((piece + i) * 2 + (side + 1) / 2);
            Throw(halves[piece * 2].Position + new Vector3(side * Width / 4, 1, Piece));
        }
        if (_passed == _opened || at < (holes[_passed].Piece + 1) * Piece)
            return;
        var bump = bumps[_passed];
        var hole = holes[_passed++];
        if (body.Position.X * hole.Side < -HoleOverlap || vehicle.braking || !vehicle.IsGrounded())
            return;
        bump.SlowDown();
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
        if (_fallTimes[half] > 0)
            return;
        _fallTimes[half] = 0.01f;
        _spin[half] = Chance.Range(-80f, 80f);
    }

    private void Fall(int half)
    {
        var before = _fallTimes[half];
        var now = _fallTimes[half] += Time.Delta;
        halves[half].LocalPosition -= new Vector3(0, Gravity / 2 * (now * now - before * before), 0);
        halves[half].LocalRotation = Maths.FromEuler(_spin[half] * now, 0, (half % 2 * 2 - 1) * -40 * now);
        if (now >= FallTime)
            halves[half].Object.SetActive(false);
    }
}
