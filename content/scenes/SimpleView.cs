namespace GameContent;

/// <summary>The edition whose camera hangs on a point near the vehicle.</summary>
internal static class SimpleView
{
    public static void RegisterMain(ContentRegistry c)
    {
        Vehicles.Register(c);
        c.Scene("Main", static s => MainScene.Build(s, new MainParts { View = Build }));
    }

    private static void Build(SceneBuilder s, Camera camera)
    {
        // It moves the rig itself and looks straight at the vehicle.
        var rig = camera.Transform.Parent!.Parent!;
        EngineObject.Destroy(rig.Get<RunView>());
        EngineObject.Destroy(rig.Get<Closeups>());
        rig.Get<CameraMove>()!.targetFieldOfView = camera.FieldOfView = 65;
        (camera.Transform.LocalPosition, camera.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        var view = rig.Object.Add<CameraMoveSimple>();
        view.awakeParameters = view.startParameters = At(4.5f, 3, -8.5f, 6);
        view.downhillParameters = At(0, 5.2f, -10, 9);
        view.jumpParameters = At(-7, 4, -9, 7);
        view.flyingParameters = At(-9, 5, -7, 5);
        view.landingParameters = At(-9, 6, -9, 5);
        view.closeToTargetParameters = At(-11, 3, -3, 5);
        view.finishParameters = At(-6, 8, -9, 3);
    }

    private static CameraMoveSimple.StateParaameters At(float x, float y, float z, float speed) => new() { cameraDelta = new Vector3(x, y, z), positionLerpSpeed = speed };
}
