namespace GameContent;

/// <summary>What floats in the sky sinks in time before it would come behind the gauges at the left, or the way out at the right.</summary>
internal sealed class BelowGauges : Component
{
    // Shares of the picture: the lower edge of the gauges, from below, and their right one; from farther right on it sinks.
    private const float Top = 0.79f;
    private const float Right = 0.34f;
    private const float From = 0.56f;

    // The same of the way out.
    private const float OutTop = 0.85f;
    private const float OutLeft = 0.77f;
    private const float OutFrom = 0.6f;

    /// <summary>Hangs in this, and may move there as it likes.</summary>
    public Transform thing = null!;

    /// <summary>From its origin to its side and to its top, in metres.</summary>
    public Vector2 half;

    /// <summary>Metres.</summary>
    private float _sunk;

    protected override void LateStep()
    {
        if (Camera.Main is not { } camera)
            return;
        var eye = camera.Transform;
        var middle = thing.Position + Vector3.UnitY * _sunk;
        var far = Vector3.Dot(middle - eye.Position, eye.Forward);
        var sunk = 0f;
        if (far > half.X)
        {
            // Metres from the lower edge of the picture to the upper one, at that distance.
            var high = 2 * far * camera.HalfHeight();
            var at = camera.WorldToViewport(middle);
            var top = at.Y + half.Y / high;
            var aside = half.X / (high * camera.Aspect);
            sunk = high * Math.Max(
                Math.Max(top - Top, 0) * Maths.InverseLerp(From, Right, at.X - aside),
                Math.Max(top - OutTop, 0) * Maths.InverseLerp(OutFrom, OutLeft, at.X + aside));
        }
        if (sunk == _sunk)
            return;
        _sunk = sunk;
        Transform.LocalPosition = new Vector3(0, -sunk, 0);
    }
}
