namespace GameContent;

/// <summary>
/// A rider who lets go of the bike takes it along below him until one of them touches something. It looks like a trick and not like a
/// fall.
/// </summary>
internal sealed class BikeBelow : Component
{
    /// <summary>How fast the bike moves to its place below the rider, per second.</summary>
    private const float FollowRate = 12;

    /// <summary>Distance between the saddle and the rider, in metres.</summary>
    private const float SaddleGap = 0.25f;

    // How fast rider and bike turn upright, per second, and the degrees by which they lean for each metre a second to the side.
    private const float RightingRate = 5;
    private const float LeanBySpeed = 2.2f;

    private RagdollController _rider = null!;
    private Body _body = null!;
    private Vector3? _placeBelow;

    protected override void OnCreated()
    {
        _rider = Get<RagdollController>()!;
        _body = Get<Body>()!;
    }

    protected override void PhysicsStep()
    {
        if (!_rider.IsSteered || NewCarCounterManager.Instance?.CarScript is not { afterFirstHit: false } bike)
            return;
        // The nose is a little up, and both lean to the side to which the player steers.
        var lean = Maths.FromEuler(-12, 0, -_body.Velocity.X * LeanBySpeed);
        var turn = lean * Quaternion.Inverse(_body.Rotation);
        _body.Spin = new Vector3(turn.X, turn.Y, turn.Z) * (2 * MathF.CopySign(RightingRate, turn.W));
        var toBike = bike.Rigid.Position - _body.Position;
        _placeBelow ??= Vector3.Transform(toBike, Quaternion.Inverse(_body.Rotation)) - new Vector3(0, SaddleGap, 0);
        bike.Rigid.Velocity = _body.Velocity + (Vector3.Transform(_placeBelow.Value, _body.Rotation) - toBike) * FollowRate;
        bike.Rigid.Spin = default;
        bike.Rigid.Turn(_body.Rotation);
    }
}
