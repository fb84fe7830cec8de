namespace GameContent;

/// <summary>
/// Lowers the stand from which a character is thrown out of the frame as he flies on. The camera is behind the stand with a long
/// lens, and would cut into it.
/// </summary>
internal sealed class DroppingStand : Component
{
    /// <summary>The stand begins to drop when the character has flown this far, in metres.</summary>
    private const float DropStart = 2.5f;

    /// <summary>How far the stand drops for each square metre flown after that, in metres.</summary>
    public float dropRate = 0.17f;

    private float _height;

    protected override void OnFirstFrame() => _height = Transform.LocalPosition.Y;

    protected override void LateStep()
    {
        var flown = RagdollController.Ins is { physicRagdollEnabled: true, ragdollMainRigid: { } body }
            ? Math.Max(body.Position.Z - DropStart, 0)
            : 0;
        Transform.LocalPosition = Transform.LocalPosition with { Y = _height - dropRate * flown * flown };
    }
}
