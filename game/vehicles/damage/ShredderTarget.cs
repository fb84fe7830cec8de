namespace Game;

/// <summary>
/// A shredder at the end of a level: pulls the vehicle in and squeezes it flat, then does the same with everything else that falls in.
/// </summary>
public sealed class ShredderTarget : Component
{
    private const float ArrivedDistance = 0.5f;
    private const float ArrivedDepth = 0.05f;

    public List<ClipType> clipsOnTrigger = [];

    /// <summary>Lowest and highest pitch of the sound; 1 is as recorded.</summary>
    public Vector2 clipsPitchRandom = new(0.9f, 1.1f);

    /// <summary>Point that everything is pulled to. Has the same parent as the shredder.</summary>
    public Transform? shredderEndPosition;

    /// <summary>Maximum number of bodies that the shredder takes, including the vehicle.</summary>
    public int shredderObjectCount = 21;

    /// <summary>Size of a shredded vehicle, as a fraction of its original size.</summary>
    public Vector3 shredderEndScale = new(1, 1, 0.15f);

    /// <summary>How fast the vehicle is pulled in along each axis.</summary>
    public Vector3 shredderPosSpeed = new(0.4f, 0.4f, 2);

    /// <summary>How fast the vehicle shrinks.</summary>
    public float shredderScaleSpeed = 0.4f;

    private ShredderHolders _holders = null!;
    private RearWheelDrive? _vehicle;
    private bool _isShreddingEnabled;

    /// <summary>Whether the vehicle is still being pulled in.</summary>
    public static bool IsShredding { get; private set; }

    private Transform EndPoint => shredderEndPosition.OrNone() ?? Transform;

    protected override void OnCreated()
    {
        _holders = new ShredderHolders(Object.Parent, shredderObjectCount);
        IsShredding = false;
    }

    protected override void OnDestroyed() => IsShredding = false;

    protected override void TriggerBegan(Collider other)
    {
        if (_isShreddingEnabled)
            ShreddIt(other);
        else if (other.Above<RearWheelDrive>() is { } vehicle)
            ShreddIt(vehicle);
    }

    protected override void TriggerStays(Collider other) => ShreddIt(other);

    public void ShreddIt(RearWheelDrive rwd)
    {
        IsShredding = _isShreddingEnabled = true;
        _vehicle = rwd;
        RandomClip.Play(clipsOnTrigger, clipsPitchRandom);
        SfxManager.Instance?.PlaySoundLoop(ClipType.shredderLoop);
        _holders.TakeFirst(rwd.rigid);
        rwd.PrepareForShredd(EndPoint.Position, EndPoint.Rotation);
    }

    /// <summary>Shreds one more object after the vehicle.</summary>
    public void ShreddIt(Collider c)
    {
        if (_isShreddingEnabled)
            _holders.Take(c);
    }

    protected override void FrameStep()
    {
        if (!_isShreddingEnabled)
            return;
        var end = EndPoint.LocalPosition;
        for (var i = 0; i < _holders.Count; i++)
        {
            var holder = _holders.Pull(i, end, shredderPosSpeed, shredderEndScale, shredderScaleSpeed);
            if (
                holder is null
                || Vector3.Distance(holder.LocalPosition, end) >= ArrivedDistance
                || holder.LocalScale.Z >= shredderEndScale.Z + ArrivedDepth
            )
                continue;
            _holders.Stop(i);
            if (i == 0)
                EndWithVehicle();
            if (!IsShredding)
                SfxManager.Instance?.StopSound(ClipType.shredderLoop);
        }
    }

    /// <summary>
    /// Ends the run of a vehicle that missed the target and fell into the shredder. Otherwise the run would never end, because the
    /// shredder holds the vehicle and it never counts as stopped.
    /// </summary>
    private void EndWithVehicle()
    {
        IsShredding = false;
        if (!GameManager.win)
            _vehicle.OrNone()?.DoEndGame(false);
    }
}
