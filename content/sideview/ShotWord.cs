using Palvane.Localization;

namespace GameContent;

/// <summary>Says over the parked cars that they are to be hit, or how the last shot has missed them.</summary>
internal sealed class ShotWord : Component
{
    /// <summary>Metres above the ground at which a car has come down.</summary>
    private const float Low = 2;

    // Metres over the cars, where the slingshot does not hide it, and at most over the ground: there are the gauges.
    private const float AboveCars = 10, Highest = 16.5f;

    /// <summary>Metres before and behind the last car: nearer to it the slingshot would hide the sign.</summary>
    private const float FromEdge = 1, Beyond = 1.5f;

    public Transform sign = null!;
    public LocalizedTextMesh text = null!;

    private SceneCar2D[] _cars = [];
    private float _middle;

    /// <summary>Where the last shot came down.</summary>
    private float? _end;
    private bool _isDown;
    private int _hits;
    private bool _wasAiming;

    protected override void OnFirstFrame()
    {
        _cars = [.. Search.All<SceneCar2D>()];
        if (_cars.Length == 0)
            return;
        var last = _cars.Max(static car => car.Transform.Position.X);
        _middle = (_cars.Min(static car => car.Transform.Position.X) + last) / 2;
        sign.Position = new Vector3(
            last - FromEdge,
            Math.Min(_cars.Max(static car => car.Transform.Position.Y) + AboveCars, Highest),
            Beyond
        );
    }

    protected override void FrameStep()
    {
        var car = SlingshotController.Instance?.CurrentCar;
        if (!_isDown && car is { afterJump: true })
        {
            _end = car.Transform.Position.X;
            _isDown = car.Transform.Position.Y < Low && car.carRigid.Velocity.Y < 0;
        }
        var isAiming = car is { afterJump: false };
        if (isAiming && !_wasAiming)
            Tell();
        _wasAiming = isAiming;
    }

    private void Tell()
    {
        var hits = _cars.Count(static car => car == null || car.IsDestroyed);
        var key = _end is not { } end || hits > _hits ? "hit_all_cars" : end < _middle ? "too_short" : "too_far";
        text.SetText(key);
        _end = null;
        _isDown = false;
        _hits = hits;
    }
}
