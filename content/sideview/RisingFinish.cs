namespace GameContent;

/// <summary>Pole and target stretch up before who comes higher than they stand: nobody flies over them.</summary>
internal sealed class RisingFinish : Component
{
    /// <summary>Metres up the pole at which he then meets it.</summary>
    private const float Meeting = 13.5f;

    /// <summary>Of what is still to rise, in a second.</summary>
    private const float Rate = 2.5f;

    /// <summary>Metres: less is not seen.</summary>
    private const float Least = 0.01f;

    public Transform pole = null!;
    public SceneObject mast = null!;
    public FinishBoard board = null!;

    private float _rise;

    protected override void OnFirstFrame() => mast.SetActive(false);

    protected override void FrameStep()
    {
        if (FinishTrigger.IsDone || CarController.Instance is not { AfterJump: true } car)
            return;
        var rise = car.IsOnGround ? 0 : Math.Max(HeightAtPole(car) - Meeting, 0);
        _rise = Maths.Lerp(_rise, rise, Maths.Clamp01(Rate * Time.Delta));
        if (_rise < Least)
            _rise = 0;
        pole.LocalPosition = new Vector3(0, _rise, 0);
        mast.SetActive(_rise > 0);
        mast.Transform.LocalScale = new Vector3(1, _rise, 1);
        board.rise = _rise;
    }

    /// <summary>Metres above its foot.</summary>
    private float HeightAtPole(CarController car)
    {
        var from = car.MyPosition - Transform.Position;
        var speed = car.MyVelocity;
        if (from.X >= 0 || speed.X <= 1)
            return _rise + Meeting;
        var seconds = -from.X / speed.X;
        return from.Y + (speed.Y + HillCourse.Gravity / 2 * seconds) * seconds;
    }
}
