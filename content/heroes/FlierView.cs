namespace GameContent;

/// <summary>Builds the camera that follows a hero. Until the hero flies, the camera moves as it does behind a car, only closer.</summary>
internal static class FlierView
{
    private static readonly Vector3 CameraOffset = new(0, 8.7f, 0.25f);

    /// <param name="start">Rotation of the rig while the hero waits. The camera looks 90 degrees farther down than this rotation.</param>
    /// <param name="flight">The shots of the flight.</param>
    public static Camera Build(SceneBuilder s, Vector3 start, FlightShots flight)
    {
        var rig = s.Object("Camera", euler: start);
        rig.Tag = CameraMove.MainCameraTag;
        var move = rig.Add<CameraMove>();
        move.deltaPos = Vector3.Zero;
        move.deltaVector0 = move.deltaVector1 = CameraOffset;
        move.useCustomStartCameraRotation = true;
        move.customStartCameraRotationEuler = start;
        move.rotationEulerCloseToTarget = new Vector3(-50, 24, 0);
        move.targetFieldOfView = 65;
        var cameraObject = s.Object("Camera", s.Object("Mount", rig), CameraOffset, new Vector3(90, 0, 0));
        cameraObject.Tag = CameraMove.MainCameraTag;
        var camera = cameraObject.Add<Camera>();
        camera.Far = 3000;
        camera.FieldOfView = move.targetFieldOfView;
        move.blackPlane = Blink.Put(s, cameraObject);
        var chase = rig.Add<ChaseView>();
        chase.rig = move;
        chase.shots = flight;
        var approach = Approach.AddTo(move);
        var figure = rig.Add<HeroFigure>();
        figure.approach = approach;
        figure.extraRotation = flight.FigureRotation;
        var hovering = rig.Add<Hovering>();
        hovering.figure = figure;
        hovering.turned = new Vector3(16, 0, -14);
        BelowTarget.AddTo(s, move, isOnFoot: true);
        var end = rig.Add<EndView>();
        end.rig = move;
        end.showsSkip = true;
        end.missedHeight = 0;
        EditionView.AddTo<WaitingHeroView>(s, camera);
        JumpCloseup.AddTo(s, move, figure, flight);
        s.Scene.Lighting.ShadowFocus = rig.Transform;
        return camera;
    }
}
