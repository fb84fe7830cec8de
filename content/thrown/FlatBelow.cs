namespace GameContent;

/// <summary>Stays flat on the ground below the one who was thrown, however he turns. Before that it is out of sight.</summary>
internal sealed class FlatBelow : Component
{
    /// <summary>Metres above the ground, and from the middle of his body at least. Who has won stands on the ground itself.</summary>
    private const float High = 0.08f, Won = -0.1f, Below = 0.2f;

    /// <summary>Metres.</summary>
    public const float OutOfSight = -3;

    protected override void LateStep()
    {
        if (RagdollController.Ins is { physicRagdollEnabled: true, ragdollMainRigid: { } body })
            Transform.Position = body.Position with { Y = Math.Min(GameManager.win ? Won : High, body.Position.Y - Below) };
    }
}
