/*
 * Plays the curves from a stored rest pose. Init records that pose once and must come before any
 * curve is applied, so Enable and Stand call it first. Enable sets direction and start time,
 * FrameStep advances animTime and passes it to SetAnimation, and End shows the last pose, raises
 * the event and stops. Backward playback also counts animTime upwards; only the time given to the
 * curves is mirrored. Linked animations are started, stopped and posed along with this one.
 */
namespace Game;

/// <summary>Animates position, rotation, scale, opacity, an on/off state and an explosion with curves over a common time.</summary>
public sealed partial class AnimatedObject : Component
{
    /// <summary>
    /// A start time below this counts as none, so Enable may continue running playback instead of
    /// restarting.
    /// </summary>
    private const float Soon = 0.001f;
    private const double OneFrame = 1 / 60.0;

    private bool isReady;
    private Vector3 defPos;
    private Vector3 defRot;
    private Vector3 defScale;
    private int additionalTransformsLength;
    /// <summary>
    /// Direction of the last Enable, kept through Disable and cleared by Stand.
    /// </summary>
    private bool wasReversing;
    private float animTime;
    private bool? lastObjectState;
    private bool? lastExplosionState;

    public float Speed { get => speed; set => speed = value; }

    public float GlobalCurveMultiplier { get => globalCurveMultiplier; set => globalCurveMultiplier = value; }

    public bool ShowOnEnableDisable { get => showOnEnableDisable; set => showOnEnableDisable = value; }

    public bool AnimateWhenDisabled { get => animateWhenDisabled; set => animateWhenDisabled = value; }

    public float AnimDuration => animDuration;

    /// <summary>
    /// Wraps into one cycle: 2.5 with a duration of 2 becomes 0.5.
    /// </summary>
    public float DeltaStartTime { get => deltaStartTime; set => deltaStartTime = InCycle(value); }

    /// <summary>Whether the animation repeats. If this is switched off during playback, the current cycle is completed.</summary>
    public bool Loop
    {
        get => loop;
        set
        {
            if (loop == value)
                return;
            loop = value;
            if (!value)
                ClampAnimTime();
        }
    }

    /// <summary>
    /// The getter includes the global factor but the setter stores only the own one: after setting
    /// 3 with a global factor of 2, it reads 6.
    /// </summary>
    public float PositionCurveMultiplier { get => positionCurveMultiplier * globalCurveMultiplier; set => positionCurveMultiplier = value; }

    public float RotationCurveMultiplier { get => rotationCurveMultiplier * globalCurveMultiplier; set => rotationCurveMultiplier = value; }

    public float ScaleCurveMultiplier { get => scaleCurveMultiplier * globalCurveMultiplier; set => scaleCurveMultiplier = value; }

    public float AlphaCurveMultiplier { get => alphaCurveMultiplier; set => alphaCurveMultiplier = value; }

    public bool isAnimating { get; set; }

    public bool isReversing { get; set; }

    private static Curve Step() => Curve.Flat((0, 0), (0.5f, 0), (0.51f, 1), (2, 1));

    /// <summary>
    /// The check avoids a remainder by zero, which would give NaN and spread into the pose.
    /// </summary>
    private float InCycle(float time) => animDuration > 0 ? time % animDuration : 0;

    private void Init()
    {
        if (isReady)
            return;
        // Set before the work below, because SetAnimation can switch objects on and lead back here
        // through OnEnabled.
        isReady = true;
        isAnimating = false;
        defPos = Transform.LocalPosition;
        defRot = Transform.LocalEuler;
        defScale = Transform.LocalScale;
        additionalTransformsLength = additionalTransforms.Length;
        axisRandomizer = new Vector3(RandomPhase(), RandomPhase(), RandomPhase());
        if (useRandomDeltaStartTime)
            deltaStartTime = Chance.Range(0, animDuration);
        if (lastLocalPositionPoint != null)
        {
            xPositionCurveAdd.SetLastValue(lastLocalPositionPoint.LocalPosition.X);
            yPositionCurveAdd.SetLastValue(lastLocalPositionPoint.LocalPosition.Y);
        }
        if (useAlpha)
            FindAlphaTargets();
        if (useObjectState)
            FindStateGraphics();
        SetAnimation(deltaStartTime);
    }

