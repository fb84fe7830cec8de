namespace GameContent;

/// <summary>The follow camera of the main scene.</summary>
internal static class CameraRig
{
    private static readonly Vector3 StartView = new(-71, 22, 0);

    // Over the ramp that is being drawn, to the target.
    private static readonly Vector3 DrawingView = new(-65, -26, 0);

    // Above the vehicle along the rig's axis, and up in the picture. At the start the menu needs the room below the vehicle.
    public static readonly Vector3 AtStart = new(0, 8.7f, 0.25f);
    private static readonly Vector3 AtFinish = new(0, 17, 3.5f);

    // Nearer, but the longest vehicle and the bursting target stay in the picture.
    private static readonly Vector3 AtTarget = new(0, 13.5f, 3);

    public static CameraMove Build(SceneBuilder s)
    {
        var rig = s.Object("Camera", euler: StartView);
        var view = rig.Add<RunView>();
        var move = view.rig = rig.Add<CameraMove>();
        move.deltaPos = Vector3.Zero;
        move.deltaVector0 = move.deltaVector1 = AtStart;
        move.useCustomStartCameraRotation = true;
        move.customStartCameraRotationEuler = StartView;
        move.flyingAndLandingTargetDelta = AtFinish;
        move.additionalDeltaVectorCloseToTarget = AtTarget;
        move.rotationEulerCloseToTarget = new Vector3(-64, 14, 0);
        move.finishTargetRotationEuler = new Vector3(-58, 40, 0);
        move.targetFieldOfView = 65;
        move.rotationEulerLiveOps = DrawingView;

        // Where the camera may be; while it touches scenery the rig lifts the camera over that.
        rig.Tag = CameraMove.MainCameraTag;
        rig.Add<Body>().Kinematic = true;
        var way = rig.Add<BoxCollider>();
        way.Center = new Vector3(0, 8.5f, 2);
        way.Size = new Vector3(1, 8, 1);
        way.IsTrigger = true;

        var eye = s.Object("Eye", rig, AtStart, new Vector3(90, 0, 0));
        eye.Tag = CameraMove.MainCameraTag;
        var camera = eye.Add<Camera>();
        camera.Far = 3000;
        camera.FieldOfView = move.targetFieldOfView;
        return move;
    }
}
