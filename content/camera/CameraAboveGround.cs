namespace GameContent;

/// <summary>
/// Lifts the camera out of the ground, wherever the other views have put it. For example, a shot of somebody who lies below the target
/// can begin underground. The followed subject keeps its height on screen.
/// </summary>
internal sealed class CameraAboveGround : CameraControl
{
    /// <summary>Smallest distance between the camera and the ground, in metres.</summary>
    private const float Clearance = 0.8f;

    /// <summary>The search for the ground starts this far above the camera, in metres.</summary>
    private const float SearchHeight = 40;

    /// <summary>The search for the ground ends this far below the point where it started, in metres.</summary>
    private const float SearchDepth = SearchHeight + Clearance;

    /// <summary>
    /// If the camera is horizontally closer to the followed subject than this, in metres, the camera only rises and doesn't turn.
    /// </summary>
    private const float MinDistance = 2;

    public CameraMove rig = null!;

    private readonly List<RayHit> _hits = [];

    public override CameraOrder Order => CameraOrder.AboveGround;

    public override void CameraStep()
    {
        var cameraTransform = rig.Cam.Transform;
        var mount = rig.Cam.Transform.Parent!;
        var place = cameraTransform.Position;
        var lift = GroundAt(place) + Clearance - place.Y;
        if (lift <= 0)
            return;
        var lifted = place + lift * Vector3.UnitY;
        // The winner on screen can be far from the hidden vehicle that the rig follows.
        var winner = GameManager.win ? Search.First<WinnersDouble>() : null;
        if (
            (winner?.Place ?? rig.target.OrNone()?.Position) is { } followed
            && new Vector2(followed.X - place.X, followed.Z - place.Z).Length() > MinDistance
        )
            mount.Rotation =
                Maths.LookRotation(followed - lifted) * Quaternion.Inverse(Maths.LookRotation(followed - place)) * mount.Rotation;
        mount.Position += lifted - cameraTransform.Position;
    }

    private float GroundAt(Vector3 place)
    {
        Casts.RayAll(
            place + SearchHeight * Vector3.UnitY,
            -Vector3.UnitY,
            _hits,
            SearchDepth,
            1 << RearWheelDrive.DefaultLayerValue,
            triggers: false
        );
        foreach (var hit in _hits)
            if (hit.Object.Tag == LevelLoop.GroundTag)
                return hit.Point.Y;
        return float.NegativeInfinity;
    }
}
