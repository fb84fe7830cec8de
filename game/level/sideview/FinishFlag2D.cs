namespace Game;

/// <summary>
/// The pole at the end of a side-view level. A flag on the pole moves to the car's height. The higher the car hits the pole, the more stars
/// the player gets, from one to three.
/// </summary>
public sealed class FinishFlag2D : Component
{
    private const int MaxStars = 3;
    private const float CycleStart = 0.00001f;
    private const float CycleEnd = 0.99999f;

    /// <summary>Frames of the flag, shown one at a time.</summary>
    public SceneObject?[] flagFrames = [];

    /// <summary>How many times per second the flag's animation repeats.</summary>
    public float flagFrameSpeed = 1;

    /// <summary>The object that slides along the pole.</summary>
    public Transform? flagParent;

    public float flagMoveSpeed = 5;
    public float minLocalFlagY;
    public float maxLocalFlagY = 100;

    // Markers whose local heights are the thresholds for the stars.
    public Transform? positionStar1;
    public Transform? positionStar2;
    public Transform? positionStar3;

    public AnimatedObject?[] animsStar1 = [];
    public AnimatedObject?[] animsStar2 = [];
    public AnimatedObject?[] animsStar3 = [];

    private Transform? targetParent;
    private bool useMoveAnim;
    private float timeFactor;
    private Vector3 targetLocalPos;
    private float? startHitPosition;

    /// <summary>Stars that the current run has reached.</summary>
    public static int ReachedStars { get; internal set; }

    protected override void OnFirstFrame()
    {
        ReachedStars = 0;
        FinishFlagTrigger2D.OnFlagHittedEvent += OnFlagHittedEvent;
        FinishFlagTrigger2D.OnFlagForceStarsEvent += OnFlagForceStarsEvent;
        targetParent = CarController.Instance?.Transform;
        useMoveAnim = flagParent != null && targetParent != null;
        if (useMoveAnim)
            targetLocalPos = flagParent!.LocalPosition;
        else if (flagFrames.Length == 0)
            Enabled = false;
    }

    protected override void OnDestroyed()
    {
        FinishFlagTrigger2D.OnFlagHittedEvent -= OnFlagHittedEvent;
        FinishFlagTrigger2D.OnFlagForceStarsEvent -= OnFlagForceStarsEvent;
    }

    /// <param name="overrideByStarPos">Whether the car's highest hit on the pole counts. Otherwise, its current height does.</param>
    public float GetLocalTargetY(bool overrideByStarPos)
    {
        if (overrideByStarPos && startHitPosition is { } hit)
            return hit;
        if (targetParent == null || flagParent == null)
            return minLocalFlagY;
        var place = flagParent.Parent is { } pole ? pole.ToLocal(targetParent.Position) : targetParent.Position;
        return Maths.Clamp(place.Y, minLocalFlagY, maxLocalFlagY);
    }

    protected override void FrameStep()
    {
        if (flagFrames.Length > 0)
            TurnFrames();
        if (!useMoveAnim || flagParent == null)
            return;
        targetLocalPos.Y = Maths.Lerp(flagParent.LocalPosition.Y, GetLocalTargetY(true), Time.Delta * flagMoveSpeed);
        flagParent.LocalPosition = targetLocalPos;
    }

    private void TurnFrames()
    {
        timeFactor += Time.Delta * flagFrameSpeed;
        if (timeFactor > CycleEnd)
            timeFactor = CycleStart;
        var shown = (int)(timeFactor * flagFrames.Length);
        for (var i = 0; i < flagFrames.Length; i++)
            flagFrames[i].OrNone()?.SetActive(i == shown);
    }

    public void OnFlagHittedEvent()
    {
        if (ReachedStars == MaxStars)
            return;
        var height = GetLocalTargetY(false);
        startHitPosition = Math.Max(startHitPosition ?? height, height);
        var stars = IsAbove(positionStar3) ? 3 : IsAbove(positionStar2) ? 2 : IsAbove(positionStar1) ? 1 : 0;
        OnFlagForceStarsEvent(stars);

        bool IsAbove(Transform? mark) => mark != null && height >= mark.LocalPosition.Y;
    }

    /// <summary>Sets the number of stars that the player has reached, unless it is already higher.</summary>
    public void OnFlagForceStarsEvent(int reachedStars)
    {
        if (reachedStars is < 1 or > MaxStars || reachedStars <= ReachedStars)
            return;
        ReachedStars = reachedStars;
        for (var star = reachedStars; star > 0; star--)
            foreach (var anim in star switch { 3 => animsStar3, 2 => animsStar2, _ => animsStar1 })
                anim.OrNone()?.Enable();
    }
}
