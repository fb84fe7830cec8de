namespace Game;

/// <summary>Switches to another camera, which belongs to the level, while the character or vehicle is inside this volume.</summary>
public sealed class TriggerCamera : Component
{
    /// <summary>The object with the level's own camera. It is inactive until the player enters the volume.</summary>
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

    /// <summary>
    /// Switches to the level's own camera as if the vehicle had entered the volume. Called by events that are set up in the scene.
    /// </summary>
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
