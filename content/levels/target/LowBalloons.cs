namespace GameContent;

/// <summary>
/// Balloons that hold a target. In a crash the eye looks up at them from near by, and on the way there they stand before it, high in
/// the picture: they come down to the target, and get smaller, so that the upper edge does not cut them, and no gauge or button
/// covers them.
/// </summary>
internal sealed class LowBalloons : Component
{
    /// <summary>The lower edge of the gauges, as a share of the picture's height.</summary>
    private const float Gauges = 0.845f;

    /// <summary>The same of the way out, at the right.</summary>
    private const float Button = 0.85f;

    // Between the two the sky is free, as shares of the picture's width, and in how much of it they get out of the way.
    private const float Left = 0.3f;
    private const float Right = 0.76f;
    private const float Soft = 0.06f;

    private const float Smallest = 0.34f;

    private const float Rate = 12;

    /// <summary>Of the target, and of the balloons, in metres above the target's foot.</summary>
    public float from, to;

    /// <summary>Metres to each side.</summary>
    public float half;

    private Closeups? _closeups;
    private float _size = 1;

    protected override void OnFirstFrame() => _closeups = CameraMove.Instance?.Get<Closeups>();

    protected override void LateStep()
    {
        var isCrash = _closeups.OrNone() is { Now: > Moment.Win };
        if (!isCrash && !GameManager.inGameplay || Camera.Main is not { } camera)
            return;
        var low = At(0, from).Y;
        var high = At(0, to).Y;
        var wanted = Fitting(Gauges);
        if (!isCrash)
            wanted = Math.Min(
                Maths.Lerp(1, wanted, (Left + Soft - At(-half, to).X) / Soft),
                Maths.Lerp(1, Fitting(Button), (At(half, to).X - Right + Soft) / Soft));
        _size = Maths.Lerp(_size, wanted, Rate * Time.RealDelta);
        Transform.LocalScale = new Vector3(_size);
        Transform.LocalPosition = new Vector3(0, from * (1 - _size), 0);

        float Fitting(float edge) => Maths.Clamp((edge - low) / Math.Max(high - low, 0.01f), Smallest, 1);
        Vector3 At(float aside, float metres) => camera.WorldToViewport(Transform.Parent!.ToWorld(new Vector3(aside, metres, 0)));
    }
}
