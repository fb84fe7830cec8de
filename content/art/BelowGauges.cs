namespace GameContent;

/// <summary>
/// Lowers a floating object, such as a balloon, before it would be hidden by the gauges at the top left or the exit
/// button at the top right.
/// </summary>
internal sealed class BelowGauges : Component
{
    /// <summary>Lower edge of the gauges, as a fraction of the screen's height from below.</summary>
    private const float GaugesBottom = 0.79f;

    /// <summary>Right edge of the gauges, as a fraction of the screen's width from the left.</summary>
    private const float GaugesRight = 0.34f;

    /// <summary>
    /// The object begins to sink when its left edge is to the left of this position, as a fraction of the screen's width.
    /// </summary>
    private const float GaugesSinkFrom = 0.56f;

    /// <summary>Lower edge of the exit button, as a fraction of the screen's height from below.</summary>
    private const float ExitBottom = 0.85f;

    /// <summary>Left edge of the exit button, as a fraction of the screen's width from the left.</summary>
    private const float ExitLeft = 0.77f;

    /// <summary>
    /// The object begins to sink when its right edge is to the right of this position, as a fraction of the screen's width.
    /// </summary>
    private const float ExitSinkFrom = 0.6f;

    /// <summary>
    /// The balloon or airship: a child of this object, so that it can sway or fly while this object lowers it.
    /// </summary>
    public Transform floating = null!;

    /// <summary>Half the width and half the height of the object, in metres.</summary>
    public Vector2 halfSize;

    /// <summary>How far the object is lowered now, in metres.</summary>
    private float _sunk;

    protected override void LateStep()
    {
        if (Camera.Main is not { } camera)
            return;
        var view = camera.Transform;
        var center = floating.Position + Vector3.UnitY * _sunk;
        var distance = Vector3.Dot(center - view.Position, view.Forward);
        var sunk = 0f;
        if (distance > halfSize.X)
        {
            // Height of the visible area at the object's distance, in metres.
            var viewHeight = 2 * distance * camera.HalfHeight();
            var at = camera.WorldToViewport(center);
            var top = at.Y + halfSize.Y / viewHeight;
            var halfWidth = halfSize.X / (viewHeight * camera.Aspect);
            sunk = viewHeight * Math.Max(
                Math.Max(top - GaugesBottom, 0) * Maths.InverseLerp(GaugesSinkFrom, GaugesRight, at.X - halfWidth),
                Math.Max(top - ExitBottom, 0) * Maths.InverseLerp(ExitSinkFrom, ExitLeft, at.X + halfWidth));
        }
        if (sunk == _sunk)
            return;
        _sunk = sunk;
        Transform.LocalPosition = new Vector3(0, -sunk, 0);
    }
}
