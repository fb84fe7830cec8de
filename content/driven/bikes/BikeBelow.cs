namespace GameContent;

/// <summary>
/// Who flies on his own takes his bike along below him, as he sat on it, until one of them touches something: a trick, and not a
/// fall.
/// </summary>
internal sealed class BikeBelow : Component
{
    /// <summary>How soon it is in its place.</summary>
    private const float Grip = 12;

    /// <summary>Metres by which he has risen from the saddle.</summary>
    private const float Risen = 0.25f;

    // How soon both are upright, and degrees by which they lean for each metre a second to the side.
    private const float Righting = 5;
    private const float Lean = 2.2f;

    private RagdollController _rider = null!;
    private Body _body = null!;
    private Vector3? _place;

    protected override void OnCreated() => (_rider, _body) = (Get<RagdollController>()!, Get<Body>()!);

    protected override void PhysicsStep()
    {
        if (!_rider.IsSteered || NewCarCounterManager.Instance?.CarScript is not { afterFirstHit: false } bike)
            return;
        // Nose a little up, and leaning to where he steers.
        var lean = Maths.FromEuler(-12, 0, -_body.Velocity.X * Lean);
        var turn = lean * Quaternion.Inverse(_body.Rotation);
        _body.Spin = new Vector3(turn.X, turn.Y, turn.Z) * (2 * MathF.CopySign(Righting, turn.W));
        var way = bike.Rigid.Position - _body.Position;
        _place ??= Vector3.Transform(way, Quaternion.Inverse(_body.Rotation)) - new Vector3(0, Risen, 0);
        bike.Rigid.Velocity = _body.Velocity + (Vector3.Transform(_place.Value, _body.Rotation) - way) * Grip;
        bike.Rigid.Spin = default;
        bike.Rigid.Turn(_body.Rotation);
    }
}
