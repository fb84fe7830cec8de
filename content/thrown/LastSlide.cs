namespace GameContent;

/// <summary>
/// Whoever would come to rest right before it slides on into it: so close is no loss. Who has slid all the way there has no force
/// left to break through a wall.
/// </summary>
internal sealed class LastSlide : Component
{
    /// <summary>Metres before a target.</summary>
    private const float Near = 3;

    /// <summary>Metres a second.</summary>
    private const float Least = 3.5f;

    /// <summary>Metres above the ground of who flies.</summary>
    private const float Aloft = 2;

    // Metres: up to which he lies on the ground, and from where he came down there to a wall that holds him.
    private const float Lying = 0.9f, Long = 10;

    /// <summary>Holds him then; none: one slides in from anywhere.</summary>
    public SceneObject? wall;

    /// <summary>Metres from its middle to its edges.</summary>
    public float aside;

    /// <summary>Metres before it.</summary>
    public float reach = Near;

    /// <summary>Where he was in the air last.</summary>
    private float _down;

    protected override void PhysicsStep()
    {
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body })
            return;
        var way = Transform.Position - body.Position;
        var isLying = body.Position.Y < Lying;
        if (!isLying)
            _down = body.Position.Z;
        var isHeld = wall != null && isLying && Transform.Position.Z - _down > Long;
        wall.OrNone()?.SetActive(isHeld);
        if (isHeld)
            return;
        if (way.Z > 0 && way.Z < reach && Math.Abs(way.X) < aside && -way.Y < Aloft && body.Velocity.Z < Least)
            body.Velocity = body.Velocity with { Z = Least };
    }
}
