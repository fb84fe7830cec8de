namespace GameContent;

/// <summary>
/// A snowman falls to pieces before the stone, or he would stand in the middle of it. The weight of his snow still slows down who
/// runs into him.
/// </summary>
internal sealed class SnowBurst : Component
{
    /// <summary>Metres from the middle of the stone to that of a snowman at its edge.</summary>
    private const float Touch = 1.7f;

    /// <summary>Metres above the ice, of the middle of a snowman.</summary>
    private const float Middle = 1.1f;

    /// <summary>The share of the speed with which the pieces fly on, or they would be left behind unseen.</summary>
    private const float Along = 0.8f;

    private SceneObject _look = null!;
    private ParticleSystem _snow = null!;
    private TossedHat _hat = null!;

    /// <param name="look">Below him: his weight stays.</param>
    /// <param name="snow">All snowmen share it.</param>
    /// <param name="hat">So they do this one.</param>
    public static void AddTo(SceneObject man, SceneObject look, ParticleSystem snow, TossedHat hat)
    {
        var burst = man.Add<SnowBurst>();
        burst._look = look;
        burst._snow = snow;
        burst._hat = hat;
    }

    protected override void FrameStep()
    {
        if (
            RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body }
            || ((body.Position - Transform.Position) with { Y = 0 }).Length() > Touch
        )
            return;
        Enabled = false;
        _look.SetActive(false);
        var along = body.Velocity with { Y = 0 } * Along;
        _snow.Transform.Position = Transform.Position + Middle * Vector3.UnitY;
        _snow.Carried = along;
        _snow.Play();
        _hat.Toss(Transform, along, Math.Sign(Transform.Position.X - body.Position.X));
    }
}
