namespace GameContent;

/// <summary>
/// Shows a line of coins as one bow from whoever flies to the heart of the target, each smaller than the one before: hung up where they
/// are caught, all but the next ones would be a golden lump below it. They come to that place in time.
/// </summary>
internal sealed class CoinBow : Component
{
    /// <summary>Seconds of flight. What is nearer hangs where it is caught.</summary>
    private const float Near = 0.26f;

    /// <summary>Metres behind the ramp. Until then the eye sees the leap, and the target with nothing before it.</summary>
    private const float Leap = 10;

    /// <summary>How far the line leaves the straight way, as a share of that.</summary>
    private const float Bent = 0.4f;

    /// <summary>The same at the edge of the picture.</summary>
    private const float Flattest = 0.12f;

    // In the picture, as shares of its height: what it leaves that way at least, and the smallest coin.
    private const float LeastBent = 0.15f;
    private const float Smallest = 0.012f;

    /// <summary>From coin to coin, in widths of one.</summary>
    private const float Pitch = 1;

    /// <summary>Of a coin's size the next one has at least that much.</summary>
    private const float LeastKept = 0.3f;

    /// <summary>Metres, from edge to edge of a coin.</summary>
    public float width;

    /// <summary>What is seen of each, in the place where it is caught. From the first to the last.</summary>
    public List<Transform> coins = [];

    protected override void LateStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript is not { afterFirstHit: false, isOnWaterHit: false, Rigid: var body }
            || SceneTarget.Ins.OrNone() is not { } target
            || Camera.Main is not { } camera
        )
            return;
        if (body.Position.Z < Leap)
            return;
        var from = body.Position.Z + Near * body.Velocity.Z;
        var next = 0;
        for (; next < coins.Count && PlaceOf(next).Z <= from; next++)
        {
            coins[next].LocalPosition = Vector3.Zero;
            coins[next].LocalScale = Vector3.One;
        }
        if (next + 1 < coins.Count)
            Bend(camera, next, from, Bullseye.MiddleOf(target));
    }

    private Vector3 PlaceOf(int coin) => coins[coin].Parent!.Position;

    /// <param name="next">The first that hangs in the bow.</param>
    /// <param name="from">Where that begins.</param>
    private void Bend(Camera camera, int next, float from, Vector3 heart)
    {
        var before = PlaceOf(Math.Max(next - 1, 0));
        var after = PlaceOf(Math.Max(next, 1));
        var pitch = after.Z - before.Z;
        from = Math.Max(from, before.Z);
        var begin = Seen(camera, Vector3.Lerp(before, after, (from - before.Z) / pitch));
        var end = Seen(camera, heart);
        var middle = (Flat(begin) + Flat(end)) / 2;
        var way = Flat(end) - Flat(begin);
        var straight = Math.Max(way.Length(), Smallest);
        way /= straight;
        var size = width / HeightAt(camera, begin.Z);
        // A part of a circle, to the left of the way, as far as the picture has room.
        var room = (camera.Aspect - size) / 2 + middle.X;
        var half =
            2
            * MathF.Atan(
                2 * Math.Max(Math.Min(Math.Max(Bent, LeastBent / straight), room / (Math.Max(way.Y, Smallest) * straight)), Flattest)
            );
        var radius = straight / (2 * MathF.Sin(half));
        var kept = Math.Max(1 - Pitch * size / (2 * half * radius), LeastKept);
        for (var i = next; i < coins.Count; i++)
        {
            var place = PlaceOf(i);
            // Of the way to the heart, and of the first one's size.
            var left = MathF.Pow(kept, (place.Z - from) / pitch);
            var (sin, cos) = MathF.SinCos(half * (1 - 2 * left));
            var at = middle + radius * (way * sin + new Vector2(-way.Y, way.X) * (cos - MathF.Cos(half)));
            var depth = Seen(camera, place).Z;
            coins[i].Position =
                camera.Transform.Position + Vector3.Transform(new Vector3(at * HeightAt(camera, depth), depth), camera.Transform.Rotation);
            coins[i].LocalScale = new Vector3(size * left < Smallest ? 0 : left * depth / begin.Z);
        }
    }

    private static Vector2 Flat(Vector3 seen) => new(seen.X, seen.Y);

    /// <summary>Metres that the picture is high, so far from the eye.</summary>
    private static float HeightAt(Camera camera, float depth) => 2 * camera.HalfHeight() * depth;

    /// <summary>From the middle of the picture, in shares of its height, and how far off.</summary>
    private static Vector3 Seen(Camera camera, Vector3 place)
    {
        var at = camera.WorldToViewport(place);
        return new Vector3((at.X - 0.5f) * camera.Aspect, at.Y - 0.5f, at.Z);
    }
}
