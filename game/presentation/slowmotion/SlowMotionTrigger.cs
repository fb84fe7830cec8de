using static Game.EditionSet;

namespace Game;

/// <summary>
/// Slows time while the vehicle or the character is inside this volume, and can pull the player towards the level's target.
/// </summary>
public sealed class SlowMotionTrigger : TimeScaleVolume
{
    private const float HalfSlowScale = 0.4f;

    private static readonly EditionSet OnlyTimed = Winged;

    /// <summary>
    /// In these editions, this component slows time to less than half its normal speed. The speed that is set for it has no effect.
    /// </summary>
    private static readonly EditionSet HalfSlow = MultiProjectTypeEnum.Olvane;

    /// <summary>Pulls the player's body towards the level's target.</summary>
    public bool forceToTarget;

    /// <summary>
    /// Whether the player is pulled toward the target even after leaving this volume, until the run ends. See <see cref="forceToTarget"/>.
    /// </summary>
    public bool forceDontDisableOnExit;

    /// <summary>If true, a vehicle that is already braking to a stop isn't pulled toward the target.</summary>
    public bool forceOnlyWhenAlive;

    /// <summary>Speed toward the level's target that the player gains per frame.</summary>
    public float forceFactor = 1;

    /// <summary>Time scale inside the volume. 1 is normal.</summary>
    public float initMinTimeScale = 0.2f;

    /// <summary>Whether only objects on the vehicle's layer trigger the slow motion.</summary>
    public bool checkCarLayer;

    /// <summary>Slows time for a fixed real time after each entry, however long the body stays inside.</summary>
    public bool useSlowMotionWithDuration;

    /// <summary>Length of the slow motion in seconds, if it is fixed.</summary>
    public float slowMotionDuration = 2;

    private Transform? _targetTrans;
    private Body? _playerRigid;

    protected override bool IsWon => GameManager.win;

    protected override void OnFirstFrame()
    {
        slowMoEnabled = false;
        _targetTrans = SceneTarget.Ins?.Transform;
        Enabled = forceToTarget;
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent += LetGo;
    }

    protected override void OnDestroyed() => RearWheelDrive.AdditionalEvents.OnDoEndGameEvent -= LetGo;

    /// <summary>Ends the slow motion when the run ends inside the volume, unless the player has won.</summary>
    private void LetGo()
    {
        if (slowMoEnabled && !IsWon && !FinishTarget.IsDone)
            RunOn();
    }

    protected override void TriggerBegan(Collider other)
    {
        if (checkCarLayer)
        {
            if (other.Object.Layer == RearWheelDrive.CarLayerValue)
                EnableSlowMotion();
            return;
        }
        var vehicle = other.Above<RearWheelDrive>();
        if (vehicle is not null)
        {
            _playerRigid = vehicle.rigid;
            if (forceToTarget && !(forceOnlyWhenAlive && vehicle.braking))
                Enabled = true;
        }
        if (VehicleEditions.RiderIsCargo.HasCurrent)
        {
            if (vehicle is not null)
                EnableSlowMotion();
            return;
        }
        if (vehicle is not null && !vehicle.HasLostRider())
        {
            EnableSlowMotion();
        }
        else if (other.Above<RagdollController>() is { } character)
        {
            _playerRigid = character.ragdollMainRigid;
            if (forceToTarget)
                Enabled = true;
            EnableSlowMotion();
        }
        else if (other.Above<RagdollSoundController>() is not null)
        {
            EnableSlowMotion();
        }
    }

    protected override void TriggerEnded(Collider other)
    {
        if (other.IsPlayer())
            DisableSlowMotion();
    }

    /// <summary>Slows time as if the player's body had entered. Called by events that are set up in the scene.</summary>
    public void ForceSlowMotion() => EnableSlowMotion();

    private void EnableSlowMotion()
    {
        if (useSlowMotionWithDuration)
            StartRoutine(SlowForDuration());
        else if (!OnlyTimed.HasCurrent && !slowMoEnabled && !GameManager.win)
            SlowDown(HalfSlow.HasCurrent ? HalfSlowScale : initMinTimeScale);
    }

    private void DisableSlowMotion()
    {
        if (OnlyTimed.HasCurrent || !slowMoEnabled)
            return;
        if (forceToTarget && !forceDontDisableOnExit)
        {
            _playerRigid = null;
            Enabled = false;
        }
        SpeedUp(0);
    }

    protected override bool IsGivenUp()
    {
        if (!GameManager.win)
            return false;
        DisableSlowMotion();
        return true;
    }

    private IEnumerator SlowForDuration()
    {
        RagdollSkeleton.WasSlowMotion = true;
        yield return TimeRamp.Down(initMinTimeScale);
        yield return Wait.RealSeconds(slowMotionDuration);
        yield return TimeRamp.Up();
    }

    /// <summary>Pulls the player towards the level's target. The component is enabled only during the pull.</summary>
    protected override void FrameStep()
    {
        if (_playerRigid == null || _targetTrans == null)
        {
            Enabled = false;
            return;
        }
        _playerRigid.AddForce(Maths.Normalise(_targetTrans.Position - _playerRigid.Position) * forceFactor, ForceMode.VelocityChange);
        if (GameManager.win || forceDontDisableOnExit && !GameManager.inGameplay)
            Enabled = false;
    }
}
