namespace GameContent;

/// <summary>
/// A car that a crash throws about is seen on its wheels, or rearing up: on its back or its nose nobody would know it. Physics learns
/// nothing of that.
/// </summary>
internal sealed class SeenUpright : Component
{
    /// <summary>Degrees, at most.</summary>
    private const float Rears = 40;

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
    private float _part;

    /// <summary>What is parked may fall without being hit, too.</summary>
    private bool IsThrownAbout => _thrown.OrNone() is { afterJump: true, itsFirstHit: false } || _parked.OrNone() is not null;

    protected override void OnFirstFrame()
    {
        (_thrown, _parked) = (hull.Get<CarSlingshotController>(), hull.Get<SceneCar2D>());
        _looks = [.. AllBelow<Renderer>(inactive: true).Select(static look => look.Transform)];
    }

    protected override void LateStep()
    {
        if (_part == 0 && !IsThrownAbout)
            return;
        _part = Math.Min(_part + Time.Delta / Swing, 1);
        var leans = MathF.Atan2(-hull.Up.X, hull.Up.Y);
        if (Math.Abs(leans) < Level)
            return;
        var turn = Maths.FromEuler(0, 0, (Rears * MathF.Sin(leans) * MathF.Sin(leans) - leans * Maths.ToDegrees) * Maths.Soften(_part));
        var middle = hull.ToWorld(Middle);
        foreach (var look in _looks)
        {
            // Some are lost on the way.
            if (look != null && look.IsBelow(Transform))
                look.ShowTurned(middle, turn);
        }
    }
}
