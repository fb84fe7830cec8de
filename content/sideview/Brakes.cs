namespace GameContent;

/// <summary>
/// A thrown car that can hit nothing any more brakes: nobody has to watch it roll away. Where it has come to rest on the ground it
/// stays, or the next one would push it into a tower, which falls when nobody expects it. From a tower it falls with that.
/// </summary>
internal sealed class Brakes : Component
{
    /// <summary>Metres behind the last car that still stands.</summary>
    private const float Beyond = 4;

    /// <summary>Seconds on the ground.</summary>
    private const float Patience = 1.2f;

    private const float Drag = 2;

    /// <summary>Seconds of braking; on a slope it would slide on and on.</summary>
    private const float Longest = 0.5f;

    /// <summary>Metres a second.</summary>
    private const float AtRest = 0.5f;

    /// <summary>Metres above the ground: on its roof or its side it lies no higher.</summary>
    private const float Lying = 1.6f;

    private readonly List<SceneCar2D> _parked = [];
    private CarSlingshotController? _car;
    private float _rolled, _braked;

    protected override void FrameStep()
    {
        if (_car != null && !_car.Enabled && _car.carRigid.Velocity.Length() < AtRest && IsOnGround(_car.carRigid.Position))
            _car.carRigid.Kind = BodyKind2D.Static;
        if (SlingshotController.Instance?.CurrentCar is not { afterJump: true } car)
            return;
        if (car != _car)
        {
            _car = car;
            _rolled = 0;
            _braked = 0;
            _parked.Clear();
            Search.All(_parked);
        }
        if (car.AnyWheelsTouchingSomething)
            _rolled += Time.Delta;
        if (_braked == 0 && _rolled <= Patience && (_rolled == 0 || !IsPast(car.Transform.Position.X)))
            return;
        car.carRigid.Drag = Drag;
        _braked += Time.Delta;
        if (_braked > Longest && Collapse.Instance is not { IsGoing: true })
            car.TryGameOver();
    }

    private static bool IsOnGround(Vector2 place) => place.Y < SlingshotRange.Way(place.X) + Lying;

    private bool IsPast(float x)
    {
        foreach (var parked in _parked)
            if (parked != null && !parked.IsDestroyed && parked.Transform.Position.X + Beyond > x)
                return false;
        return true;
    }
}
