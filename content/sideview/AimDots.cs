namespace GameContent;

/// <summary>Draws dots along the predicted flight of the car in the slingshot's pouch, and a mark on the first thing it will hit.</summary>
internal sealed class AimDots : Component
{
    private const int MaxDots = 60;

    /// <summary>Flight time between two aiming dots, in seconds.</summary>
    private const float DotInterval = 0.1f;

    /// <summary>
    /// Distance from the middle of a car to its ends, in metres. A car keeps its angle in flight, so an end may hit something that the
    /// middle would miss.
    /// </summary>
    private const float HalfCarLength = 1.9f;

    /// <summary>
    /// Distance of the mark from the surface that the car will hit, in metres. Without this distance, the mark would sink into the surface.
    /// </summary>
    private const float MarkOffset = 0.15f;

    /// <summary>
    /// Radius of the mark at the place of the predicted hit, in metres. The mark is a ring, so the target stays visible inside it.
    /// </summary>
    private const float MarkRadius = 1.9f;

    private bool _wasHeld;
    private SlingshotController _slingshot = null!;
    private Transform _mark = null!;
    private Transform[] _dots = [];

    private static Mesh Mark => ContentStore.Shared("mesh aim mark", static () =>
    {
        const int sides = 16;
        var mesh = new MeshBuilder(464) { Variation = 0 };
        foreach (var (radius, color) in (ReadOnlySpan<(float, Color)>)[(MarkRadius, Color.White), (MarkRadius - 0.34f, Palette.RailRed)])
            for (var i = 0; i < sides; i++)
                mesh.Paint(color).Rod(At(i, radius), At(i + 1, radius), 0.2f, 4);
        return mesh.Build("aim mark");

        static Vector3 At(int side, float radius)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return new Vector3(sin * radius, MarkOffset, cos * radius);
        }
    });

    public static void Put(SceneBuilder s, SlingshotController slingshot)
    {
        var aim = s.Object("AimDots").Add<AimDots>();
        aim._slingshot = slingshot;
        var dot = s.Shared(
            "mesh aim dot",
            static () =>
                new MeshBuilder(463) { Variation = 0 }
                    .Paint(Color.White)
                    .Blob(default, 0.5f, 0, 1)
                    .Build("aim dot")
        );
        for (var i = 0; i < MaxDots; i++)
            s.Put("Dot", dot, Paints.Shining, aim.Object, default, default, 0.7f).WithoutShadow();
        aim._mark = s.Put("AimMark", Mark, Paints.Shining).WithoutShadow().Transform;
    }

    protected override void OnFirstFrame() => _dots = [.. Transform.Children];

    protected override void LateStep()
    {
        var push = _slingshot.Push;
        // Draw the aiming dots from the second frame of a touch on: a finger that has just touched the screen hasn't pulled the pouch back
        // yet.
        var isHeld = push != Vector2.Zero;
        var isAimed = isHeld && _wasHeld;
        _wasHeld = isHeld;
        var shown = isAimed && _slingshot.CurrentCar is { } car ? Show(car, push) : 0;
        _mark.Object.SetActive(shown > 0 && shown < _dots.Length);
        for (var i = 0; i < _dots.Length; i++)
            _dots[i].Object.SetActive(i < shown);
    }

    /// <returns>How many dots there are before the hit.</returns>
    private int Show(CarSlingshotController car, Vector2 push)
    {
        var from = car.Transform.Position.xy();
        // Calculate the velocity of the thrown car. The push acts on the car for one physics step.
        var velocity = push * (Time.Step / car.Mass);
        var last = from;
        var end = HalfCarLength * car.Transform.Right.xy();
        for (var i = 0; i < _dots.Length; i++)
        {
            var seconds = (i + 2) * DotInterval;
            var place = from + velocity * seconds + PhysicsWorld2D.Gravity * (seconds * seconds / 2);
            // Ignore hits while the car rises: it flies past everything near the slingshot. The first dot is skipped because
            // it would hit the car itself.
            if (
                i > 0
                && place.Y < last.Y
                && (Hits(last, place, out var hit) || Hits(last - end, place - end, out hit) || Hits(last + end, place + end, out hit))
            )
            {
                // On the far side of a hill, keep the mark horizontal. If it lay flat on the slope there, only its edge would be visible.
                // Also raise it, so that it doesn't sink into the slope.
                var fall = hit.Normal.X > 0 ? MarkRadius * hit.Normal.X : 0;
                _mark.Position = new Vector3(hit.Point + hit.Normal * MarkOffset + fall * Vector2.UnitY, 0);
                _mark.Rotation = Maths.FromEuler(0, 0, MathF.Atan2(Math.Max(-hit.Normal.X, 0), hit.Normal.Y) * Maths.ToDegrees);
                return i;
            }
            _dots[i].Position = new Vector3(place, 0);
            last = place;
        }
        return _dots.Length;
    }

    private static bool Hits(Vector2 from, Vector2 to, out RayHit2D hit) =>
        Casts2D.Ray(from, to - from, out hit, Vector2.Distance(from, to), triggers: false);
}
