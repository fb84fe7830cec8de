namespace GameContent;

/// <summary>
/// Draws a crashed car on its wheels or rearing up, because nobody recognises a car on its roof. A car in flight is drawn with its side
/// turned a little toward the camera behind it. Physics is not affected.
/// </summary>
internal sealed class ShownUpright : Component
{
    /// <summary>Largest angle at which a car is drawn rearing up, in degrees.</summary>
    private const float MaxLean = 40;

    /// <summary>How far a flying car is turned to show its side, in degrees.</summary>
    private const float FlightYaw = 26;

    /// <summary>Smallest lean of a car that is corrected, in radians. A smaller lean is invisible.</summary>
    private const float MinLean = 0.02f;

    /// <summary>Time in which the drawn car turns upright, or turns to show its side, in seconds.</summary>
    private const float BlendTime = 0.4f;

    /// <summary>Middle of the car relative to its hull. The drawn car rotates around it.</summary>
    private static readonly Vector3 Center = new(0, 0.7f, 0);

    /// <summary>The hull that physics moves, with everything on it.</summary>
    public Transform hull = null!;

    private Transform[] _looks = [];
    private CarSlingshotController? _thrown;
    private SceneCar2D? _parked;
    private float _upright, _yaw;

    /// <summary>Whether the car is being thrown about. Parked cars count from the start, because they may fall without being hit.</summary>
    private bool IsThrownAbout => _thrown.OrNone() is { afterJump: true, itsFirstHit: false } || _parked.OrNone() is not null;

    protected override void OnFirstFrame()
    {
        _thrown = hull.Get<CarSlingshotController>();
        _parked = hull.Get<SceneCar2D>();
        _looks = [.. AllBelow<Renderer>(inactive: true).Select(static look => look.Transform)];
    }

    protected override void LateStep()
    {
        _yaw = Maths.MoveTowards(_yaw, _thrown.OrNone() is { afterJump: true, itsFirstHit: true } ? 1 : 0, Time.Delta / BlendTime);
        if (_upright > 0 || IsThrownAbout)
            _upright = Math.Min(_upright + Time.Delta / BlendTime, 1);
        var leans = MathF.Atan2(-hull.Up.X, hull.Up.Y);
        if (_yaw == 0 && (_upright == 0 || Math.Abs(leans) < MinLean))
            return;
        var turn = Maths.FromEuler(
            0,
            FlightYaw * Maths.Soften(_yaw),
            (MaxLean * MathF.Sin(leans) * MathF.Sin(leans) - leans * Maths.ToDegrees) * Maths.Soften(_upright)
        );
        var middle = hull.ToWorld(Center);
        // A thrown car loses its wheels when its shot is over. They would hang in the air if they were still turned around the car.
        var car = _thrown.OrNone() is { Enabled: false } ? hull : Transform;
        foreach (var look in _looks)
        {
            // Skip parts that have come off the car or were destroyed during the run.
            if (look != null && look.IsBelow(car))
                look.ShowTurned(middle, turn);
        }
    }
}
