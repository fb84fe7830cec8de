namespace GameContent;

/// <summary>
/// The wind rises only as who was kicked comes down for the first time: a good kick leads straight to the drums. Who flies on
/// to the posts has it against him.
/// </summary>
internal sealed class Lull : Component
{
    /// <summary>Metres from which on nobody comes down on a drum.</summary>
    private float _end;

    private bool _falls;

    public static void Put(SceneBuilder s, SceneObject scenery, float end) => s.Object("Lull", scenery).Add<Lull>()._end = end;

    // Who has just been kicked is steered already.
    protected override void OnFirstFrame() => Swerve.Ins?.isCalm = true;

    protected override void PhysicsStep()
    {
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } || Swerve.Ins is not { } swerve)
            return;
        _falls |= body.Velocity.Y < 0;
        Enabled = !_falls || body.Velocity.Y < 0 && body.Position.Y > Drum.Top;
        swerve.isCalm = Enabled && body.Position.Z + body.Velocity.Z * body.SecondsTo(Drum.Top) < _end;
    }
}
