namespace GameContent;

/// <summary>
/// Comes toward the middle for who steers to its side, but not far enough: seen from behind, a ring is right before a vehicle
/// that will pass well beside it. Who stays in the middle has to come to it, and so has who is too far out.
/// </summary>
internal sealed class MeetingRing : Component
{
    /// <summary>Metres that it comes at most.</summary>
    private const float Most = 2.5f;

    /// <summary>Metres from its middle at which he comes through for certain.</summary>
    private const float Sure = 2;

    /// <summary>Metres to its side, from which on he is seen to want it.</summary>
    private const float Steered = 1.5f;

    /// <summary>Seconds before he comes by.</summary>
    private const float Next = 1.6f;

    /// <summary>Of what is left, each second.</summary>
    private const float Rate = 5;

    private float _home;

    protected override void OnFirstFrame() => _home = Transform.Position.X;

    protected override void FrameStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript is not { afterJump: true, afterFirstHit: false, Rigid: var body }
            || body.Get<AirSteering>() is not { } hand
        )
            return;
        var at = Transform.Position;
        if (at.Z < body.Position.Z || at.Z > body.Position.Z + Next * body.Velocity.Z)
            return;
        var side = Math.Sign(_home);
        var passes = hand.PassesAt(at.Z);
        var coming = passes * side > Steered ? Math.Clamp((_home - passes) * side - Sure, 0, Most) : 0;
        Transform.Position = at with { X = Maths.Lerp(at.X, _home - side * coming, Rate * Time.Delta) };
    }
}
