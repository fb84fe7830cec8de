namespace GameContent;

/// <summary>The last metres before a target that he is going to hit are seen from aside: from behind it would be a wall before the eye.</summary>
internal sealed class Approach : Component
{
    private static readonly Shot Beside = new(new(1.2f, -0.45f, -3), new(-0.4f, 1.5f, 5), 88);

    /// <summary>Metres before it.</summary>
    private const float Near = 27;

    /// <summary>Metres before its middle at which the eye stays back: it is not to come into it.</summary>
    private const float StaysBack = 6.5f;

    /// <summary>Of the way there and back, each second in real time.</summary>
    private const float Rate = 3;

    public CameraMove rig = null!;

    private float _part;

    protected override void LateStep()
    {
        _part = Maths.MoveTowards(_part, IsNow() ? 1 : 0, Rate * Time.RealDelta);
        if (_part == 0 || rig.target.OrNone() is not { } hero)
            return;
        var (camera, eye, mount) = (rig.Cam, rig.Cam.Transform, rig.Cam.Transform.Parent!);
        var part = _part * _part * (3 - 2 * _part);
        var beside = hero.Position + Beside.Eye;
        if (SceneTarget.Ins.OrNone() is { } target)
            beside.Z = Math.Min(beside.Z, target.EndPos.Z - StaysBack * target.Transform.Scale.Y);
        var place = Maths.Lerp(eye.Position, beside, part);
        mount.Rotation = Maths.Slerp(eye.Rotation, Beside.Rotation, part) * Quaternion.Inverse(CameraRig.Down);
        mount.Position += place - eye.Position;
        camera.Zoom = Maths.Lerp(camera.Zoom, MathF.Tan(camera.FieldOfView * Maths.ToRadians / 2) / MathF.Tan(Beside.View * Maths.ToRadians / 2), part);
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
