namespace GameContent;

/// <summary>
/// A snowman that bursts right before the character reaches it, so that he never seems to be stuck inside it. Its collider stays
/// and slows him down.
/// </summary>
internal sealed class SnowBurst : Component
{
    /// <summary>The snowman bursts at this distance between his middle and the character's, in metres.</summary>
    private const float BurstDistance = 1.7f;

    /// <summary>Height of the snowman's middle above the ice, in metres.</summary>
    private const float MiddleHeight = 1.1f;

    /// <summary>
    /// The snow of a burst snowman flies on with this fraction of the character's speed. Otherwise it would stay behind, out of sight.
    /// </summary>
    private const float SpeedShare = 0.8f;

    private SceneObject _look = null!;
    private ParticleSystem _snow = null!;
    private TossedHat _hat = null!;

    /// <param name="look">The visible snowman, without its collider.</param>
    /// <param name="snow">The flying snow, shared by all snowmen.</param>
    /// <param name="hat">The flying hat, shared by all snowmen.</param>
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
            || ((body.Position - Transform.Position) with { Y = 0 }).Length() > BurstDistance
        )
            return;
        Enabled = false;
        _look.SetActive(false);
        var along = body.Velocity with { Y = 0 } * SpeedShare;
        _snow.Transform.Position = Transform.Position + MiddleHeight * Vector3.UnitY;
        _snow.Carried = along;
        _snow.Play();
        _hat.Toss(Transform, along, Math.Sign(Transform.Position.X - body.Position.X));
    }
}
