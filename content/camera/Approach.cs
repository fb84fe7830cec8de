namespace GameContent;

/// <summary>
/// Holds the camera still for the last metres before a hero hits the target, so that the whole target is visible. The hero is drawn near
/// the camera, because he would otherwise become tiny as he flies away from it.
/// </summary>
internal sealed class Approach : CameraControl
{
    /// <summary>Position of the camera relative to the front of a target of the usual size, in metres.</summary>
    private static readonly Vector3 CameraFromTarget = new(1.2f, -1.5f, -18.5f);

    /// <summary>Height of the point that the camera looks at, in metres above the target's middle.</summary>
    private const float LookHeight = -1.6f;

    /// <summary>Vertical view angle, in degrees.</summary>
    private const float ViewAngle = 74;

    /// <summary>The view begins when the hero is this far behind the camera's position, in metres.</summary>
    private const float StartDistance = 24;

    /// <summary>Where the hero is drawn in this view: metres to the right of the camera, above it and ahead of it.</summary>
    private static readonly Vector3 HeroFromCamera = new(-0.36f, -0.6f, 3);

    /// <summary>How fast the camera moves into this view and out of it, per second of real time.</summary>
    private const float BlendRate = 2.2f;

    public CameraMove rig = null!;

    private float _blend;

    /// <summary>Where to draw the hero's hips. Null leaves them where they are.</summary>
    public Vector3? Place { get; private set; }

    public static Approach AddTo(CameraMove rig)
    {
        var approach = rig.Object.Add<Approach>();
        approach.rig = rig;
        return approach;
    }

    public override CameraOrder Order => CameraOrder.Approach;

    public override void CameraStep()
    {
        Place = null;
        // After a win, <see cref="EndView"/> shows the winner.
        if (GameManager.win)
        {
            if (_blend > 0 && SceneTarget.Ins.OrNone()?.shatterParent.OrNone() is { } burst)
                KeepIntact(burst, false);
            _blend = 0;
            return;
        }
        if (SceneTarget.Ins.OrNone() is not { } target || rig.target.OrNone() is not { } hero)
            return;
        var size = target.Transform.Scale.Y;
        var middle = Bullseye.MiddleOf(target);
        var stand = middle + CameraFromTarget * size;
        var isNow = IsNow(middle, size, stand.Z - StartDistance);
        _blend = Maths.MoveTowards(_blend, isNow ? 1 : 0, BlendRate * Time.RealDelta);
        if (target.shatterParent.OrNone() is { } pieces)
            KeepIntact(pieces, isNow);
        if (_blend == 0)
            return;
        var camera = rig.Cam;
        var cameraTransform = rig.Cam.Transform;
        var mount = rig.Cam.Transform.Parent!;
        var part = Maths.Soften(_blend);
        var seen = Vector3.Transform(hero.Position - cameraTransform.Position, Quaternion.Inverse(cameraTransform.Rotation));
        var place = Maths.Lerp(cameraTransform.Position, stand with { Z = Math.Min(cameraTransform.Position.Z, stand.Z) }, part);
        var turn = Maths.Slerp(cameraTransform.Rotation, Maths.LookRotation(middle + new Vector3(0, LookHeight * size, 0) - place), part);
        mount.Rotation = turn * Quaternion.Inverse(CameraRig.CameraOnMount);
        mount.Position += place - cameraTransform.Position;
        camera.Zoom = Maths.Lerp(camera.Zoom, camera.ZoomTo(ViewAngle), part);
        Place = place + Vector3.Transform(Maths.Lerp(seen, HeroFromCamera, part), turn);
    }

    /// <summary>
    /// Keeps the pieces of the target visible while the hero flies at them. Otherwise the pieces near the camera are hidden.
    /// </summary>
    private static void KeepIntact(Transform pieces, bool isWhole)
    {
        if (pieces.Get<ClearView>() is not { } clear || clear.Enabled != isWhole)
            return;
        clear.Enabled = !isWhole;
        foreach (var piece in pieces.Children)
            piece.Get<Renderer>()?.Enabled = true;
    }

    private static bool IsNow(Vector3 middle, float size, float from)
    {
        if (RagdollController.Ins is not { } hero || !(hero.IsSteered || hero.isAloft) || hero.position.Z < from)
            return false;
        var offset = middle - hero.position;
        var miss = offset - hero.velocity * (offset.Z / Math.Max(hero.velocity.Z, 1));
        return offset.Z > 0 && new Vector2(miss.X, miss.Y).Length() < Bullseye.Size / 2 * size;
    }
}
