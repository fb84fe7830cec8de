namespace GameContent;

/// <summary>Flies up on the side that somebody leaves who is steered aside: it is seen at once what the finger does.</summary>
internal sealed class SwerveWake : Component
{
    /// <summary>Metres a second to the side: less is none of the player's doing.</summary>
    private const float Least = 2.5f;

    /// <summary>Of his own speed, so that it stays behind him and does not fly into the lens.</summary>
    private const float Carried = 0.75f;

    private Vector2 _from;
    private float _rise;

    private ParticleSystem _wake = null!;

    /// <param name="look">Builds it, to fly along z.</param>
    /// <param name="from">Metres from his middle to where it begins: to the side that he leaves, and up.</param>
    /// <param name="rise">Metres that it goes up for each to the side.</param>
    public static void Put(SceneBuilder s, SceneObject scenery, Func<SceneObject, ParticleSystem> look, Vector2 from, float rise)
    {
        var place = s.Object("SwerveWake", scenery);
        var wake = place.Add<SwerveWake>();
        wake._wake = look(place);
        wake._from = from;
        wake._rise = rise;
    }

    protected override void LateStep()
    {
        var body = Swerve.IsNow ? RagdollController.Ins!.ragdollMainRigid! : null;
        var isAside = body != null && Math.Abs(body.Velocity.X) > Least;
        _wake.Emission = isAside;
        if (!isAside)
            return;
        var left = -Math.Sign(body!.Velocity.X);
        Transform.Position = body.Position + new Vector3(left * _from.X, _from.Y, 0);
        Transform.Rotation = Maths.LookRotation(new Vector3(left, _rise, -0.4f));
        _wake.Carried = body.Velocity * Carried;
    }
}
