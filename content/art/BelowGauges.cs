namespace GameContent;

/// <summary>What floats in the sky sinks in time before it would come behind the gauges at the left.</summary>
internal sealed class BelowGauges : Component
{
    // Shares of the picture: the lower edge of the gauges, from below, and their right one; from farther right on it sinks.
    private const float Top = 0.79f;
    private const float Right = 0.34f;
    private const float From = 0.56f;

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
            var left = at.X - half.X / (high * camera.Aspect);
            sunk = Math.Max(at.Y - Top + half.Y / high, 0) * high * Maths.Clamp01((From - left) / (From - Right));
        }
        if (sunk == _sunk)
            return;
        _sunk = sunk;
        Transform.LocalPosition = new Vector3(0, -sunk, 0);
    }
}
