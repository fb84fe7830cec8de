namespace GameContent;

/// <summary>
/// Who steers for a drum comes down on it, however hard he was kicked: he glides a little farther, or drops a little sooner.
/// </summary>
internal sealed class DrumGlide : Component
{
    /// <summary>
    /// Metres from a drum, ahead of it or behind it, where he would come down else. They stand now on one side, now on the other:
    /// nobody passes between two of a side.
    /// </summary>
    private const float Along = 17;

    /// <summary>Metres beside a drum's rim where he still touches it.</summary>
    public const float Arm = 0.6f;

    /// <summary>The share of the way to the right fall that he finds in a second.</summary>
    private const float Grip = 7;

    private List<Drum> _drums = [];

    protected override void OnFirstFrame() => _drums = Transform.Parent!.AllBelow<Drum>();

    protected override void PhysicsStep()
    {
        if (
            !PlayerInput.PointerHeld
            || !Swerve.IsNow
            || RagdollController.Ins?.ragdollMainRigid is not { } body
            || body.Velocity.Y > 0
            || body.Position.Y < Drum.Top
        )
            return;
        var left = body.SecondsTo(Drum.Top);
        if (Aim(Swerve.Ins!.AsideIn(left, body), body.Position.Z + body.Velocity.Z * left) is not { } drum)
            return;
        var seconds = (drum.Transform.Position.Z - body.Position.Z) / body.Velocity.Z;
        if (seconds < Time.Delta)
            return;
        var wanted = (Drum.Top - body.Position.Y) / seconds - PhysicsWorld.Gravity.Y / 2 * seconds;
        body.Velocity = body.Velocity with { Y = Maths.Lerp(body.Velocity.Y, Math.Min(wanted, 0), Grip * Time.Delta) };
    }

    /// <summary>The one next to where he comes down.</summary>
    private Drum? Aim(float aside, float ahead)
    {
        Drum? aim = null;
        var least = Along;
        foreach (var drum in _drums)
        {
            var at = drum.Transform.Position;
            if (!drum.Enabled || Math.Abs(at.X - aside) > Drum.Radius + Arm || Math.Abs(at.Z - ahead) > least)
                continue;
            aim = drum;
            least = Math.Abs(at.Z - ahead);
        }
        return aim;
    }
}
