namespace GameContent;

/// <summary>
/// Builds the camera that follows a vehicle. The rig is an object that carries the camera and turns during a run, for example at the
/// jump. Between the rig and the camera is a tilted mount. Without this mount the camera would look down on the vehicle instead of flying
/// low behind it.
/// </summary>
internal static class CameraRig
{
    /// <summary>
    /// Shot of the menu: near the vehicle, with the ramp's end, the distance marks and the target in one line above the deck.
    /// </summary>
    public static readonly Shot Menu = new(new(-0.85f, 5, -7.1f), new(-0.6f, -2.55f, 6), 77);

    /// <summary>Shot of the flight: the vehicle low on the left, the target high on the right.</summary>
    private static readonly Shot Flight = new(new(1.75f, 2.8f, -7.4f), new(0.45f, 1.2f, 2.6f), 64, 2);

    /// <summary>Rotation of the rig in flight, in degrees.</summary>
    public static readonly Vector3 FlightEuler = new(-60, 34, 0);

    /// <summary>Rotation of the camera on its mount. The camera looks along the mount's -y axis.</summary>
    public static readonly Quaternion CameraOnMount = Maths.FromEuler(90, 0, 0);

    /// <summary>
    /// Rotation of the mount on the rig. The rig tilts for the flight. With this rotation, the camera then looks in the direction of
    /// <see cref="Flight"/>.
    /// </summary>
    public static readonly Quaternion Tilt =
        Quaternion.Inverse(Maths.FromEuler(FlightEuler.X, 0, 0)) * Flight.Rotation * Quaternion.Inverse(CameraOnMount);

    public static readonly Framing AtStart = Framing.Of(Menu);
    public static readonly Framing InAir = Framing.Of(Flight);

    /// <param name="distance">Distance of the camera, relative to the distance used for cars (1 = the same).</param>
    public static CameraMove Build(SceneBuilder s, float distance = 1)
    {
        var rig = s.Object("Camera", euler: EulerFor(Menu.Rotation));
        var view = rig.Add<RunView>();
        var move = view.rig = rig.Add<CameraMove>();
        var closeups = rig.Add<Closeups>();
        var lamp = closeups.lamp = s.Object("Lamp").Add<Light>();
        lamp.Kind = LightKind.Point;
        lamp.Color = Color.Hex("FFE9C4");
        lamp.Intensity = 0;
        lamp.Range = 30;
        lamp.Enabled = false;
        closeups.rig = move;
        closeups.view = view;
        closeups.distance = view.distance = distance;
        rig.Add<CameraAboveGround>().rig = move;
        move.deltaPos = Vector3.Zero;
        move.deltaVector0 = move.deltaVector1 = AtStart.Place * distance;
        move.useCustomStartCameraRotation = true;
        move.customStartCameraRotationEuler = EulerFor(Menu.Rotation);
        move.flyingAndLandingTargetDelta = RunView.AtFinish.Place * distance;
        // Used by editions in which the camera moves softly to a given place near the target.
        move.additionalDeltaVectorCloseToTarget = RunView.OnGround.Place * distance;
        move.rotationEulerCloseToTarget = FlightEuler with { Y = 0 };
        move.finishTargetRotationEuler = new Vector3(-54, 40, 0);
        move.targetFieldOfView = 90;
        move.additionalDeltaVectorLiveOps = move.deltaVector0;
        move.rotationEulerLiveOps = move.customStartCameraRotationEuler;

        // The rig lifts the camera over scenery that touches this zone.
        rig.Tag = CameraMove.MainCameraTag;
        rig.Add<Body>().Kinematic = true;
        rig.AddZone(new Vector3(0, 8.5f, 2), new Vector3(1, 8, 1));

        var mount = s.Object("Mount", rig);
        mount.Transform.LocalRotation = Tilt;
        var cameraObject = s.Object("Camera", mount, AtStart.Place * distance, new Vector3(90, 0, 0));
        cameraObject.Tag = CameraMove.MainCameraTag;
        var camera = cameraObject.Add<Camera>();
        camera.Far = 3000;
        camera.FieldOfView = move.targetFieldOfView;
        move.blackPlane = Blink.Put(s, cameraObject);
        return move;
    }

    /// <summary>The rig rotation that gives the camera the given rotation, in degrees.</summary>
    private static Vector3 EulerFor(Quaternion camera) => Maths.ToEuler(camera * Quaternion.Inverse(Tilt * CameraOnMount));
}
