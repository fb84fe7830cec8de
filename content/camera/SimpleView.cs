namespace GameContent;

/// <summary>Builds a camera that floats beside the vehicle. The usual camera rig only tells it which phase the run is in.</summary>
internal static class SimpleView
{
    public static Camera Build(SceneBuilder s)
    {
        var rig = s.Object("Camera");
        rig.Tag = CameraMove.MainCameraTag;
        var phases = rig.Add<CameraMove>();
        var cameraObject = s.Object("Camera", rig);
        cameraObject.Tag = CameraMove.MainCameraTag;
        var camera = cameraObject.Add<Camera>();
        camera.Far = 3000;
        camera.FieldOfView = phases.targetFieldOfView = 60;
        s.Scene.Lighting.ShadowFocus = rig.Transform;
        // This lamp lights the rider while he is upside down.
        var lamp = s.Object("Lamp", cameraObject, new Vector3(0.6f, 1.4f, 0)).Add<Light>();
        lamp.Kind = LightKind.Point;
        lamp.Color = Color.Hex("FFF1DC");
        lamp.Intensity = 1.8f;
        lamp.Range = 10;
        var view = rig.Add<CameraMoveSimple>();
        view.awakeParameters = view.startParameters = StateAt(1.4f, 1.2f, -5.2f, 6);
        view.downhillParameters = StateAt(1.3f, 0.9f, -2.6f, 24);
        // Puts the camera low beside the rider. It shows all of him while he flips, and the place to which he flies.
        view.jumpParameters = StateAt(1.9f, 0.5f, -1.7f, 24);
        view.flyingParameters = StateAt(1.9f, 0.5f, -1.7f, 24);
        view.rotateMinMaxX = new(-0.6f, 0.6f);
        view.rotateMinMaxY = new(-0.4f, 0.8f);
        view.landingParameters = StateAt(2.6f, 2.2f, -5.5f, 12);
        view.closeToTargetParameters = view.landingParameters;
        view.finishParameters = StateAt(-5, 6, -7, 3);
        rig.Add<PastBike>().rig = phases;
        rig.Add<FlipView>().rig = phases;
        var end = rig.Add<EndView>();
        end.rig = phases;
        end.showsMiss = true;
        end.distance = 1;
        end.isRider = true;
        return camera;
    }

    private static CameraMoveSimple.StateParaameters StateAt(float x, float y, float z, float speed) =>
        new() { cameraDelta = new Vector3(x, y, z), positionLerpSpeed = speed };
}
