namespace GameContent;

/// <summary>
/// Shows the surviving parked cars when the last thrown car has missed. They honk at the player. The game's time has already stopped by
/// then.
/// </summary>
internal sealed class MissedCarsView : BoardListener
{
    /// <summary>Time between two honks of the parked cars, in seconds.</summary>
    private const double HonkInterval = 0.4;

    private const int Honks = 4;

    /// <summary>Final distance from the camera to the surviving parked car, in metres.</summary>
    private const float CameraDistance = 17;

    /// <summary>How much farther away the camera starts, in metres. It then moves closer.</summary>
    private const float ApproachDistance = 6;

    /// <summary>
    /// Height above the car's wheels that the camera looks at, in metres. It places the car in the free area of the result screen.
    /// </summary>
    private const float LookHeight = 2.7f;

    /// <summary>Speed at which the camera moves closer. With 1, the movement takes a second; with 2, half a second.</summary>
    private const float ApproachRate = 1.5f;

    public CameraMove2D view = null!;

    private Transform _camera = null!;
    private Vector3 _from, _to;
    private float _approach = 1;
    private double _nextHonk;
    private int _honks = Honks;

    protected override void Tell(Board board)
    {
        if (
            board != Board.liveOps_resultPage
            || LiveOpsManager.Instance is not { win: false }
            || Search.All<SceneCar2D>().Find(static car => !car.IsDestroyed) is not { } parked
        )
            return;
        // Switches off the camera's usual control: otherwise the camera would stay with the thrown car.
        view.Enabled = false;
        var camera = view.Below<Camera>()!;
        _camera = camera.Transform;
        camera.FieldOfView = ShotCamera.FieldOfView;
        view.Below<ImpactShake>()!.restRotation = ShotCamera.WrecksRotation;
        // Cut to the parked cars: a camera that moves there would pass through buildings.
        var direction = Vector3.Transform(Vector3.UnitZ, ShotCamera.WrecksRotation);
        _to = parked.Transform.Position + LookHeight * Vector3.UnitY - CameraDistance * direction;
        _from = _to - ApproachDistance * direction;
        _approach = 0;
        _honks = 0;
        _nextHonk = Time.RealNow + HonkInterval;
    }

    protected override void LateStep()
    {
        if (_approach < 1)
        {
            _approach = Math.Min(_approach + ApproachRate * Time.RealDelta, 1);
            _camera.Position = Vector3.Lerp(_from, _to, Maths.Soften(_approach));
        }
        if (_honks == Honks || Time.RealNow < _nextHonk)
            return;
        _nextHonk += HonkInterval;
        SfxManager.Instance?.PlaySound(ClipType.carHitHorn, 0.5f, 1 + 0.15f * (_honks++ % 3), 0, false);
    }
}
