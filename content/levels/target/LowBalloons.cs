namespace GameContent;

/// <summary>
/// Lowers and shrinks the balloons above a target when they would reach the top of the frame, so that they stay completely visible and no
/// gauge or button covers them.
/// </summary>
internal sealed class LowBalloons : Component
{
    /// <summary>Height of the lower edge of the displays at the top of the screen, as a fraction of the frame's height.</summary>
    private const float GaugesBottom = 0.845f;

    /// <summary>Height of the lower edge of the exit button at the right of the screen, as a fraction of the frame's height.</summary>
    private const float ButtonBottom = 0.85f;

    /// <summary>Left edge of the part of the sky that no display or button covers, as a fraction of the frame's width.</summary>
    private const float FreeSkyLeft = 0.3f;

    /// <summary>Right edge of the part of the sky that no display or button covers, as a fraction of the frame's width.</summary>
    private const float FreeSkyRight = 0.76f;

    /// <summary>
    /// Balloons shrink gradually when they are closer than this to <see cref="FreeSkyLeft"/> or <see cref="FreeSkyRight"/>, as a fraction
    /// of the frame's width.
    /// </summary>
    private const float EdgeWidth = 0.06f;

    private const float MinSize = 0.34f;

    private const float ResizeRate = 12;

    /// <summary>
    /// Height of the target's upper edge (`from`) and of the balloons' upper edge (`to`), in metres above the target's lower edge.
    /// </summary>
    public float from;
    public float to;

    /// <summary>Half the width of all balloons together, in metres.</summary>
    public float halfWidth;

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
        var wanted = Fitting(GaugesBottom);
        if (!isCrash)
            wanted = Math.Min(
                Maths.Lerp(1, wanted, (FreeSkyLeft + EdgeWidth - At(-halfWidth, to).X) / EdgeWidth),
                Maths.Lerp(1, Fitting(ButtonBottom), (At(halfWidth, to).X - FreeSkyRight + EdgeWidth) / EdgeWidth));
        _size = Maths.Lerp(_size, wanted, ResizeRate * Time.RealDelta);
        Transform.LocalScale = new Vector3(_size);
        Transform.LocalPosition = new Vector3(0, from * (1 - _size), 0);

        float Fitting(float edge) => Maths.Clamp((edge - low) / Math.Max(high - low, 0.01f), MinSize, 1);
        Vector3 At(float sideways, float height) => camera.WorldToViewport(Transform.Parent!.ToWorld(new Vector3(sideways, height, 0)));
    }
}
