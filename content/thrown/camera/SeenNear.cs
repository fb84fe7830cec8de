namespace GameContent;

/// <summary>A net is seen by who comes to it. Before that it would only be lines before the sky.</summary>
internal sealed class SeenNear : Component
{
    /// <summary>Metres of the way.</summary>
    private const float Reach = 9;

    private Renderer _look = null!;

    protected override void OnCreated() => _look = Get<Renderer>()!;

    protected override void LateStep() =>
        _look.Enabled = Stuntman.Thrown is { ragdollMainRigid: { } body } && Math.Abs(body.Position.Z - Transform.Position.Z) < Reach;
}
