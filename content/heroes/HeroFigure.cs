namespace GameContent;

/// <summary>
/// How a flying hero is drawn: never edge-on, and before his target as large as on his way. What he hits finds him where he is.
/// </summary>
internal sealed class HeroFigure : Component
{
    /// <summary>Of what he leans to a side: farther, and he would be a line.</summary>
    private const float Lean = 0.45f;

    private static readonly Vector3 Hips = DriverBody.Limbs[DriverBody.Hips].Joint;

    /// <summary>
    /// Degrees by which he raises his head before the target, and the share of that each second: from behind he would be a line
    /// there, too.
    /// </summary>
    private const float Raised = 30;
    private const float Rate = 2.2f;

    /// <summary>Radians a second.</summary>
    private const float Pace = 1.9f;

    public Approach approach = null!;

    /// <summary>
    /// Degrees by which he is more upright than he flies, leans to the right, rocks to each side of that, and is turned to the
    /// right.
    /// </summary>
    public (float Upright, float Leaning, float Rocking, float Turned) shown;

    private Transform? _drawn;
    private float _raised;
    private float _time;

    protected override void PhysicsStep()
    {
        if (_drawn.OrNone() is { } drawn)
        {
            drawn.LocalPosition = -Hips;
            drawn.LocalRotation = Quaternion.Identity;
        }
        _drawn = null;
    }

    // Stands behind all that moves the camera.
    protected override void LateStep()
    {
        // Who sees over his own shoulders sees himself as he is.
        if (RagdollController.Ins is not { IsSteered: true, cameraFPV: null, anim: { } clips } hero)
            return;
        var turn = Maths.ToEuler(hero.Transform.Rotation);
        _raised = Maths.MoveTowards(_raised, approach.Place == null ? 0 : Raised, Raised * Rate * Time.RealDelta);
        _time += Time.Delta;
        turn.X = Maths.DeltaAngle(0, turn.X) - Math.Max(_raised, shown.Upright);
        turn.Z = Maths.DeltaAngle(0, turn.Z) * Lean - shown.Leaning + shown.Rocking * MathF.Sin(_time * Pace);
        turn.Y += shown.Turned;
        var rotation = Maths.FromEuler(turn);
        Show(approach.Place ?? hero.Transform.Position, rotation);
    }

    /// <param name="hips">Where they are to be seen.</param>
    public void Show(Vector3 hips, Quaternion rotation)
    {
        if (RagdollController.Ins?.anim is not { } clips)
            return;
        _drawn = clips.Transform;
        _drawn.SetPose(hips - Vector3.Transform(Hips, rotation), rotation);
    }
}
