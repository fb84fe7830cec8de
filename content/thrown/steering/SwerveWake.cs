namespace GameContent;

/// <summary>
/// Snow or air that flies up behind a character who is steered sideways. It shows players at once that their finger steers him.
/// </summary>
internal sealed class SwerveWake : Component
{
    /// <summary>
    /// Snow or air flies up only if the character moves sideways faster than this, in metres per second. A slower character only drifts.
    /// </summary>
    private const float MinSideSpeed = 2.5f;

    /// <summary>
    /// The snow or air moves with this fraction of the character's speed, so that it stays behind him without flying into the camera.
    /// </summary>
    private const float SpeedShare = 0.75f;

    private Vector2 _offset;
    private float _slope;

    private ParticleSystem _wake = null!;

    /// <param name="look">Builds an effect that flies along z.</param>
    /// <param name="offset">
    /// Where the effect starts, in metres from the character's middle. X points to the left when he moves right, and to the right when he
    /// moves left. Y points up.
    /// </param>
    /// <param name="slope">How far the effect rises for each metre to the side.</param>
    public static void Put(SceneBuilder s, SceneObject scenery, Func<SceneObject, ParticleSystem> look, Vector2 offset, float slope)
    {
        var place = s.Object("SwerveWake", scenery);
        var wake = place.Add<SwerveWake>();
        wake._wake = look(place);
        wake._offset = offset;
        wake._slope = slope;
    }

    protected override void LateStep()
    {
        var body = Swerve.IsNow ? RagdollController.Ins!.ragdollMainRigid! : null;
        var isTurning = body != null && Math.Abs(body.Velocity.X) > MinSideSpeed;
        _wake.Emission = isTurning;
        if (!isTurning)
            return;
        var left = -Math.Sign(body!.Velocity.X);
        Transform.Position = body.Position + new Vector3(left * _offset.X, _offset.Y, 0);
        Transform.Rotation = Maths.LookRotation(new Vector3(left, _slope, -0.4f));
        _wake.Carried = body.Velocity * SpeedShare;
    }
}
