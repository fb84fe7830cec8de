namespace GameContent;

/// <summary>
/// A headlight beam that is only drawn when seen from the side. From the front it would fill the frame, and from behind it would hide the
/// objects that it lights.
/// </summary>
internal sealed class SideViewBeam : Component
{
    /// <summary>
    /// The beam is drawn only while the cosine of the angle between the beam and the direction to the camera is between this value and 0.
    /// </summary>
    private const float MinCosine = -0.5f;

    /// <summary>
    /// The beam is hidden if it points up or down by more than this, as the sine of the angle. On a tumbling vehicle it
    /// would stand in the sky like a post.
    /// </summary>
    private const float MaxSlope = 0.4f;

    public Renderer beam = null!;

    protected override void LateStep()
    {
        if (Camera.Main is { } camera)
            beam.Enabled =
                Math.Abs(Transform.Forward.Y) < MaxSlope
                && Vector3.Dot(Maths.Normalise(camera.Transform.Position - Transform.Position), Transform.Forward) is > MinCosine and < 0;
    }
}
