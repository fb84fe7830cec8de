namespace GameContent;

/// <summary>Who has leapt off his bike has it below him until one of them touches something: a trick, and not a fall.</summary>
internal sealed class BikeBelow : Component
{
    /// <summary>Metres from him to its wheels.</summary>
    private static readonly Vector3 Place = new(0, -1.7f, -0.4f);

    /// <summary>How soon it is there.</summary>
    private const float Grip = 6;

    private RagdollController _rider = null!;
    private Body _body = null!;

    protected override void OnCreated() => (_rider, _body) = (Get<RagdollController>()!, Get<Body>()!);

    protected override void PhysicsStep()
    {
        if (!_rider.IsSteered || NewCarCounterManager.Instance?.CarScript is not { afterFirstHit: false } bike)
            return;
        var left = _body.Position + Place - bike.Rigid.Position;
        bike.Rigid.Velocity = _body.Velocity + left * Grip;
        bike.Rigid.Spin = default;
        // It leans to where he steers, its front wheel up.
        bike.Rigid.Turn(Maths.FromEuler(-14, 0, -left.X * 14));
    }
}
