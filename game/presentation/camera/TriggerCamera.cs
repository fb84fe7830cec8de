namespace Game;

/// <summary>Shows the view of a level's own camera while the player's body is inside this volume.</summary>
public sealed class TriggerCamera : Component
{
    /// <summary>The object with the camera, inactive at first.</summary>
    public Transform? cameraTrans;

    private bool _cameraEnabled;
    private Transform? _playerMainRigidTrans;

    /// <summary>The character's main body, or the vehicle if there is no character.</summary>
    internal static Transform? PlayerBody()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return null;
        return vehicle.ragdollController.OrNone()?.ragdollMainRigid.OrNone()?.Transform ?? vehicle.Transform;
    }

    private bool FindBody()
    {
        if (_playerMainRigidTrans == null)
            _playerMainRigidTrans = PlayerBody();
        return _playerMainRigidTrans != null;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (GameManager.inGameplay && FindBody() && other.Transform == _playerMainRigidTrans)
            EnableCamera();
    }

    protected override void TriggerEnded(Collider other)
    {
        if (GameManager.inGameplay && _playerMainRigidTrans != null && other.Transform == _playerMainRigidTrans)
            DisableCamera();
    }

    public void EnableCamera() => Switch(true);

    public void DisableCamera() => Switch(false);

    /// <summary>Shows the view as if the vehicle had entered. Called by events of the scene.</summary>
    public void ForceTriggerCamera()
    {
        if (FindBody())
            EnableCamera();
    }

    private void Switch(bool own)
    {
        if (_cameraEnabled == own)
            return;
        _cameraEnabled = own;
        cameraTrans.OrNone()?.Object.SetActive(own);
        CameraMove.Instance?.Object.SetActive(!own);
    }

    protected override void LateStep()
    {
        if (_cameraEnabled && cameraTrans != null && _playerMainRigidTrans != null)
            cameraTrans.LookAt(_playerMainRigidTrans.Position);
    }
}
