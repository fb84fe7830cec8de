namespace GameContent;

/// <summary>
/// Low behind the car, as one sees a road that comes at him. Who has fallen off it is seen from above, higher and higher, and
/// at last from all sides.
/// </summary>
internal sealed class RoadView : LeaningView
{
    private static readonly Shot Behind = new(new(0, 3.4f, -7.4f), new(0, 0.7f, 5), 76);
    private static readonly Shot Above = new(new(0, 9, -6.6f), new(0, 0, -1.3f), 60);

    // Metres a second, and in all.
    private const float Rising = 4;
    private const float Highest = 9;

    /// <summary>Of the way from the one to the other, each second.</summary>
    private const float Rate = 1.1f;

    /// <summary>Radians a second around who lies there.</summary>
    private const float Circling = 0.3f;

    private float _part;
    private float _rise;
    private float _turn;

    protected override Shot Seen =>
        Behind.Turned(Lean).Toward((Above with { Eye = Above.Eye + new Vector3(0, _rise, 0) }).Turned(Quaternion.CreateFromAxisAngle(Vector3.UnitY, _turn)), _part);

    protected override bool IsNow => true;

    /// <summary>Who has fallen off tumbles.</summary>
    protected override float SlopeOf(Transform followed) => _part > 0 ? 0 : followed.Forward.Y;

    protected override void FrameStep()
    {
        base.FrameStep();
        if (rig.cameraState is not (CameraMove.State.landing or CameraMove.State.finish))
            return;
        _part = Maths.MoveTowards(_part, 1, Rate * Time.Delta);
        _rise = Math.Min(_rise + Rising * Time.Delta, Highest);
        if (rig.cameraState == CameraMove.State.finish)
            _turn += Circling * Time.Delta;
    }
}
