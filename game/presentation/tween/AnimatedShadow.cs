namespace Game;

/// <summary>The shadow of an element of the interface. Its size and opacity change with the element's height above it.</summary>
public sealed class AnimatedShadow : Component
{
    public Transform? targetTrans;

    /// <summary>Size of the shadow when the element is lowest, relative to the shadow's original size.</summary>
    public float bottomScaleFactor = 0.5f;

    /// <summary>Size of the shadow when the element is highest, relative to the shadow's original size.</summary>
    public float upperScaleFactor = 2;

    /// <summary>
    /// Opacity of the shadow while the element is lower than at the start. The curve goes from the shadow's own height (0) to the element's
    /// height at the start (1).
    /// </summary>
    public Curve bottomAlphaCurve = Curve.Line(0, 0, 1, 1);

    /// <summary>
    /// Opacity of the shadow while the element is higher than at the start. The curve goes from the element's height at the start (0) to
    /// twice that height (1).
    /// </summary>
    public Curve upperAlphaCurve = Curve.Line(0, 1, 1, 0);

    private CanvasGroup? _group;
    private Vector3 _restPosition;
    private Vector3 _restScale;
    private float factor = 1;
    private float maxDist;
    private float shift;

    protected override void OnFirstFrame()
    {
        if (targetTrans == null)
        {
            Destroy(this);
            return;
        }
        _restPosition = Transform.LocalPosition;
        _restScale = Transform.LocalScale;
        _group = Get<CanvasGroup>() ?? Object.Add<CanvasGroup>();
        _group.Interactable = false;
        _group.BlocksPointer = false;
        _group.IgnoreParentGroups = false;
        maxDist = Math.Abs(targetTrans.LocalPosition.Y - _restPosition.Y);
        shift = _restPosition.X - targetTrans.LocalPosition.X;
    }

    protected override void FrameStep()
    {
        if (targetTrans == null || _group == null)
            return;
        var above = targetTrans.LocalPosition;
        factor = maxDist > 0 ? (above.Y - _restPosition.Y) / maxDist : 1;
        Transform.LocalPosition = _restPosition with { X = above.X + shift };
        if (factor <= 1)
        {
            Transform.LocalScale = _restScale * Maths.Lerp(bottomScaleFactor, 1, factor);
            _group.Alpha = bottomAlphaCurve.At(factor);
        }
        else
        {
            Transform.LocalScale = _restScale * Maths.Lerp(1, upperScaleFactor, factor - 1);
            _group.Alpha = upperAlphaCurve.At(factor - 1);
        }
    }
}
