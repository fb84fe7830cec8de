namespace GameContent;

/// <summary>
/// Draws a line of coins as an arc from the vehicle to the middle of the target, each coin smaller than the one before. If the coins were
/// drawn at their real places, the distant ones would look like a golden lump below the target. Each coin moves to its real place in time
/// to be collected.
/// </summary>
internal sealed class AirCoinArc : Component
{
    /// <summary>A coin reaches its real place this long before the vehicle arrives there, in seconds.</summary>
    private const float NearTime = 0.26f;

    /// <summary>
    /// The arc appears once the vehicle has flown this far from the ramp's end, in metres. Until then the camera shows the jump and a clear
    /// view of the target.
    /// </summary>
    private const float StartDistance = 10;

    /// <summary>How far the arc bends away from the straight line between its two ends, as a fraction of this line's length.</summary>
    private const float Curvature = 0.4f;

    /// <summary>Smallest value of <see cref="Curvature"/>. It is used near the edge of the frame, where the arc has less room.</summary>
    private const float MinCurvature = 0.12f;

    /// <summary>Smallest bend of the coin arc on the screen, as a fraction of the frame's height.</summary>
    private const float MinBend = 0.15f;

    /// <summary>Smallest size of a coin on the screen, as a fraction of the frame's height.</summary>
    private const float MinCoinSize = 0.012f;

    /// <summary>Distance between two coins, in coin widths.</summary>
    private const float CoinSpacing = 1;

    /// <summary>Minimum size of a coin relative to the one before it.</summary>
    private const float MinSizeRatio = 0.3f;

    /// <summary>Width of a coin, in metres.</summary>
    public float width;

    /// <summary>
    /// The coins as players see them, from first to last. They are drawn away from their parent objects, which stay where the coins are
    /// collected.
    /// </summary>
    public List<Transform> coins = [];

    protected override void LateStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript is not { afterFirstHit: false, isOnWaterHit: false, Rigid: var body }
            || SceneTarget.Ins.OrNone() is not { } target
            || Camera.Main is not { } camera
        )
            return;
        if (body.Position.Z < StartDistance)
            return;
        var from = body.Position.Z + NearTime * body.Velocity.Z;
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

    /// <param name="next">Index of the first coin in the arc.</param>
    /// <param name="from">Z coordinate at which the arc begins, in metres.</param>
    private void Bend(Camera camera, int next, float from, Vector3 heart)
    {
        var before = PlaceOf(Math.Max(next - 1, 0));
        var after = PlaceOf(Math.Max(next, 1));
        var spacing = after.Z - before.Z;
        from = Math.Max(from, before.Z);
        var begin = Seen(camera, Vector3.Lerp(before, after, (from - before.Z) / spacing));
        var end = Seen(camera, heart);
        var middle = (Flat(begin) + Flat(end)) / 2;
        var offset = Flat(end) - Flat(begin);
        var straight = Math.Max(offset.Length(), MinCoinSize);
        offset /= straight;
        var size = width / HeightAt(camera, begin.Z);
        // The arc is part of a circle. It bends to the left, as far as there is room in the frame.
        var room = (camera.Aspect - size) / 2 + middle.X;
        var fitting = room / (Math.Max(offset.Y, MinCoinSize) * straight);
        var curvature = Math.Max(Math.Min(Math.Max(Curvature, MinBend / straight), fitting), MinCurvature);
        var half = 2 * MathF.Atan(2 * curvature);
        var radius = straight / (2 * MathF.Sin(half));
        var sizeRatio = Math.Max(1 - CoinSpacing * size / (2 * half * radius), MinSizeRatio);
        for (var i = next; i < coins.Count; i++)
        {
            var place = PlaceOf(i);
            // Fraction of the arc's length that is left at this coin, from 1 to 0. The coin's size is the same fraction of the first coin's
            // size.
            var left = MathF.Pow(sizeRatio, (place.Z - from) / spacing);
            var (sin, cos) = MathF.SinCos(half * (1 - 2 * left));
            var at = middle + radius * (offset * sin + new Vector2(-offset.Y, offset.X) * (cos - MathF.Cos(half)));
            var depth = Seen(camera, place).Z;
            coins[i].Position =
                camera.Transform.Position + Vector3.Transform(new Vector3(at * HeightAt(camera, depth), depth), camera.Transform.Rotation);
            coins[i].LocalScale = new Vector3(size * left < MinCoinSize ? 0 : left * depth / begin.Z);
        }
    }

    private static Vector2 Flat(Vector3 seen) => new(seen.X, seen.Y);

    /// <summary>Height of the visible area at this distance from the camera, in metres.</summary>
    private static float HeightAt(Camera camera, float depth) => 2 * camera.HalfHeight() * depth;

    /// <summary>Position on the screen relative to the middle, in frame heights, and the distance from the camera.</summary>
    private static Vector3 Seen(Camera camera, Vector3 place)
    {
        var at = camera.WorldToViewport(place);
        return new Vector3((at.X - 0.5f) * camera.Aspect, at.Y - 0.5f, at.Z);
    }
}
