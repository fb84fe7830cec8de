namespace GameContent;

/// <summary>
/// The follow camera of the main scene. The rig turns with the phases of a run; the camera hangs on a tilted mount, so
/// that it flies low behind the vehicle where the rig alone would look down on it.
/// </summary>
internal static class CameraRig
{
    /// <summary>
    /// Near the vehicle, which has the deck for itself. Above the deck's edge the whole way is one line: to the ramp's end, along the
    /// distances, and to the target in the middle of the sky.
    /// </summary>
    public static readonly Shot Menu = new(new(-0.85f, 5, -7.1f), new(-0.6f, -2.55f, 6), 77);

    /// <summary>The vehicle low on the left, the target high on the right.</summary>
    private static readonly Shot Flight = new(new(1.75f, 2.8f, -7.4f), new(0.45f, 1.2f, 2.6f), 64, 2);

    /// <summary>How the rig leans when it looks along the flight.</summary>
    public static readonly Vector3 AirView = new(-60, 34, 0);

    /// <summary>Of the camera on its mount: it looks down its own -y.</summary>
    public static readonly Quaternion Down = Maths.FromEuler(90, 0, 0);

    /// <summary>From the rig in flight to what the camera is to see then.</summary>
    public static readonly Quaternion Tilt =
        Quaternion.Inverse(Maths.FromEuler(AirView.X, 0, 0)) * Flight.Rotation * Quaternion.Inverse(Down);

    public static readonly Framing AtStart = Framing.Of(Menu);
    public static readonly Framing InAir = Framing.Of(Flight);

    /// <param name="distance">Of the eye, as a share of that from a car.</param>
    public static CameraMove Build(SceneBuilder s, float distance = 1)
    {
        var rig = s.Object("Camera", euler: Leaning(Menu.Rotation));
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
        rig.Add<EyeAboveGround>().rig = move;
        move.deltaPos = Vector3.Zero;
        move.deltaVector0 = move.deltaVector1 = AtStart.Place * distance;
        move.useCustomStartCameraRotation = true;
        move.customStartCameraRotationEuler = Leaning(Menu.Rotation);
        move.flyingAndLandingTargetDelta = RunView.AtFinish.Place * distance;
        // Where the holder follows a wanted place in place of being moved.
        move.additionalDeltaVectorCloseToTarget = RunView.OnGround.Place * distance;
        move.rotationEulerCloseToTarget = AirView with { Y = 0 };
        move.finishTargetRotationEuler = new Vector3(-54, 40, 0);
        move.targetFieldOfView = 90;
        move.additionalDeltaVectorLiveOps = move.deltaVector0;
        move.rotationEulerLiveOps = move.customStartCameraRotationEuler;

        // Where the camera may be; while it touches scenery the rig lifts the camera over that.
        rig.Tag = CameraMove.MainCameraTag;
        rig.Add<Body>().Kinematic = true;
        rig.AddZone(new Vector3(0, 8.5f, 2), new Vector3(1, 8, 1));

        var mount = s.Object("Mount", rig);
        mount.Transform.LocalRotation = Tilt;
        var eye = s.Object("Eye", mount, AtStart.Place * distance, new Vector3(90, 0, 0));
        eye.Tag = CameraMove.MainCameraTag;
        var camera = eye.Add<Camera>();
        camera.Far = 3000;
        camera.FieldOfView = move.targetFieldOfView;
        move.blackPlane = Blink.Put(s, eye);
        return move;
    }

    /// <summary>How the rig stands while the camera looks that way.</summary>
    private static Vector3 Leaning(Quaternion seen) => Maths.ToEuler(seen * Quaternion.Inverse(Tilt * Down));
}