    private float RandomPhase() => Chance.Range(0.05f, 0.95f * animDuration);

    /// <summary>
    /// Chooses what SetAlpha fades. A given parent wins and replaces both lists; otherwise a
    /// missing canvas group is taken from this object or added, and the lists are then ignored. An
    /// assigned group leaves the settings as they are.
    /// </summary>
    private void FindAlphaTargets()
    {
        if (spriteRenderersParent != null)
        {
            spriteRenderers = [.. spriteRenderersParent.AllBelow<SpriteRenderer>()];
            textMeshes = [.. spriteRenderersParent.AllBelow<TextMesh>()];
            useCanvasGroup = false;
        }
        else if (canvasGroup == null)
        {
            useCanvasGroup = true;
            canvasGroup = Get<CanvasGroup>() ?? Object.Add<CanvasGroup>();
        }
    }

    /// <summary>Finds all images and texts below this object, except those in objects that the animation switches on and off.</summary>
    private void FindStateGraphics()
    {
        var found = AllBelow<Graphic>();
        // SetState enables these graphics together with stateObject, so those below
        // stateObjectOpposite would be hidden just when that object is shown.
        found.RemoveAll(graphic => IsBelow(graphic, stateObject) || IsBelow(graphic, stateObjectOpposite));
        graphics = [.. found];
    }

    private static bool IsBelow(Graphic graphic, SceneObject? root) =>
        root != null && (graphic.Object == root || graphic.Transform.IsBelow(root.Transform));

    protected override void OnEnabled() => BecomeActive();

    private void BecomeActive()
    {
        // The first call only clears the flag and books a second call one frame later, which then
        // takes the other branch and runs Init. If Enable has already run Init, there is nothing
        // to wait for.
        if (delayInitForInstantiateObjects && canDelayInitForInstantiateObjects)
        {
            canDelayInitForInstantiateObjects = false;
            if (!isReady)
            {
                CallLater(BecomeActive, OneFrame);
                return;
            }
        }
        else
        {
            Init();
        }
        if (showOnEnableDisable)
            Enable();
    }

    protected override void OnDisabled()
    {
        // The start pose is skipped when this object is itself a state object, since
        // SetStartPosition applies the state curve and could switch it on again while it is being
        // disabled.
        if (showOnEnableDisable)
            Disable(!(useObjectState && (Object == stateObject || Object == stateObjectOpposite)));
        else if (isAnimating && !animateWhenDisabled)
            Disable(false);
    }

    public void Enable() => Enable(false, 0);

    public void Enable(float animTime) => Enable(false, animTime);

    public void Enable(bool revers) => Enable(revers, 0);

    public void EnableRewers() => Enable(true, 0);

    public void EnableRewers(float animTime) => Enable(true, animTime);

    public void Enable(bool revers, float startAnimTime)
    {
        Init();
        if (startOnlyWhenNotPlaying && isAnimating && isReversing == revers)
            return;
        if (useObjectState && !Object.ActiveSelf)
            Object.SetActive(true);
        var goesOn = isAnimating && startAnimTime < Soon;
        isReversing = revers;
        // When the direction changes during playback, the time is mirrored so that the pose does not jump.
        if (goesOn && revers)
        {
            // Turning round at 0.5 of 2 seconds gives 1.5, which FrameStep reads as 2 - 1.5 = 0.5,
            // the same pose. If it was already running backward, it restarts from the end instead.
            animTime = wasReversing ? 0 : animDuration - animTime;
        }
        else if (goesOn && wasReversing)
        {
            animTime = animDuration - animTime;
        }
        else
        {
            isAnimating = true;
            // Also reached by a forward Enable during forward playback, which therefore restarts.
            animTime = deltaStartTime + startAnimTime;
        }
        if (!revers)
            wasReversing = false;
        foreach (var child in animsToEnableDisable)
            child.OrNone()?.Enable(revers, 0);
        (revers ? OnAnimationRevertStartEvent : OnAnimationStartEvent).Raise();
        if (revers)
            wasReversing = true;
    }

