namespace GameContent;

/// <summary>
/// Lowers the stand out of the frame after the character has been thrown from it. Otherwise it would block the view of the camera behind
/// it.
/// </summary>
internal sealed class DroppingStand : Component
{
    /// <summary>The stand begins to drop when the character has flown this far, in metres.</summary>
    private const float DropStart = 2.5f;

    /// <summary>
    /// Metres by which the stand has dropped when the character is 1 m beyond <see cref="DropStart"/>. The drop grows with the square of
    /// this distance.
    /// </summary>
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
