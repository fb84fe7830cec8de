namespace GameContent;

/// <summary>
/// Has the one who falls in the picture with the cloth that is held under him, both whole; once nobody has to catch him any more,
/// with the door that he flies into.
/// </summary>
internal sealed class CatchView : BorrowedEye
{
    /// <summary>The cloth far below him, and just before he comes down on it.</summary>
    private static readonly Pair Falls = new(new(-0.06f, 0.32f), 5.2f, new(0.06f, -0.28f), 62, -4),
        Lands = new(new(0, 0.34f), 7.6f, new(0, -0.28f), 64, -4);

    private static readonly Pair Arrives = new(new(0.16f, -0.08f), 3.7f, new(-0.2f, 0.2f), 66, -4);

    // Metres from the cloth to him.
    private const float Far = 17;
    private const float Near = 3;

    /// <summary>Metres before the cloth and before the door, where the eye does not turn after them any more.</summary>
    private const float OnCloth = 2.5f;
    private const float Passing = 6;

    /// <summary>Metres below him that the cloth is looked for at least: the eye does not look up from who has fallen beside it.</summary>
    private const float Below = 2;

    /// <summary>Metres above the ground, of the eye: it sees the cloth from above.</summary>
    private const float OverCloth = 3.3f;

    // How soon it comes after him, and after what he flies to.
    private const float Calm = 16;
    private const float Turning = 3.5f;

    /// <summary>Of the way from the cloth to the door, and back to the rig, in a second.</summary>
    private const float Rate = 1.8f;

    private readonly EyeFloor _floor = new();
    private RescueCloth? _cloth;
    private TargetHeight? _door;
    private Vector3 _at;
    private Vector3 _way;
    private float _arrives;
    private float _isOver;
    private bool _follows;

    private RescueCloth? Cloth => _cloth.OrNone() ?? (_cloth = Search.First<RescueCloth>());

    private TargetHeight? Door => _door.OrNone() ?? (_door = Search.First<TargetHeight>());

    protected override void LateStep()
    {
        if (_isOver >= 1 || RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body })
            return;
        if (Cloth is not { } cloth || Door is not { } door)
            return;
        var at = body.Position;
        _at = _follows ? Maths.Lerp(_at + body.Velocity * Time.Delta, at, 1 - MathF.Exp(-Calm * Time.Delta)) : at;
        _arrives = Maths.MoveTowards(_arrives, cloth.IsNeeded ? 0 : 1, Rate * Time.Delta);
        _isOver = Maths.MoveTowards(_isOver, cloth.HasMissed ? 1 : 0, Rate * Time.Delta);
        var down = cloth.Middle - _at;
        down.Y = Math.Min(down.Y, -Below);
        var way = Maths.Lerp(down, door.Transform.Position + door.metres / 2 * Vector3.UnitY - _at, Maths.Soften(_arrives));
        _way = _follows ? Maths.Lerp(_way, way, 1 - MathF.Exp(-Turning * Time.Delta)) : way;
        _follows = true;
        var pair = Lands.Toward(Falls, Maths.Clamp01((_way.Length() - Near) / (Far - Near))).Toward(Arrives, _arrives);
        var camera = rig.Cam;
        var eye = Take();
        var shot = pair.Of(_way, camera.Aspect, Maths.Lerp(OnCloth, Passing, _arrives));
        shot = shot.Moved(Math.Max(Math.Max(_floor.High, OverCloth * (1 - _arrives)) - _at.Y - shot.Eye.Y, 0) * Vector3.UnitY);
        _floor.Follow(_at + shot.Eye);
        var back = Maths.Soften(_isOver);
        eye.SetPose(Maths.Lerp(_at + shot.Eye, eye.Position, back), Maths.Slerp(shot.Rotation, eye.Rotation, back));
        camera.Zoom = Maths.Lerp(camera.ZoomTo(shot.View), camera.Zoom, back);
    }
}
