namespace GameContent;

/// <summary>
/// Moves the camera during a part of a run, instead of the rig that usually moves it. Afterwards the rig continues from its own last
/// position.
/// </summary>
internal abstract class CameraOverride : CameraControl
{
    public CameraMove rig = null!;

    private Vector3 _position;
    private Quaternion _rotation;
    private bool _isMoved;

    /// <summary>Stores the position that the rig has given the camera. Has to be called before moving the camera.</summary>
    protected Transform Take()
    {
        var camera = rig.Cam.Transform;
        _position = camera.LocalPosition;
        _rotation = camera.LocalRotation;
        _isMoved = true;
        return camera;
    }

    /// <summary>Moves the camera back to where the rig had placed it. Has to be called before the rig moves.</summary>
    public void GiveBack()
    {
        if (_isMoved)
        {
            rig.Cam.Transform.LocalPosition = _position;
            rig.Cam.Transform.LocalRotation = _rotation;
        }
        _isMoved = false;
    }
}
