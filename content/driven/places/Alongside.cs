namespace GameContent;

/// <summary>Who dives and rises is seen from the side, from the first moment on: one sees how deep he is, and what comes next.</summary>
internal sealed class Alongside : OwnView
{
    private static readonly Shot Waiting = new(new(4.8f, 3.9f, -11.2f), new(0.2f, 0.9f, 2.4f), 64);
    private static readonly Shot Diving = Waiting with { Look = new(-0.2f, 0.5f, 5) };

    /// <summary>Of the way from the one to the other, each second.</summary>
    private const float Rate = 0.8f;

    private float _part;

    protected override Shot Seen => Waiting.Toward(Diving, _part);

    protected override bool IsNow => rig.cameraState != CameraMove.State.finish;

    protected override void FrameStep()
    {
        if (GameManager.inGameplay)
            _part = Maths.MoveTowards(_part, 1, Rate * Time.Delta);
    }
}
