namespace GameContent;

/// <summary>
/// The view of a driver in the air: from the front as he flies out of the vehicle, then from the side, with him on the left
/// and the whole target on the right. The camera is at his height, so whatever is above him in the frame really hangs
/// higher.
/// </summary>
internal class DriverFlightView : EditionView
{
    private static readonly Shot Flying = new(new(0.95f, 0.75f, -2.95f), new(-0.35f, -0.35f, 3.2f), 70, -5);

    /// <summary>The shot after a crash. At this position no flying block of the target blocks the view.</summary>
    private static readonly Shot Fallen = new(new(1.1f, 1.8f, -4.4f), new(0, 0.6f, 3), 64);

    /// <summary>The camera takes one second divided by this to change to the shot after a crash.</summary>
    private const float BlendRate = 2.5f;

    /// <summary>The first shot of the flight: the driver flies out of his vehicle toward the camera, large in front of the sky.</summary>
    private static readonly Shot Thrown = new(new(0.7f, -0.5f, 2.9f), new(0.05f, 0.1f, 0), 62, -8);

    /// <summary>Duration of the first shot, which shows the driver from the front, in seconds.</summary>
    private const float FrontTime = 0.6f;

    private bool _hasFlown;
    private float _fallen, _flightTime;

    protected virtual Shot Aloft => Flying;

    /// <summary>Whether the camera now shows the driver from the front. The player can't see then what is ahead of the driver.</summary>
    public bool ShowsFront => _flightTime is > 0 and < FrontTime && _fallen == 0;

    protected sealed override Shot Seen => ShowsFront ? Thrown : Aloft.Toward(Fallen, _fallen);

    protected sealed override bool IsNow => RunView.DriverFlies || _fallen > 0 && rig.cameraState != CameraMove.State.finish;

    protected sealed override bool IsCut => true;

    public sealed override void CameraStep()
    {
        var flies = RunView.DriverFlies;
        _hasFlown |= flies;
        _flightTime = flies ? _flightTime + Time.Delta : 0;
        if (_hasFlown && !flies)
            _fallen = Maths.MoveTowards(_fallen, 1, BlendRate * Time.Delta);
        base.CameraStep();
    }
}
