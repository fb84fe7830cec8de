namespace GameContent;

/// <summary>
/// Low behind the car, as one sees a road that comes at him. Who has fallen off it is seen from above, higher and higher, below
/// what he has missed.
/// </summary>
internal sealed class RoadView : LeaningView
{
    private static readonly Shot Behind = new(new(0, 3.1f, -6.3f), new(0, -0.3f, 5), 74);
    private static readonly Shot Above = new(new(0, 5, -10.5f), new(0, 3.1f, -0.5f), 66);

    // Metres a second, and in all.
    private const float Rising = 1;
    private const float Highest = 1.5f;

    /// <summary>Of the way from the one to the other, each second.</summary>
    private const float Rate = 1.1f;

    private float _part;
    private float _rise;

    protected override Shot Seen =>
        Behind.Turned(Lean).Toward(Above with { Eye = Above.Eye + new Vector3(0, _rise, 0) }, _part);

    protected override bool IsNow => true;

    protected override bool LeavesCloseups => true;

    /// <summary>Who has fallen off tumbles.</summary>
    protected override float SlopeOf(Transform followed) => _part > 0 ? 0 : followed.Forward.Y;

    protected override void FrameStep()
    {
        base.FrameStep();
        if (rig.cameraState is not (CameraMove.State.landing or CameraMove.State.finish))
            return;
        _part = Maths.MoveTowards(_part, 1, Rate * Time.Delta);
        _rise = Math.Min(_rise + Rising * Time.Delta, Highest);
    }
}
