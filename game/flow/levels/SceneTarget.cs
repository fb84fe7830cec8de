using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>
/// The target that the player must hit to win the level. A hit breaks it. The vehicle's code decides whether a hit counts.
/// </summary>
public sealed class SceneTarget : Component
{
    private const float ArrivedDistance = 0.35f;
    private const float MaxSpeedFactor = 2.5f;
    private const int FreezePositionXZ = 10;

    private static readonly EditionSet FinishCamera = new(Divers, SeenFromAbove);
    private static readonly EditionSet CameraLooksAtTarget = new(Divers, Gorvatch);

    /// <summary>
    /// In these editions, a passenger who flies into the target hits it, too. For the vehicle itself, only a collision with the target
    /// counts there. In other editions, it is enough that the vehicle enters the target's trigger volume.
    /// </summary>
    private static readonly EditionSet PassengersHit = Olvane;

    public Transform? overrideEndPos;

    /// <summary>Parent of the pieces into which the target breaks. Each piece has a body and a mesh collider.</summary>
    public Transform? shatterParent;

    /// <summary>Additional parents of the pieces into which the target breaks. Only used while levels are built.</summary>
    public Transform?[] shatterHelperParents = [];

    /// <summary>Whether the pieces into which the target breaks are visible even before the hit.</summary>
    public bool dontDisableShatterParent;

    public bool disableShutterIfLQ;
    public bool dontDisableSceneObject;
    public bool clampRigidVelocity;

    /// <summary>The fraction of its velocity that the vehicle keeps after hitting the target, along each axis.</summary>
    public Vector3 clampVelocityFactor = new(0.5f, 0, 0.5f);
    public SceneObject? objectToEnableAfterSceneWin;
    public SceneEvent OnHitEvent = new();

    /// <summary>The position to which the vehicle glides after it has hit the target.</summary>
    public Transform? vehicleTargetPos;

    public bool reparentVehicleAtStart = true;
    public bool reparentVehicleAtEnd;
    public bool enableKinematicAtEnd = true;
    public bool freezeRigidAtEnd = true;

    /// <summary>How fast the vehicle glides to the end position. The speed increases during the movement.</summary>
    public float vehicleTargetSpeed = 5;
    public SceneEvent OnTargetEndEvent = new();

    private bool _hitted;
    private Renderer? _rend;
    private Collider[] _colls = [];
    private Body[] _shatterRigids = [];
    private bool _isVehicleTargetCor;

    /// <summary>Raised when the target was hit, with the object that hit it.</summary>
    public event Action<SceneObject>? sceneWinEvent;

    /// <summary>
    /// Raised when any target is hit, for listeners without a reference to the target. Listeners must unsubscribe themselves.
    /// </summary>
    public static event Action<SceneObject>? sceneWinEventStaticEvent;

    /// <summary>The target that was created last.</summary>
    public static SceneTarget? Ins { get; private set; }

    /// <summary>
    /// By how many metres the player missed the target: X to the right, Y above. Zero until the player has passed the target. Set by the
    /// code of the level.
    /// </summary>
    public Vector2 MissedBy { get; set; }

    public Vector3 EndPos => (overrideEndPos.OrNone() ?? Transform).Position;

    private static RearWheelDrive? Vehicle => NewCarCounterManager.Instance?.CarScript;

