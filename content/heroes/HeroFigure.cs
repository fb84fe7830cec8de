namespace GameContent;

/// <summary>
/// Decides how a flying hero is drawn. He is never so flat that he looks like a thin line. Shortly before the target, the camera stops and
/// he flies on. He is then drawn close to the camera, so that he doesn't become tiny. Collisions use his real position.
/// </summary>
internal sealed class HeroFigure : CameraControl
{
    /// <summary>
    /// Fraction of the hero's real sideways lean that is drawn. With the full angle he would be seen edge-on, as a
    /// line.
    /// </summary>
    private const float LeanShare = 0.45f;

    private static readonly Vector3 Hips = DriverBody.Limbs[DriverBody.Hips].Joint;

    /// <summary>
    /// How much more upright the hero is drawn near the target, in degrees. Seen from behind, a hero who flies flat would be a thin line
    /// there.
    /// </summary>
    private const float RaisedAtTarget = 30;

    /// <summary>How fast the hero turns more upright near the target. At 1, this takes one second. At 2, it takes half a second.</summary>
    private const float RaiseRate = 2.2f;

    /// <summary>Speed at which the hero rocks from side to side, in radians per second.</summary>
    private const float RockingSpeed = 1.9f;

    public Approach approach = null!;

    /// <summary>
    /// Changes the drawn rotation, in degrees: more upright, leaning to the right, rocking from side to side, and turned to
    /// the right.
    /// </summary>
    public (float Upright, float Leaning, float Rocking, float Turned) extraRotation;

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

    public override CameraOrder Order => CameraOrder.HeroFigure;

    public override void CameraStep()
    {
        // Draw the hero without changes while the camera looks over his shoulders.
        if (RagdollController.Ins is not { IsSteered: true, cameraFPV: null, anim: { } clips } hero)
            return;
        var turn = Maths.ToEuler(hero.Transform.Rotation);
        _raised = Maths.MoveTowards(_raised, approach.Place == null ? 0 : RaisedAtTarget, RaisedAtTarget * RaiseRate * Time.RealDelta);
        _time += Time.Delta;
        turn.X = Maths.DeltaAngle(0, turn.X) - Math.Max(_raised, extraRotation.Upright);
        turn.Z = Maths.DeltaAngle(0, turn.Z) * LeanShare - extraRotation.Leaning + extraRotation.Rocking * MathF.Sin(_time * RockingSpeed);
        turn.Y += extraRotation.Turned;
        var rotation = Maths.FromEuler(turn);
        Show(approach.Place ?? hero.Transform.Position, rotation);
    }

    /// <param name="hips">Position at which the hero's hips are drawn.</param>
    public void Show(Vector3 hips, Quaternion rotation)
    {
        if (RagdollController.Ins?.anim is not { } clips)
            return;
        _drawn = clips.Transform;
        _drawn.SetPose(hips - Vector3.Transform(Hips, rotation), rotation);
    }
}
