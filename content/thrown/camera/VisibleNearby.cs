namespace GameContent;

/// <summary>Shows a net only when the character is near. From afar it would just be lines in front of the sky.</summary>
internal sealed class VisibleNearby : Component
{
    /// <summary>The net is visible when the character is nearer to it than this along the course, in metres.</summary>
    private const float MaxDistance = 9;

    private Renderer _renderer = null!;

    protected override void OnCreated() => _renderer = Get<Renderer>()!;

    protected override void LateStep() =>
        _renderer.Enabled =
            Stuntman.Thrown is { ragdollMainRigid: { } body } && Math.Abs(body.Position.Z - Transform.Position.Z) < MaxDistance;
}
