namespace Game;

public sealed partial class FinishTarget
{
    private const float ArrivedDistance = 0.75f;
    private const float ArrivedHeight = 0.075f;

    public bool itsShredder;
    public bool playShredderLoopClip;

    /// <summary>Where everything goes. Stands below the same parent as the target.</summary>
    public Transform? shredderEndPosition;

    /// <summary>How many bodies it takes, the first included.</summary>
    public int shredderObjectCount = 21;

    public Vector3 shredderEndScale = new(1, 0.15f, 1);
    public Vector3 shredderPosSpeed = new(0.4f, 0.4f, 2);
    public float shredderScaleSpeed = 0.4f;

    private Transform[] shredderParents = [];
    private bool[] isShreddingParent = [];
    private int currentShreddingCount = 1;
    private bool isShreddingEnabled;

    private void AddHolders()
    {
        shredderParents = new Transform[Math.Max(1, shredderObjectCount)];
        isShreddingParent = new bool[shredderParents.Length];
        for (var i = 0; i < shredderParents.Length; i++)
            shredderParents[i] = new SceneObject("Shredded", Object.Parent).Transform;
    }

    private void Swallow(Collider other)
    {
        if (isShreddingEnabled)
            ShreddIt(other);
        else if (other.Above<RearWheelDrive>() is { } vehicle)
            ShreddIt(vehicle.rigid, vehicle);
        else if (other.Above<RagdollSimpleController>() is { canTriggerWin: true } passenger && passenger.mainRigid != null)
            ShreddIt(passenger.mainRigid, passenger);
    }

    protected override void TriggerStays(Collider other)
    {
        if (isShreddingEnabled)
            ShreddIt(other);
    }

    public void ShreddIt(Body body, RearWheelDrive vehicle)
    {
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
        IsDone = !onlyKill;
        IsShredding = isShreddingEnabled = true;
        if (GameManager.inGameplay)
            LineCreator.RevertLastLinesAndCreateIt = false;
        RandomClip.Play(clipsOnTrigger, clipsPitchRandom);
        if (playShredderLoopClip)
            SfxManager.Instance?.PlaySoundLoop(ClipType.shredderLoop);
        Take(0, body.Position, body.Transform);
        if (CameraMove.Instance is { } camera)
        {
            camera.SetFinishTargetCameraPos(shredderParents[0].Position);
            camera.SetFinishTargetCameraRot(shredderParents[0].Rotation);
        }
        return true;
    }

    /// <summary>Shreds one more thing that has fallen in, while there is room.</summary>
    public void ShreddIt(Collider part)
    {
        if (!isShreddingEnabled || currentShreddingCount >= shredderParents.Length)
            return;
        SfxManager.Instance?.PlaySoundIfCan(ClipType.shredderHit1, 1, 1, 0, false);
        if (part.Body is { } body)
        {
            body.Kinematic = true;
            body.UseGravity = false;
        }
        part.Enabled = false;
        Take(currentShreddingCount++, part.Transform.Position, part.Transform);
    }

    private void Take(int holder, Vector3 at, Transform item)
    {
        shredderParents[holder].Position = at;
        item.SetParent(shredderParents[holder]);
        item.LocalPosition = Vector3.Zero;
        isShreddingParent[holder] = true;
    }

    protected override void FrameStep()
    {
        if (!isShreddingEnabled)
            return;
        var end = EndPoint.LocalPosition;
        var step = Vector3.Clamp(shredderPosSpeed * Time.Delta, Vector3.Zero, Vector3.One);
        for (var i = 0; i < shredderParents.Length; i++)
        {
            if (!isShreddingParent[i])
                continue;
            var holder = shredderParents[i];
            holder.LocalPosition += (end - holder.LocalPosition) * step;
            holder.LocalScale = Maths.Lerp(holder.LocalScale, shredderEndScale, Time.Delta * shredderScaleSpeed);
            if (Vector3.Distance(holder.LocalPosition, end) >= ArrivedDistance || holder.LocalScale.Y >= shredderEndScale.Y + ArrivedHeight)
                continue;
            isShreddingParent[i] = false;
            if (i == 0)
                IsShredding = false;
        }
    }
}
