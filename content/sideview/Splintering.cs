namespace GameContent;

/// <summary>
/// Replaces a falling post with splinters, because a heap of posts would hide the cars. Physics is not affected.
/// </summary>
internal sealed class Splintering : Component
{
    /// <summary>
    /// A post counts as standing while the Y part of its up direction is more than this. It leans a little when a car rolls
    /// against it.
    /// </summary>
    private const float MinUprightness = 0.97f;

    protected override void LateStep()
    {
        if (Math.Abs(Transform.Up.Y) > MinUprightness)
            return;
        Get<Renderer>()!.Enabled = Enabled = false;
        ParticleController.Instance?.ShowParticle(
            Transform.Position - new Vector3(0, 0, 1),
            ParticleController.Type.explosionWall,
            Palette.RailRed
        );
    }
}
