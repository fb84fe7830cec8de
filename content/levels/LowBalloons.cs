namespace GameContent;

/// <summary>
/// Balloons that hold a target. In a crash the eye looks up at them from near by: they come down to the target then, and get smaller,
/// so that the picture's upper edge does not cut them and no gauge covers them.
/// </summary>
internal sealed class LowBalloons : Component
{
    /// <summary>The lower edge of the gauges, as a share of the picture's height.</summary>
    private const float Gauges = 0.845f;

    private const float Smallest = 0.34f;

    private const float Rate = 12;

    /// <summary>Of the target, and of the balloons, in metres above the target's foot.</summary>
    public float from, to;

    private Closeups? _closeups;
    private float _size = 1;

    protected override void OnFirstFrame() => _closeups = CameraMove.Instance?.Get<Closeups>();

    protected override void LateStep()
    {
        if (_closeups.OrNone() is not { Now: > Moment.Win } || Camera.Main is not { } camera)
            return;
        var (low, high) = (HeightOf(from), HeightOf(to));
        _size = Maths.Lerp(_size, Maths.Clamp((Gauges - low) / Math.Max(high - low, 0.01f), Smallest, 1), Rate * Time.RealDelta);
        (Transform.LocalScale, Transform.LocalPosition) = (new Vector3(_size), new Vector3(0, from * (1 - _size), 0));

        float HeightOf(float metres) => camera.WorldToViewport(Transform.Parent!.ToWorld(new Vector3(0, metres, 0))).Y;
    }
}
