namespace GameContent;

/// <summary>
/// When the last thrown car has missed, the eye goes to those that still stand, and they honk at who has thrown it. Time stands
/// still by then.
/// </summary>
internal sealed class StillParked : WithBoard
{
    /// <summary>Seconds from one horn to the next.</summary>
    private const double Beat = 0.4;

    private const int Honks = 4;

    /// <summary>
    /// Metres from the eye, farther away at first, and above their wheels that it looks at: they stand in the gap of the page.
    /// </summary>
    private const float Away = 17, Farther = 6, Above = 2.7f;

    /// <summary>Of the way, each second.</summary>
    private const float Rate = 1.5f;

    public CameraMove2D view = null!;

    private Transform _eye = null!;
    private Vector3 _from, _to;
    private float _part = 1;
    private double _next;
    private int _honks = Honks;

    protected override void Tell(Board board)
    {
        if (
            board != Board.liveOps_resultPage
            || LiveOpsManager.Instance is not { win: false }
            || Search.All<SceneCar2D>().Find(static car => !car.IsDestroyed) is not { } parked
        )
            return;
        // It would stay with the car that was thrown.
        view.Enabled = false;
        var eye = view.Below<Camera>()!;
        _eye = eye.Transform;
        eye.FieldOfView = ShotEye.View;
        view.Below<Jolt>()!.still = ShotEye.AtWrecks;
        // Cut to them: on its way from before the thrown car it would pass through what stands there.
        var way = Vector3.Transform(Vector3.UnitZ, ShotEye.AtWrecks);
        _to = parked.Transform.Position + Above * Vector3.UnitY - Away * way;
        _from = _to - Farther * way;
        _part = 0;
        _honks = 0;
        _next = Time.RealNow + Beat;
    }

    protected override void LateStep()
    {
        if (_part < 1)
        {
            _part = Math.Min(_part + Rate * Time.RealDelta, 1);
            _eye.Position = Vector3.Lerp(_from, _to, Maths.Soften(_part));
        }
        if (_honks == Honks || Time.RealNow < _next)
            return;
        _next += Beat;
        SfxManager.Instance?.PlaySound(ClipType.carHitHorn, 0.5f, 1 + 0.15f * (_honks++ % 3), 0, false);
    }
}
