namespace GameContent;

/// <summary>
/// After a throw, lowers the stand on which the character stood until it is out of the frame. The camera looks from behind the
/// stand, which would block the view.
/// </summary>
internal sealed class DroppingStand : Component
{
    /// <summary>The stand begins to drop when the character has flown this far, in metres.</summary>
    private const float DropStart = 2.5f;

    /// <summary>
    /// How fast the stand drops: metres for each square of the metres that the character has flown after <see cref="DropStart"/>.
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
