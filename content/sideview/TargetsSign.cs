using Palvane.Localization;

namespace GameContent;

/// <summary>A sign above the parked cars. It tells the player to hit them, or whether the last shot was too short or too far.</summary>
internal sealed class TargetsSign : Component
{
    /// <summary>A thrown car counts as landed when it falls below this height, in metres above the ground.</summary>
    private const float LandingHeight = 2;

    /// <summary>Height of the sign above the highest car, in metres. At this height the slingshot doesn't hide the sign.</summary>
    private const float HeightAboveCars = 10;

    /// <summary>
    /// Maximum height of the sign above the ground, in metres. Any higher, it would overlap the displays on the screen.
    /// </summary>
    private const float MaxHeight = 16.5f;

    /// <summary>How far the sign is moved from the last parked car toward the slingshot, in metres.</summary>
    private const float BeforeLastCar = 1;

    /// <summary>
    /// Distance from the row of parked cars to the sign behind it, in metres. Any nearer to the camera, the slingshot would hide the sign.
    /// </summary>
    private const float Depth = 1.5f;

    public Transform sign = null!;
    public LocalizedTextMesh text = null!;

    private SceneCar2D[] _cars = [];
    private float _middle;

    /// <summary>X position at which the last thrown car landed. Null if no car has landed since the sign last changed.</summary>
    private float? _landing;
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
            last - BeforeLastCar,
            Math.Min(_cars.Max(static car => car.Transform.Position.Y) + HeightAboveCars, MaxHeight),
            Depth
        );
    }

    protected override void FrameStep()
    {
        var car = SlingshotController.Instance?.CurrentCar;
        if (!_isDown && car is { afterJump: true })
        {
            _landing = car.Transform.Position.X;
            _isDown = car.Transform.Position.Y < LandingHeight && car.carRigid.Velocity.Y < 0;
        }
        var isAiming = car is { afterJump: false };
        if (isAiming && !_wasAiming)
            ShowResult();
        _wasAiming = isAiming;
    }

    private void ShowResult()
    {
        var hits = _cars.Count(static car => car == null || car.IsDestroyed);
        var key = _landing is not { } end || hits > _hits ? "hit_all_cars" : end < _middle ? "too_short" : "too_far";
        text.SetText(key);
        _landing = null;
        _isDown = false;
        _hits = hits;
    }
}
