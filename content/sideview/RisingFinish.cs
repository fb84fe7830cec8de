namespace GameContent;

/// <summary>Raises the flag pole and the target for a car that would fly over them.</summary>
internal sealed class RisingFinish : Component
{
    /// <summary>Height on the raised pole at which a high-flying car hits it, in metres.</summary>
    private const float HitHeight = 13.5f;

    /// <summary>How fast the flag pole rises, in metres per second for each metre that is left.</summary>
    private const float RiseRate = 2.5f;

    /// <summary>Smallest distance by which the flag pole is raised, in metres. A smaller movement would be invisible.</summary>
    private const float MinRise = 0.01f;

    public Transform pole = null!;
    public SceneObject mast = null!;
    public FinishBoard board = null!;

    private float _rise;

    protected override void OnFirstFrame() => mast.SetActive(false);

    protected override void FrameStep()
    {
        if (FinishTrigger.IsDone || CarController.Instance is not { AfterJump: true } car)
            return;
        var rise = car.IsOnGround ? 0 : Math.Max(HeightAtPole(car) - HitHeight, 0);
        _rise = Maths.Lerp(_rise, rise, Maths.Clamp01(RiseRate * Time.Delta));
        if (_rise < MinRise)
            _rise = 0;
        pole.LocalPosition = new Vector3(0, _rise, 0);
        mast.SetActive(_rise > 0);
        mast.Transform.LocalScale = new Vector3(1, _rise, 1);
        board.rise = _rise;
    }

    /// <summary>Height above the pole's foot at which the car will reach the pole, in metres.</summary>
    private float HeightAtPole(CarController car)
    {
        var from = car.MyPosition - Transform.Position;
        var speed = car.MyVelocity;
        if (from.X >= 0 || speed.X <= 1)
            return _rise + HitHeight;
        var seconds = -from.X / speed.X;
        return from.Y + (speed.Y + HillCourse.Gravity / 2 * seconds) * seconds;
    }
}
