namespace Game;

/// <summary>
/// Moves a track or road past the player in an endless loop: each segment that has passed moves to the far end. When the character has
/// landed or the run begins, the track stops and the vehicles in <see cref="trainParent"/> drive away.
/// </summary>
public sealed class LevelLoop : Component
{
    private const float FullSpeed = 100;
    private const float StopTime = 3;

    /// <summary>Tag of the ground that the character lands on.</summary>
    public const string GroundTag = "ground1";

    /// <summary>The object that contains the track.</summary>
    public Transform? parent;

    public Transform? trainParent;

    /// <summary>Segments of the track, in order.</summary>
    public List<Transform> parts = [];

    /// <summary>Markers at the ends of the track's segments.</summary>
    public List<Transform> partEnds = [];

    /// <summary>Speed at which the track moves toward the player, in metres per second.</summary>
    public float speed = FullSpeed;
    public bool stopOnHit;

    /// <summary>Direction in which the track moves. The longer this vector is, the faster the track moves.</summary>
    public Vector3 moveDir = Vector3.UnitZ;

    public float speedMultiplier = 1;

    /// <summary>Distance after which a segment starts again from the far end.</summary>
    public float flipPosition = 3000;

    public bool stopOnGameplay;
    public bool animationOnHit_v2;

    private float speedTrain;
    private bool hit;
    private float time_;

    protected override void OnFirstFrame() => RagdollSoundController.OnRagollHitEvent += Landed;

    protected override void OnDestroyed() => RagdollSoundController.OnRagollHitEvent -= Landed;

    private void Landed(Contact contact) => hit |= contact.Other.Tag == GroundTag;

    protected override void FrameStep()
    {
        if (parts.Count > 0 && partEnds.Count > 0 && IsPassed(parts[0].Position))
            Recycle();
        parent.OrNone()?.Position += moveDir * (Time.Delta * speed * speedMultiplier);
        if (stopOnHit && hit || stopOnGameplay && GameManager.inGameplay)
            StopTrack();
    }

    private bool IsPassed(Vector3 at) => Passes(moveDir.Z, at.Z) || Passes(moveDir.X, at.X);

    private bool Passes(float distance, float place) => distance >= 1 && place > flipPosition || distance <= -1 && place < -flipPosition;

    private void Recycle()
    {
        var first = parts[0];
        parts.RemoveAt(0);
        parts.Add(first);
        first.Position = partEnds[^1].Position;
        var end = partEnds[0];
        partEnds.RemoveAt(0);
        partEnds.Add(end);
    }

    private void StopTrack()
    {
        speed = animationOnHit_v2
            ? FullSpeed * (1 - Maths.Clamp01(time_ / StopTime))
            : Maths.Lerp(speed, 0, time_ * 0.25f);
        time_ += Time.Delta;
        var fullSpeed = speedMultiplier * FullSpeed;
        speedTrain = animationOnHit_v2
            ? fullSpeed * Maths.Clamp01(time_ / StopTime)
            : Maths.Lerp(speedTrain, fullSpeed, time_ * 0.25f);
        trainParent.OrNone()?.Position -= moveDir * (Time.Delta * speedTrain);
    }
}
