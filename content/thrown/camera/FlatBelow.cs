namespace GameContent;

/// <summary>
/// Stays on the ground below the one who was thrown, however he turns, and lies in the bends that he is steered through. Before
/// that it is out of sight.
/// </summary>
internal sealed class FlatBelow : Component
{
    /// <summary>Metres above the ground, and from the middle of his body at least. Who has won stands on the ground itself.</summary>
    private const float High = 0.08f;
    private const float Won = -0.1f;
    private const float Below = 0.2f;

    /// <summary>Metres.</summary>
    public const float OutOfSight = -3;

    // Degrees for each metre a second to the side, and at most.
    private const float Lean = 2;
    private const float MostLean = 14;

    /// <summary>Metres a second from which on it burns.</summary>
    private const float Hot = 3.5f;

    /// <summary>Behind it, as long as he is fast.</summary>
    public ParticleSystem[] fires = [];

    protected override void LateStep()
    {
        if (RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body })
            return;
        Transform.Rotation = Maths.FromEuler(0, 0, Swerve.IsNow ? Maths.Clamp(-body.Velocity.X * Lean, -MostLean, MostLean) : 0);
        foreach (var fire in fires)
            fire.Emission = body.Velocity.Z > Hot;
        Transform.Position = body.Position with { Y = Math.Min(GameManager.win ? Won : High, body.Position.Y - Below) };
    }
}
