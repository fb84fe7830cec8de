namespace GameContent;

/// <summary>
/// Has the eye for some of the way of somebody who is thrown. Stands behind the rig, which goes on from where it was itself.
/// </summary>
internal abstract class BorrowedEye : Component
{
    public CameraMove rig = null!;

    private Vector3 _place;
    private Quaternion _turn;
    private bool _isTaken;

    protected Transform Take()
    {
        var eye = rig.Cam.Transform;
        _place = eye.LocalPosition;
        _turn = eye.LocalRotation;
        _isTaken = true;
        return eye;
    }

    /// <summary>Before the rig moves.</summary>
    public void GiveBack()
    {
        if (_isTaken)
        {
            rig.Cam.Transform.LocalPosition = _place;
            rig.Cam.Transform.LocalRotation = _turn;
        }
        _isTaken = false;
    }
}