    protected override void OnCreated() => Ins = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Ins, this))
            Ins = null;
    }

    protected override void OnFirstFrame()
    {
        _rend = Get<Renderer>();
        _colls = [.. All<Collider>()];
        if (shatterParent != null)
            CollectPieces(shatterParent);
        if (_rend != null)
            _rend.Enabled = true;
        else
            Object.SetActive(true);
    }

    private void CollectPieces(Transform parent)
    {
        foreach (var helper in shatterHelperParents)
            if (helper != null)
                foreach (var piece in helper.Children)
                    piece.SetParent(parent);
        var pieces = new List<Body>();
        foreach (var piece in parent.Children)
            if (piece.Get<Body>() is { } body)
                pieces.Add(body);
        _shatterRigids = [.. pieces];
        if (dontDisableShatterParent)
            LetPiecesFall(false);
        else
            parent.Object.SetActive(false);
    }

    private void LetPiecesFall(bool fall)
    {
        foreach (var piece in _shatterRigids)
        {
            if (piece == null)
                continue;
            piece.Kinematic = !fall;
            if (piece.Get<MeshCollider>() is { } shape)
                shape.IsTrigger = !fall;
        }
    }

    protected override void TriggerBegan(Collider other) => Touched(other, solid: false);

    protected override void ContactBegan(Contact contact) => Touched(contact.OtherCollider, solid: true);

    private void Touched(Collider other, bool solid)
    {
        if (_hitted)
            return;
        if (other.Object.Layer == FinishBrick.BrickLayerValue || other.Object.Tag == CameraMove.MainCameraTag)
        {
            foreach (var own in _colls)
                PhysicsWorld.Ignore(own, other);
            return;
        }
        if (PassengersHit.HasCurrent)
        {
            if (other.Above<RagdollSimpleController>() is { canTriggerWin: true } passenger)
            {
                HitTarget(passenger.mainRigid);
                return;
            }
            if (!solid)
                return;
        }
        if (other.Above<RearWheelDrive>() is { } vehicle)
        {
            if (!vehicle.IsAbandoned())
                HitTarget(vehicle.rigid);
        }
        else if (other.Above<RagdollController>() is { } character)
            HitTarget(character.ragdollMainRigid);
        else if (other.Above<RagdollSoundController>() is { } bone)
            HitTarget(bone.Get<Body>());
    }

    /// <summary>Treats the target as hit by the vehicle. Called by events of the scene.</summary>
    public void ForceHitTarget()
    {
        if (Vehicle is { } vehicle && vehicle.rigid != null)
            HitTarget(vehicle.rigid);
    }

    public void HitTarget(Body? hitRigid)
    {
        // Ignore hits after the run. Objects that still roll or fall while the result is shown must not win the level.
        if (_hitted || GameManager.wasInGameplay && !GameManager.inGameplay)
            return;
        if (_rend != null)
            _rend.Enabled = false;
        else if (!dontDisableSceneObject)
            Object.SetActive(false);
        _hitted = true;
        foreach (var own in _colls)
            own.Enabled = false;
        if (!disableShutterIfLQ || QualityManager.HqEnabledStatic)
            Shatter();
        if (vehicleTargetPos != null)
            StartGlide(vehicleTargetPos);
        if (Vehicle is { } vehicle && vehicle.SceneWin())
            Win(hitRigid.OrNone()?.Object ?? vehicle.Object);
        ClearUpVelocity(hitRigid);
    }

    private void Shatter()
    {
        if (shatterParent == null)
            return;
        shatterParent.SetParent(null);
        shatterParent.Object.SetActive(true);
        if (!PassengersHit.HasCurrent)
            LetPiecesFall(true);
    }

    private void Win(SceneObject hitter)
    {
        if (GameManager.Instance is { } game)
            game.AttemptsPerLevel = 0;
        GameManager.win = true;
        sceneWinEvent?.Invoke(hitter);
        if (FinishCamera.HasCurrent && CameraMove.Instance is { } camera)
        {
            camera.updatePos = false;
            camera.SetState(CameraMove.State.finish);
            if (CameraLooksAtTarget.HasCurrent)
                camera.lookAtTarget = true;
        }
        objectToEnableAfterSceneWin.OrNone()?.SetActive(true);
        sceneWinEventStaticEvent?.Invoke(hitter);
        OnHitEvent.Raise();
    }

    /// <summary>Slows down the object that has hit the target.</summary>
    public void ClearUpVelocity(Body? rigid)
    {
        if (clampRigidVelocity && rigid != null)
            rigid.Velocity *= clampVelocityFactor;
    }

    // Runs the routine on the vehicle, because the target's own object may be inactive by now.
    private void StartGlide(Transform spot)
    {
        if (!_isVehicleTargetCor && Vehicle is { } vehicle)
            vehicle.StartRoutine(Glide(vehicle, spot));
    }

    private IEnumerator Glide(RearWheelDrive vehicle, Transform spot)
    {
        _isVehicleTargetCor = true;
        if (reparentVehicleAtStart)
            vehicle.Transform.SetParent(spot);
        var maxSpeed = vehicleTargetSpeed * MaxSpeedFactor;
        var body = vehicle.rigid;
        // Calculate the position in a variable. The body itself moves only in the next physics step, which may be some frames away.
        var at = body.Position;
        do
        {
            yield return Wait.EndOfFrame;
            if (spot == null)
                yield break;
            var part = Time.Delta * vehicleTargetSpeed;
            at.Y = body.Position.Y;
            at.X = Maths.Lerp(at.X, spot.Position.X, part);
            at.Z = Maths.Lerp(at.Z, spot.Position.Z, part);
            if (vehicleTargetSpeed < maxSpeed)
                vehicleTargetSpeed += Time.Step;
            body.Move(at);
        }
        while (Vector2.Distance(new(at.X, at.Z), new(spot.Position.X, spot.Position.Z)) > ArrivedDistance);
        if (reparentVehicleAtEnd)
            vehicle.Transform.SetParent(spot);
        if (enableKinematicAtEnd)
            body.Kinematic = true;
        if (freezeRigidAtEnd)
            body.Constraints = FreezePositionXZ;
        _isVehicleTargetCor = false;
        OnTargetEndEvent.Raise();
    }
}
