namespace GameContent;

/// <summary>
/// Lifts the eye out of the ground, whoever has put it there: beside somebody who lies below what he has missed, a view of both
/// begins under him. He keeps his height in the picture. Stands after all else that moves the camera.
/// </summary>
internal sealed class EyeAboveGround : CameraControl
{
    /// <summary>Metres of the eye above the ground.</summary>
    private const float Clear = 0.8f;

    // Metres above the eye from which the ground is looked for, and how far down.
    private const float Over = 40;
    private const float Depth = Over + Clear;

    /// <summary>Metres to who is followed at least: right above him the eye would not know where to turn.</summary>
    private const float Least = 2;

    public CameraMove rig = null!;

    private readonly List<RayHit> _hits = [];

    public override CameraOrder Order => CameraOrder.AboveGround;

    public override void CameraStep()
    {
        var eye = rig.Cam.Transform;
        var mount = rig.Cam.Transform.Parent!;
        var place = eye.Position;
        var lift = GroundAt(place) + Clear - place.Y;
        if (lift <= 0)
            return;
        var lifted = place + lift * Vector3.UnitY;
        if (rig.target.OrNone() is { Position: var followed } && new Vector2(followed.X - place.X, followed.Z - place.Z).Length() > Least)
            mount.Rotation =
                Maths.LookRotation(followed - lifted) * Quaternion.Inverse(Maths.LookRotation(followed - place)) * mount.Rotation;
        mount.Position += lifted - eye.Position;
    }

    private float GroundAt(Vector3 place)
    {
        Casts.RayAll(place + Over * Vector3.UnitY, -Vector3.UnitY, _hits, Depth, 1 << RearWheelDrive.DefaultLayerValue, triggers: false);
        foreach (var hit in _hits)
            if (hit.Object.Tag == LevelLoop.GroundTag)
                return hit.Point.Y;
        return float.NegativeInfinity;
    }
}
