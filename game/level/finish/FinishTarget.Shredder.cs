/*
 * Runs the target as a shredder. Swallow starts it with a vehicle or an eligible passenger, and
 * BeginShredding then sets the shared state and puts that body in the first holder. From then on,
 * colliders that enter or stay are passed to free holders. FrameStep pulls and squeezes each
 * occupied holder until it arrives.
 */
namespace Game;

public sealed partial class FinishTarget
{
    private const float ArrivedDistance = 0.75f;
    private const float ArrivedHeight = 0.075f;

    public bool itsShredder;
    public bool playShredderLoopClip;

    /// <summary>Point to which the shredder pulls everything. Must have the same parent object as the target.</summary>
    public Transform? shredderEndPosition;

    /// <summary>Maximum number of objects that the shredder can take, including the vehicle.</summary>
    public int shredderObjectCount = 21;

    /// <summary>Size of a shredded vehicle, as a fraction of its original size.</summary>
    public Vector3 shredderEndScale = new(1, 0.15f, 1);

    /// <summary>How fast the vehicle is pulled in along each axis.</summary>
    public Vector3 shredderPosSpeed = new(0.4f, 0.4f, 2);

    /// <summary>How fast the vehicle shrinks.</summary>
    public float shredderScaleSpeed = 0.4f;

    private ShredderHolders? _holders;
    private bool isShreddingEnabled;

    /// <summary>
    /// The holders get the target's own parent, so their local positions can be compared with that
    /// of EndPoint.
    /// </summary>
    private void AddHolders() => _holders = new ShredderHolders(Object.Parent, shredderObjectCount);

    private void Swallow(Collider other)
    {
        if (isShreddingEnabled)
            ShreddIt(other);
        else if (other.Above<RearWheelDrive>() is { } vehicle)
            ShreddIt(vehicle.rigid, vehicle);
        else if (other.Above<RagdollSimpleController>() is { canTriggerWin: true } passenger && passenger.mainRigid != null)
            ShreddIt(passenger.mainRigid, passenger);
    }

    /// <summary>
    /// Catches colliders that were already inside when shredding began; before that, the call does
    /// nothing.
    /// </summary>
    protected override void TriggerStays(Collider other) => ShreddIt(other);

    /// <summary>Shreds another object that has fallen in, if there is room.</summary>
    public void ShreddIt(Collider part)
    {
        if (isShreddingEnabled)
            _holders?.Take(part);
    }

    public void ShreddIt(Body body, RearWheelDrive vehicle)
    {
        // False means a target was already hit in this attempt, so the vehicle must be left as it
        // is.
        if (!BeginShredding(body))
            return;
        vehicle.PrepareForShredd(EndPoint.Position, EndPoint.Rotation);
        vehicle.DoEndGame(false);
    }

    public void ShreddIt(Body body, RagdollSimpleController passenger)
    {
        if (BeginShredding(body))
            passenger.PrepareForShredd(EndPoint.Position, EndPoint.Rotation, true);
    }

    private Transform EndPoint => shredderEndPosition.OrNone() ?? Transform;

    private bool BeginShredding(Body body)
    {
        if (IsDone)
            return false;
        AddPoints(body);
        // With onlyKill, IsDone stays false, and only isShreddingEnabled keeps Swallow from
        // starting the shredder again.
        IsDone = !onlyKill;
        IsShredding = isShreddingEnabled = true;
        if (GameManager.inGameplay)
            LineCreator.RevertLastLinesAndCreateIt = false;
        RandomClip.Play(clipsOnTrigger, clipsPitchRandom);
        if (playShredderLoopClip)
            SfxManager.Instance?.PlaySoundLoop(ClipType.shredderLoop);
        if (_holders is null)
            return true;
        _holders.TakeFirst(body);
        if (CameraMove.Instance is { } camera)
        {
            // Must follow TakeFirst, which moves the first holder to the body's position.
            camera.SetFinishTargetCameraPos(_holders.First.Position);
            camera.SetFinishTargetCameraRot(_holders.First.Rotation);
        }
        return true;
    }

    protected override void FrameStep()
    {
        if (!isShreddingEnabled || _holders is null)
            return;
        var end = EndPoint.LocalPosition;
        for (var i = 0; i < _holders.Count; i++)
        {
            var holder = _holders.Pull(i, end, shredderPosSpeed, shredderEndScale, shredderScaleSpeed);
            // Each pull covers a share of the remaining way, so arrival needs tolerances: closer
            // than 0.75 to the end and, with the default end scale, a height below 0.15 + 0.075 =
            // 0.225. Null means an empty or stopped holder.
            if (
                holder is null
                || Vector3.Distance(holder.LocalPosition, end) >= ArrivedDistance
                || holder.LocalScale.Y >= shredderEndScale.Y + ArrivedHeight
            )
                continue;
            _holders.Stop(i);
            // Holder 0 carries the body that started the shredder, so the others don't affect
            // IsShredding.
            if (i == 0)
                IsShredding = false;
        }
    }
}
