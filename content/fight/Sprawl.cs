namespace GameContent;

/// <summary>
/// The last blow pushes only the hips, around which he would fold: all of him is to fly, to turn over, and to lie stretched out.
/// </summary>
internal sealed class Sprawl : Component
{
    /// <summary>Metres a second of all of him, from which on the blow has met.</summary>
    private const float Thrown = 1;

    /// <summary>How fast he falls over backward, a second, in radians.</summary>
    private const float Over = 2.4f;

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
        if (push.Length() < Thrown * mass)
            return;
        var middle = _limbs[0].Position;
        var spin = Vector3.Cross(Vector3.UnitY, Maths.Normalise(push with { Y = 0 })) * Over;
        foreach (var limb in _limbs)
        {
            limb.Velocity = push / mass + Vector3.Cross(spin, limb.Position - middle);
            limb.Spin = spin;
        }
        Enabled = false;
    }
}
