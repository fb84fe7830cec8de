namespace GameContent;

/// <summary>The follow camera of the main scene.</summary>
internal static class CameraRig
{
    // Above the vehicle along the rig's axis, and up in the picture, so that the vehicle stands in its lower half.
    private static readonly Vector3 Offset = new(0, 5.5f, 1.6f);

    public static CameraMove Build(SceneBuilder s)
    {
        var rig = s.Object("Camera", euler: new Vector3(-62.5f, 0, 0));
        var move = rig.Add<CameraMove>();
        move.deltaVector0 = move.deltaVector1 = move.deltaVector2 = Offset;
        move.targetFieldOfView = 80;
        var eye = s.Object("Eye", rig, Offset, new Vector3(90, 0, 0));
        eye.Tag = CameraMove.MainCameraTag;
        var camera = eye.Add<Camera>();
        camera.Far = 3000;
        camera.FieldOfView = move.targetFieldOfView;
        return move;
    }
}
