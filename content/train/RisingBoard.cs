namespace GameContent;

/// <summary>
/// Raises a station's sign when the camera comes close. Otherwise the signs of two stations would be seen one behind the other.
/// </summary>
internal sealed class RisingBoard : Component
{
    /// <summary>Distance from the camera at which the sign begins to rise, in metres.</summary>
    private const float RiseStart = 42;

    /// <summary>Distance from the camera at which the sign has risen completely, in metres.</summary>
    private const float RiseEnd = 30;

    private float _shown = 1;

    protected override void LateStep()
    {
        if (Camera.Main is not { } camera)
            return;
        var shown = Maths.InverseLerp(RiseStart, RiseEnd, Vector3.Distance(camera.Transform.Position, Transform.Position));
        if (shown == _shown)
            return;
        _shown = shown;
        Transform.LocalScale = new Vector3(Math.Max(Maths.Soften(shown), 0.001f));
    }
}
