namespace GameContent;

/// <summary>A camera on a point beside the vehicle: it takes the phases from the rig and moves by itself.</summary>
internal static class SimpleView
{
    public static Camera Build(SceneBuilder s)
    {
        var rig = s.Object("Camera");
        rig.Tag = CameraMove.MainCameraTag;
        var phases = rig.Add<CameraMove>();
        var eye = s.Object("Eye", rig);
        eye.Tag = CameraMove.MainCameraTag;
        var camera = eye.Add<Camera>();
        (camera.Far, camera.FieldOfView) = (3000, phases.targetFieldOfView = 60);
        s.Scene.Lighting.ShadowFocus = rig.Transform;
        // Whoever turns over is never dark.
        var lamp = s.Object("Lamp", eye, new Vector3(0.6f, 1.4f, 0)).Add<Light>();
        lamp.Kind = LightKind.Point;
        lamp.Color = Color.Hex("FFF1DC");
        lamp.Intensity = 1.8f;
        lamp.Range = 10;
        var view = rig.Add<CameraMoveSimple>();
        view.awakeParameters = view.startParameters = At(1.4f, 1.2f, -5.2f, 6);
        view.downhillParameters = At(1.3f, 0.9f, -2.6f, 24);
        // From low beside him one sees whoever turns over in the air, even below his bike, and past him where he flies.
        view.jumpParameters = At(1.9f, 0.5f, -1.7f, 24);
        view.flyingParameters = At(1.9f, 0.5f, -1.7f, 24);
        view.rotateMinMaxX = new(-0.6f, 0.6f);
        view.rotateMinMaxY = new(-0.4f, 0.8f);
        view.landingParameters = At(2.6f, 2.2f, -5.5f, 12);
        view.closeToTargetParameters = view.landingParameters;
        view.finishParameters = At(-5, 6, -7, 3);
        rig.Add<PastBike>().rig = phases;
        rig.Add<FlipView>().rig = phases;
        var end = rig.Add<EndView>();
        end.rig = phases;
        end.showsMiss = true;
        end.distance = 1;
        end.isRider = true;
        return camera;
    }

    private static CameraMoveSimple.StateParaameters At(float x, float y, float z, float speed) =>
        new() { cameraDelta = new Vector3(x, y, z), positionLerpSpeed = speed };
}
