namespace GameContent;

/// <summary>
/// A puck or light on the ice below a sliding character. It leans when he steers to the side. Before the throw it is out of sight.
/// </summary>
internal sealed class GroundFollower : Component
{
    /// <summary>Height of the puck above the ground, in metres.</summary>
    private const float Height = 0.08f;

    /// <summary>
    /// Height of the puck above the ground after a win, in metres. Negative, because the puck sinks a little under the character, who
    /// stands on it.
    /// </summary>
    private const float WonHeight = -0.1f;

    /// <summary>Smallest distance of the puck below the middle of the character, in metres.</summary>
    private const float BelowBody = 0.34f;

    /// <summary>Height of the puck before the throw, in metres. At this height the puck is out of sight below the ice.</summary>
    public const float OutOfSight = -3;

    /// <summary>How far the puck leans in degrees, for each metre per second of sideways speed.</summary>
    private const float Lean = 2;

    /// <summary>Largest angle by which the puck leans into a bend, in degrees.</summary>
    private const float MaxLean = 14;

    /// <summary>Flames burn behind the puck above this forward speed, in metres per second.</summary>
    private const float MinFireSpeed = 3.5f;

    public ParticleSystem[] fires = [];

    /// <summary>How far a lying character presses the puck down, in metres. The puck rises again when he sits up.</summary>
    public float Sunk => Math.Max(Height - Transform.Position.Y, 0);

    protected override void LateStep()
    {
        if (RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body })
            return;
        Transform.Rotation = Maths.FromEuler(0, 0, Swerve.IsNow ? Maths.Clamp(-body.Velocity.X * Lean, -MaxLean, MaxLean) : 0);
        foreach (var fire in fires)
            fire.Emission = body.Velocity.Z > MinFireSpeed;
        Transform.Position = body.Position with { Y = Math.Min(GameManager.win ? WonHeight : Height, body.Position.Y - BelowBody) };
    }
}
