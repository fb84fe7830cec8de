namespace GameContent;

/// <summary>The last metres before a target that he is going to hit: the eye stays back and lets him fly on, so that both are seen whole.</summary>
internal sealed class Approach : Component
{
    /// <summary>From him to the eye, as long as the target is far enough.</summary>
    private static readonly Vector3 Behind = new(0, 4.2f, -4.5f);

    private const float View = 74;

    /// <summary>Metres before it.</summary>
    private const float Near = 34;

    /// <summary>Metres before it at which the eye stays.</summary>
    private const float StaysBack = 11.5f;

    /// <summary>What the eye looks at, of the way from him to the target's middle.</summary>
    private const float Between = 0.5f;

    /// <summary>Of the way there and back, each second in real time.</summary>
    private const float Rate = 2.5f;

    // Metres from the eye from which on he is drawn larger, and how large at most: he would be a speck before the target.
    private const float Large = 5.5f;
    private const float Largest = 1.9f;

    public CameraMove rig = null!;

    private float _part;
    private float _size = 1;

    // Only the picture has him larger: what he hits finds him as he is.
    protected override void PhysicsStep()
    {
        if (_part > 0)
            Draw(1);
    }

    protected override void LateStep()
    {
        _part = Maths.MoveTowards(_part, IsNow() ? 1 : 0, Rate * Time.RealDelta);
        if (_part == 0 || rig.target.OrNone() is not { } hero || SceneTarget.Ins.OrNone() is not { } target)
            return;
        var (camera, eye, mount) = (rig.Cam, rig.Cam.Transform, rig.Cam.Transform.Parent!);
        var part = _part * _part * (3 - 2 * _part);
        var behind = hero.Position + Behind;
        behind.Z = Math.Min(behind.Z, target.EndPos.Z - StaysBack * target.Transform.Scale.Y);
        var place = Maths.Lerp(eye.Position, behind, part);
        var look = Maths.LookRotation(Maths.Lerp(hero.Position, Bullseye.MiddleOf(target), Between) - behind);
        mount.Rotation = Maths.Slerp(eye.Rotation, look, part) * Quaternion.Inverse(CameraRig.Down);
        mount.Position += place - eye.Position;
        camera.Zoom = Maths.Lerp(camera.Zoom, MathF.Tan(camera.FieldOfView * Maths.ToRadians / 2) / MathF.Tan(View * Maths.ToRadians / 2), part);
        Draw(Maths.Lerp(1, Maths.Clamp((hero.Position - place).Length() / Large, 1, Largest), part));
    }

    /// <summary>Larger about his hips. Who sees over his own shoulders is near enough.</summary>
    private void Draw(float size)
    {
        if (RagdollController.Ins is not { cameraFPV: null, anim: { } clips })
            return;
        clips.Transform.LocalScale *= size / _size;
        clips.Transform.LocalPosition = -size * DriverBody.Limbs[DriverBody.Hips].Joint;
        _size = size;
    }

    private static bool IsNow()
    {
        if (GameManager.win)
            return true;
        if (SceneTarget.Ins.OrNone() is not { } target || RagdollController.Ins is not { IsSteered: true } hero)
            return false;
        var way = Bullseye.MiddleOf(target) - hero.position;
        var miss = way - hero.velocity * (way.Z / Math.Max(hero.velocity.Z, 1));
        return way.Z is > 0 and < Near && new Vector2(miss.X, miss.Y).Length() < Bullseye.Size / 2 * target.Transform.LocalScale.Y;
    }
}
