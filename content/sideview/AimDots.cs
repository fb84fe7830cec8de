namespace GameContent;

/// <summary>Dots that show how a drawn car will fly, as far as the first thing that it will meet, and a mark there.</summary>
internal sealed class AimDots : Component
{
    private const int Most = 60;

    /// <summary>Seconds of the flight, from dot to dot.</summary>
    private const float Pitch = 0.1f;

    /// <summary>
    /// Metres from the middle of a car to its ends: it flies as it was drawn, and one of them may hang so low that it catches on
    /// what the middle passes.
    /// </summary>
    private const float Half = 1.9f;

    /// <summary>Metres from what the mark lies on, in which it would hide.</summary>
    private const float Off = 0.15f;

    /// <summary>Of the mark: a ring, in which one sees what will be hit.</summary>
    private const float Radius = 1.9f;

    private bool _wasHeld;
    private SlingshotController _slingshot = null!;
    private Transform _mark = null!;
    private Transform[] _dots = [];

    private static Mesh Mark => ContentStore.Shared("mesh aim mark", static () =>
    {
        const int sides = 16;
        var mesh = new MeshBuilder(464) { Variation = 0 };
        foreach (var (radius, color) in (ReadOnlySpan<(float, Color)>)[(Radius, Color.White), (Radius - 0.34f, Palette.RailRed)])
            for (var i = 0; i < sides; i++)
                mesh.Paint(color).Rod(At(i, radius), At(i + 1, radius), 0.2f, 4);
        return mesh.Build("aim mark");

        static Vector3 At(int side, float radius)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return new Vector3(sin * radius, Off, cos * radius);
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
        for (var i = 0; i < Most; i++)
            s.Put("Dot", dot, Paints.Shining, aim.Object, default, default, 0.7f).WithoutShadow();
        aim._mark = s.Put("AimMark", Mark, Paints.Shining).WithoutShadow().Transform;
    }

    protected override void OnFirstFrame() => _dots = [.. Transform.Children];

    protected override void LateStep()
    {
        var push = _slingshot.Push;
        // A finger that has only just come down has drawn nothing yet.
        var isHeld = push != Vector2.Zero;
        var isAimed = isHeld && _wasHeld;
        _wasHeld = isHeld;
        var shown = isAimed && _slingshot.CurrentCar is { } car ? Show(car, push) : 0;
        _mark.Object.SetActive(shown > 0 && shown < _dots.Length);
        for (var i = 0; i < _dots.Length; i++)
            _dots[i].Object.SetActive(i < shown);
    }

    /// <returns>How many dots there are before the end.</returns>
    private int Show(CarSlingshotController car, Vector2 push)
    {
        var from = car.Transform.Position.xy();
        // The push lasts for one step of the physics.
        var velocity = push * (Time.Step / car.Mass);
        var last = from;
        var end = Half * car.Transform.Right.xy();
        for (var i = 0; i < _dots.Length; i++)
        {
            var seconds = (i + 2) * Pitch;
            var place = from + velocity * seconds + PhysicsWorld2D.Gravity * (seconds * seconds / 2);
            // On its way up it passes whatever is near the slingshot, and at first the car itself would be met.
            if (
                i > 0
                && place.Y < last.Y
                && (Meets(last, place, out var hit) || Meets(last - end, place - end, out hit) || Meets(last + end, place + end, out hit))
            )
            {
                // On the far side of the hill it would show only its edge: there it lies level, above the slope.
                var fall = hit.Normal.X > 0 ? Radius * hit.Normal.X : 0;
                _mark.Position = new Vector3(hit.Point + hit.Normal * Off + fall * Vector2.UnitY, 0);
                _mark.Rotation = Maths.FromEuler(0, 0, MathF.Atan2(Math.Max(-hit.Normal.X, 0), hit.Normal.Y) * Maths.ToDegrees);
                return i;
            }
            _dots[i].Position = new Vector3(place, 0);
            last = place;
        }
        return _dots.Length;
    }

    private static bool Meets(Vector2 from, Vector2 to, out RayHit2D hit) =>
        Casts2D.Ray(from, to - from, out hit, Vector2.Distance(from, to), triggers: false);
}
