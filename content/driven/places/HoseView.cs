namespace GameContent;

/// <summary>Over the roof of a fire engine, from where somebody aims who stands behind the hose. At the end it draws back, and the mountain is seen that burns.</summary>
internal sealed class HoseView : LeaningView
{
    private static readonly Shot Aiming = new(new(0, 6, -4.6f), new(0, 3.4f, 10), 72);
    private static readonly Shot Over = new(new(4, 5, -12.5f), new(0.2f, 0.4f, 0), 62);

    /// <summary>Of the way from the one to the other, each second.</summary>
    private const float Rate = 0.9f;

    private float _part;

    protected override Shot Seen
    {
        get
        {
            var part = _part * _part * (3 - 2 * _part);
            return new(
                Vector3.Transform(Vector3.Lerp(Aiming.Eye, Over.Eye, part), Lean(1 - part)),
                Vector3.Transform(Vector3.Lerp(Aiming.Look, Over.Look, part), Lean(1 - part)),
                Maths.Lerp(Aiming.View, Over.View, part));
        }
    }

    protected override bool IsNow => true;

    protected override bool IsSteady => _part > 0;

    /// <summary>In the air he looks ahead, however it leans.</summary>
    protected override float SlopeOf(Transform followed) => NewCarCounterManager.Instance?.CarScript is { afterJump: true } ? 0 : followed.Forward.Y;

    protected override void FrameStep()
    {
        base.FrameStep();
        if (rig.cameraState is CameraMove.State.landing or CameraMove.State.finish)
            _part = Maths.MoveTowards(_part, 1, Rate * Time.Delta);
    }
}