    public void Disable() => Disable(false);

    /// <summary>
    /// Stops playback and leaves the pose as it is, unless setStartPos is true. Linked animations
    /// are only stopped here; Stand poses them.
    /// </summary>
    public void Disable(bool setStartPos)
    {
        isAnimating = false;
        isReversing = false;
        foreach (var child in animsToEnableDisable)
            child.OrNone()?.Disable(false);
        if (setStartPos)
            SetStartPosition();
    }

    public void SetStartPosition() => Stand(deltaStartTime, true);

    public void SetEndPosition() => Stand(animDuration, false);

    private void Stand(float time, bool atStart)
    {
        Init();
        isAnimating = false;
        isReversing = false;
        wasReversing = false;
        animTime = deltaStartTime;
        // Reads the start time again, because the set-up may have changed it to a random one.
        if (atStart)
            time = deltaStartTime;
        SetAnimation(time);
        // Linked animations are posed at this object's time in seconds, whatever their own
        // duration.
        foreach (var child in animsToEnableDisable)
            child.OrNone()?.Pose(time);
    }

    /// <summary>
    /// Shows the animation as it is at the given time. If the object was never active, first stores its original pose, so that its position
    /// is not lost.
    /// </summary>
    private void Pose(float time)
    {
        Init();
        SetAnimation(time);
    }

    public void EnableLoop() => loop = true;

    public void DisableLoop()
    {
        ClampAnimTime();
        loop = false;
    }

    public void ClampAnimTime() => animTime = InCycle(animTime);

    public void CollectAnimsToEnableDisableFromChilds()
    {
        var found = AllBelow<AnimatedObject>();
        // Without this, Enable would call itself endlessly through the list.
        found.Remove(this);
        animsToEnableDisable = [.. found];
    }

    public void CollectObjectStateFromChilds()
    {
        if (Transform.ChildCount > 0)
            stateObject = Transform.Child(0).Object;
        if (Transform.ChildCount > 1)
            stateObjectOpposite = Transform.Child(1).Object;
    }

    protected override void FrameStep()
    {
        if (!isAnimating)
            return;
        animTime += (useIndependentTime && !isReversing ? Time.RealDelta : Time.Delta) * speed;
        if (animTime > animDuration)
        {
            if (!loop)
            {
                End();
                return;
            }
            // Keeps the overshoot, so a loop of 2 seconds that reaches 2.1 goes on at 0.1.
            ClampAnimTime();
        }
        SetAnimation(isReversing ? animDuration - animTime : animTime);
    }

    private void End()
    {
        if (isReversing)
        {
            SetAnimation(deltaStartTime);
            OnAnimationRevertEndEvent.Raise();
        }
        else
        {
            SetAnimation(animDuration);
            OnAnimationEndEvent.Raise();
        }
        // Comes after the event, so handlers still see isAnimating as true; then linked animations
        // stop too, even if their own cycle is unfinished.
        Disable(false);
    }

    private void SetAnimation(float time)
    {
        if (usePosition)
            SetPosition(time);
        if (useRotation)
            SetRotation(time);
        if (useScale)
            SetScale(time);
        // Follows the three pose steps so that the copies get this frame's values.
        for (var i = 0; i < additionalTransformsLength; i++)
            CopyPoseTo(additionalTransforms[i]);
        if (useAlpha)
            SetAlpha(time);
        if (useObjectState)
            SetState(stateCurve.At(time) >= 0.5f);
        if (useExplosionState && explosionPositionObject != null)
            SetExplosion(explosionStateCurve.At(time) >= 0.5f);
    }
}
