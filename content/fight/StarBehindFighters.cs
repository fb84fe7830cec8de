namespace GameContent;

/// <summary>Keeps the star of a hit behind both fighters, as seen from the camera, so that it doesn't hide them.</summary>
internal sealed class StarBehindFighters : Component
{
    /// <summary>Distance of the star behind the fighters, in metres.</summary>
    private const float Distance = 0.85f;

    protected override void LateStep()
    {
        if (Camera.Main is { } camera)
            Transform.Position = camera.Behind(Transform.Parent!.Position, Distance);
    }
}
