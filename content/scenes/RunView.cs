using static Game.CameraMove;

namespace GameContent;

/// <summary>
/// Moves the camera nearer and farther where the rig leaves it in its place: the view widens on the slope and narrows
/// after the landing, and the vehicle is to be large and whole all the time.
/// </summary>
internal sealed class RunView : Component
{
    private static readonly Vector3 OnSlope = new(0, 4.9f, 2);
    private static readonly Vector3 OnGround = new(0, 12.5f, 2.8f);

    private static readonly Vector3 WhileDrawing = new(10.3f, 21, -3);

    // As fast as the view changes.
    private const float SlopeRate = 0.75f;
    private const float GroundRate = 0.5f;
    private const float DrawingRate = 2.5f;

    // The rig goes to a place above the vehicle: a glide, no jump.
    private const float GlideTime = 0.6f;

    // Where a run ends in the middle of a flight, in the sea or by the skip button, the rig stops at once. The picture
    // swings out instead, above whatever the vehicle still does at that height.
    private const float SwingRate = 2.5f;

    public CameraMove rig = null!;

    private Vector3 _place;
    private Vector3 _speed;
    private Vector3 _end;
    private float _delta;
    private bool _swings;
    private Body? _vehicle;
    private Vector3 _placeOnSlope;

    // Stands before the rig on its object, so it moves first.
    protected override void LateStep()
    {
        if (rig.cameraState == State.finish && !rig.updatePos)
            Swing();
        else if (_delta > 0)
            _speed = (Transform.Position - _place) / _delta;
        (_place, _delta) = (Transform.Position, Time.Delta);
        switch (rig.cameraState)
        {
            case State.startLiveOps:
                Hold(WhileDrawing);
                break;
            case State.start when GameManager.liveOps:
                Hold(CameraRig.AtStart);
                break;
            case State.downhill:
                rig.deltaVector0 = rig.deltaVector1 = Maths.Lerp(rig.deltaVector1, PlaceOnSlope(), SlopeRate * Time.Delta);
                break;
            case State.landing or State.closeToTarget:
                var eye = rig.Cam.Transform;
                eye.LocalPosition = Maths.Lerp(eye.LocalPosition, OnGround, GroundRate * Time.Delta);
                break;
            case State.finish:
                rig.cameraMoveSmoothTime = GlideTime;
                break;
        }
    }

    private Vector3 PlaceOnSlope()
    {
        if (!ReferenceEquals(_vehicle, rig.targetRigid))
        {
            _vehicle = rig.targetRigid;
            _placeOnSlope = _vehicle.OrNone()?.Get<LongVehicle>()?.placeOnSlope ?? OnSlope;
        }
        return _placeOnSlope;
    }

    private void Swing()
    {
        if (!_swings)
            _end = Transform.Position;
        _swings = true;
        if (rig.target != null)
            _end = rig.target.Position with { Y = _end.Y };
        var away = Transform.Position - _end;
        var push = (_speed + away * SwingRate) * Time.Delta;
        var kept = MathF.Exp(-SwingRate * Time.Delta);
        Transform.Position = _end + (away + push) * kept;
        _speed = (_speed - push * SwingRate) * kept;
    }

    /// <summary>The later phases go on from there.</summary>
    private void Hold(Vector3 place) =>
        rig.Cam.Transform.LocalPosition = rig.deltaVector0 = rig.deltaVector1 = Maths.Lerp(rig.deltaVector1, place, DrawingRate * Time.Delta);
}
