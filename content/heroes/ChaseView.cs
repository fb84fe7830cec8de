using static Game.CameraMove;

namespace GameContent;

/// <summary>
/// Follows a hero through the air, near and low behind him: from there he sees where he goes. The rig, which would turn
/// away from that, has the picture again as soon as he touches something.
/// </summary>
internal sealed class ChaseView : Component
{
    private static readonly Shot Behind = new(new(0, 3, -5.2f), new(0, -1.6f, 8), 68);

    /// <summary>Of the way there and back, each second.</summary>
    private const float Rate = 1.6f;

    /// <summary>So far from the edge nothing is between him and the camera.</summary>
    private const float Clear = 8;

    public CameraMove rig = null!;

    private float _part;

    // Stands behind the rig on its object, so it has the last word.
    protected override void LateStep()
    {
        var (eye, mount) = (rig.Cam.Transform, rig.Cam.Transform.Parent!);
        (mount.LocalPosition, mount.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        var hero = NewCarCounterManager.Instance?.CarScript.OrNone()?.ragdollController.OrNone();
        var flies = rig.cameraState is State.jump or State.flying && hero is { ragdollEnabled: true, physicRagdollEnabled: false } && hero.Transform.Position.Z > Clear;
        _part = Maths.MoveTowards(_part, flies ? 1 : 0, Rate * Time.Delta);
        var part = _part * _part * (3 - 2 * _part);
        var seen = rig.Cam.FieldOfView;
        rig.Cam.Zoom = MathF.Tan(seen * Maths.ToRadians / 2) / MathF.Tan(Maths.Lerp(seen, Behind.View, part) * Maths.ToRadians / 2);
        if (part <= 0 || rig.target.OrNone() is not { } followed)
            return;
        var place = Maths.Lerp(eye.Position, followed.Position + Behind.Eye, part);
        mount.Rotation = Maths.Slerp(eye.Rotation, Behind.Rotation, part) * Quaternion.Inverse(CameraRig.Down);
        mount.Position += place - eye.Position;
    }
}
