namespace GameContent;

/// <summary>
/// What somebody is thrown from drops out of the picture as he flies on: a long lens stands behind it, and would show it cut
/// open.
/// </summary>
internal sealed class LeftBehind : Component
{
    /// <summary>Metres that he has flown when it begins to drop.</summary>
    private const float From = 2.5f;

    /// <summary>Metres that it drops, for each square metre after them.</summary>
    public float pace = 0.17f;

    private float _height;

    protected override void OnFirstFrame() => _height = Transform.LocalPosition.Y;

    protected override void LateStep()
    {
        var flown = RagdollController.Ins is { physicRagdollEnabled: true, ragdollMainRigid: { } body }
            ? Math.Max(body.Position.Z - From, 0)
            : 0;
        Transform.LocalPosition = Transform.LocalPosition with { Y = _height - pace * flown * flown };
    }
}
