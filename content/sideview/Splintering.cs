namespace GameContent;

/// <summary>
/// A post that falls over flies into splinters: nobody would see a car behind a heap of them. Physics learns nothing of that.
/// </summary>
internal sealed class Splintering : Component
{
    /// <summary>Of its length, up: it leans a little only as a car rolls against it.</summary>
    private const float Stands = 0.97f;

    protected override void LateStep()
    {
        if (Math.Abs(Transform.Up.Y) > Stands)
            return;
        Get<Renderer>()!.Enabled = Enabled = false;
        ParticleController.Instance?.ShowParticle(
            Transform.Position - new Vector3(0, 0, 1),
            ParticleController.Type.explosionWall,
            Palette.RailRed
        );
    }
}
