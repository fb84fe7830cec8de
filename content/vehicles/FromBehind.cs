namespace GameContent;

/// <summary>A beam of light that is only seen from behind its lamp: from before it would fill the picture.</summary>
internal sealed class FromBehind : Component
{
    public Renderer beam = null!;

    protected override void LateStep()
    {
        if (Camera.Main is { } camera)
            beam.Enabled = Vector3.Dot(camera.Transform.Position - Transform.Position, Transform.Forward) < 0;
    }
}
