namespace GameContent;

/// <summary>
/// Spreads the push of the last hit over the loser's whole ragdoll, so that he flies, turns over and lies stretched out. If only
/// his hips were pushed, he would fold up.
/// </summary>
internal sealed class Sprawl : Component
{
    /// <summary>The hit counts as landed above this average speed, in metres per second.</summary>
    private const float MinSpeed = 1;

    /// <summary>How fast the loser falls over backward, in radians per second.</summary>
    private const float FallSpin = 2.4f;

    private Body[] _limbs = [];

    protected override void OnFirstFrame() => _limbs = [.. AllBelow<Body>()];

    protected override void FrameStep()
    {
        var push = Vector3.Zero;
        var mass = 0f;
        foreach (var limb in _limbs)
        {
            push = push + limb.Velocity * limb.Mass;
            mass = mass + limb.Mass;
        }
        if (push.Length() < MinSpeed * mass)
            return;
        var middle = _limbs[0].Position;
        var spin = Vector3.Cross(Vector3.UnitY, Maths.Normalise(push with { Y = 0 })) * FallSpin;
        foreach (var limb in _limbs)
        {
            limb.Velocity = push / mass + Vector3.Cross(spin, limb.Position - middle);
            limb.Spin = spin;
        }
        Enabled = false;
    }
}
