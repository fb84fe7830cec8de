namespace GameContent;

/// <summary>
/// A car that a crash throws about is seen on its wheels, or rearing up: on its back or its nose nobody would know it. On its way there
/// it shows its flank to the eye behind it. Physics learns nothing of that.
/// </summary>
internal sealed class SeenUpright : Component
{
    /// <summary>Degrees, at most.</summary>
    private const float Rears = 40;

    /// <summary>Degrees.</summary>
    private const float Flank = 26;

    /// <summary>Radians, which nobody sees.</summary>
    private const float Level = 0.02f;

    /// <summary>Seconds in which it rights itself.</summary>
    private const float Swing = 0.4f;

    /// <summary>Above its wheels: it turns around that.</summary>
    private static readonly Vector3 Middle = new(0, 0.7f, 0);

    /// <summary>With all that is on it.</summary>
    public Transform hull = null!;

    private Transform[] _looks = [];
    private CarSlingshotController? _thrown;
    private SceneCar2D? _parked;
    private float _part, _across;

    /// <summary>What is parked may fall without being hit, too.</summary>
    private bool IsThrownAbout => _thrown.OrNone() is { afterJump: true, itsFirstHit: false } || _parked.OrNone() is not null;

    protected override void OnFirstFrame()
    {
        _thrown = hull.Get<CarSlingshotController>();
        _parked = hull.Get<SceneCar2D>();
        _looks = [.. AllBelow<Renderer>(inactive: true).Select(static look => look.Transform)];
    }

    protected override void LateStep()
    {
        _across = Maths.MoveTowards(_across, _thrown.OrNone() is { afterJump: true, itsFirstHit: true } ? 1 : 0, Time.Delta / Swing);
        if (_part > 0 || IsThrownAbout)
            _part = Math.Min(_part + Time.Delta / Swing, 1);
        var leans = MathF.Atan2(-hull.Up.X, hull.Up.Y);
        if (_across == 0 && (_part == 0 || Math.Abs(leans) < Level))
            return;
        var turn = Maths.FromEuler(
            0,
            Flank * Maths.Soften(_across),
            (Rears * MathF.Sin(leans) * MathF.Sin(leans) - leans * Maths.ToDegrees) * Maths.Soften(_part)
        );
        var middle = hull.ToWorld(Middle);
        foreach (var look in _looks)
        {
            // Some are lost on the way.
            if (look != null && look.IsBelow(Transform))
                look.ShowTurned(middle, turn);
        }
    }
}
