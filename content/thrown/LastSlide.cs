namespace GameContent;

/// <summary>Whoever would come to rest right before it slides on into it: so close is no loss.</summary>
internal sealed class LastSlide : Component
{
    /// <summary>Metres before a target.</summary>
    private const float Near = 3;

    /// <summary>Metres a second.</summary>
    private const float Least = 3.5f;

    /// <summary>Metres above the ground of who flies.</summary>
    private const float Aloft = 2;

    /// <summary>Metres from its middle to its edges.</summary>
    public float aside;

    /// <summary>Metres before it.</summary>
    public float reach = Near;

    protected override void PhysicsStep()
    {
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body })
            return;
        var way = Transform.Position - body.Position;
        if (way.Z > 0 && way.Z < reach && Math.Abs(way.X) < aside && -way.Y < Aloft && body.Velocity.Z < Least)
            body.Velocity = body.Velocity with { Z = Least };
    }
}
