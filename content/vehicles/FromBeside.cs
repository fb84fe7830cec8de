namespace GameContent;

/// <summary>
/// A beam of light that is only seen from the side: from before it would fill the picture, and from behind it would veil what it
/// shines on.
/// </summary>
internal sealed class FromBeside : Component
{
    /// <summary>Cosine of the angle to the beam from which on one looks along it.</summary>
    private const float Along = -0.5f;

    /// <summary>The same to the ground. Of who turns over it would stand in the sky like a post.</summary>
    private const float Steep = 0.4f;

    public Renderer beam = null!;

    protected override void LateStep()
    {
        if (Camera.Main is { } camera)
            beam.Enabled =
                Math.Abs(Transform.Forward.Y) < Steep
                && Vector3.Dot(Maths.Normalise(camera.Transform.Position - Transform.Position), Transform.Forward) is > Along and < 0;
    }
}
