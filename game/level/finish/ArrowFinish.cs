namespace Game;

/// <summary>An arrow over the finish that shrinks as the player comes near.</summary>
public sealed class ArrowFinish : Component
{
    public bool dontUnparent;

    /// <summary>Size of the arrow when the player has reached the finish.</summary>
    public float minScale = 2;

    /// <summary>Size of the arrow when the player is far away.</summary>
    public float maxScale = 25;
    public bool lookAtPlayer;

    private Transform? _playerTrans;
    private float _maxDistance;
    private bool _initialized;

    protected override void OnCreated() => Transform.LocalScale = new Vector3(maxScale);

    protected override void FrameStep()
    {
        if (!_initialized)
        {
            if (GameManager.inGameplay && NewCarCounterManager.Instance?.CarScript is { } vehicle)
                Begin(vehicle);
            return;
        }
        if (_playerTrans == null)
            return;
        var share = _maxDistance > 0 ? Vector3.Distance(Transform.Position, _playerTrans.Position) / _maxDistance : 0;
        Transform.LocalScale = new Vector3(Maths.Lerp(minScale, maxScale, share));
        if (lookAtPlayer)
            Transform.LookAt(_playerTrans.Position);
        if (GameManager.win)
            Object.SetActive(false);
    }

    private void Begin(RearWheelDrive vehicle)
    {
        var character = vehicle.ragdollController.OrNone()?.ragdollMainRigid;
        _playerTrans = character.OrNone()?.Transform ?? vehicle.Transform;
        _maxDistance = Vector3.Distance(Transform.Position, _playerTrans.Position);
        if (!dontUnparent)
            Transform.SetParent(null);
        Transform.LocalScale = new Vector3(maxScale);
        _initialized = true;
    }
}
