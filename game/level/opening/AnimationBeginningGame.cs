/*
 * Takes a run from the first tap to the moment the character is thrown. StartAnimation starts the
 * clips or the vehicle push, together with AnimationEndCoro, which raises the events, frees the
 * props and may start slow motion. For a vehicle, PhysicsStep moves the body while
 * AnimationEndCoro waits for isDuring to become false, which Push or TriggerBegan brings about.
 * The idle clips and the start camera run beside this until isStarded is set or startCameraTarget
 * is cleared. The tap counter is static, so it carries over between runs.
 */
using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>
/// The short scene that plays when the first tap launches the run: a clip, a sequence of clips, or a vehicle that is driven into the
/// character. The character waits until it ends.
/// </summary>
public sealed partial class AnimationBeginningGame : Component
{
    private const string IntervalKey = "GAME_SLOWMOTION_INTERVAL";
    private const string PelvisAnchor = "AnimBeginPelvis";
    private const float MinTimeScale = 0.05f;

    private static readonly EditionSet SlowMotionIsGranted = new(Balls, Estrago);

    // Index of the latest tap in this process, or -1 before the first tap.
    private static int SlowMotionCounter = -1;

    private bool isStarded;
    private bool triggered;
    private Body? vehicleRigid;
    private Vector3 dir;
    private float velocity;
    private Transform? playerAnimationTransform;

    public static event Action? OnAnimationStarting;

    /// <summary>Raised when the opening ends and the character is thrown.</summary>
    public static event Action? OnAnimationEnded;

    public static event Action? OnRigidReleased;

    /// <summary>How often a tap starts slow motion: 2 means every second tap, and 0 means only the first tap.</summary>
    public static int SlowMotionInterval => RemoteValue.GetParameter(IntervalKey, 2);

    /// <summary>Whether the current run starts with slow motion.</summary>
    public static bool SlowMotionEnabled => SlowMotionInterval is not 0 and var interval
        ? SlowMotionCounter % interval == 0
        : SlowMotionCounter == 0;

    /// <summary>Whether the opening scene is playing. The character waits until it ends.</summary>
    public bool isDuring { get; private set; }

    protected override void OnCreated() => ShowRenderers(false);

    protected override void OnFirstFrame()
    {
        if (isRigidVehicle)
            vehicleRigid = Get<Body>();
        FollowStartTarget();
        if (animationSeqOnStart)
            StartRoutine(Idle());
    }

    /// <summary>
    /// A tap during either pause must win, so isStarded is checked again after each one. Otherwise
    /// these clips would replace the one started by the tap.
    /// </summary>
    private IEnumerator Idle()
    {
        while (StartLogoController.IsShowed)
            yield return null;
        yield return Wait.Seconds(0.5);
        if (isStarded)
            yield break;
        animation.OrNone()?.Play("Steps");
        yield return Wait.Seconds(2);
        if (!isStarded)
            animation.OrNone()?.Play("Idle");
    }

    protected override void PhysicsStep()
    {
        if (isStarded && vehicleRigid != null)
            Push(vehicleRigid);
        FollowStartTarget();
    }

    /// <summary>
    /// Carries the kinematic body along dir until it reaches ZPos, then leaves it to the physics at
    /// velocityMgn. Clearing vehicleRigid stops further pushes, and clearing isDuring releases
    /// AnimationEndCoro.
    /// </summary>
    private void Push(Body body)
    {
        CheckPlayerAnimationPos();
        if (body.Position.Z < ZPos)
        {
            body.Move(body.Position + dir * (velocity * Time.Step));
            return;
        }
        body.Kinematic = false;
        body.Velocity = dir * velocityMgn;
        vehicleRigid = null;
        isDuring = false;
    }

    /// <summary>
    /// Repeated at each physics step, so a target set elsewhere is overwritten until ChangeCamera
    /// clears startCameraTarget.
    /// </summary>
    private void FollowStartTarget()
    {
        if (startCameraTarget != null && CameraMove.Instance is { } camera)
            camera.target = startCameraTarget;
    }

    public void StartAnimation()
    {
        // The count starts at -1, so the first tap gives 0. With an interval of 2,
        // SlowMotionEnabled is true for counts 0, 2 and 4: the first, third and fifth taps.
        SlowMotionCounter++;
        OnTapEvent.Raise();
        isStarded = true;
        if (checkPlayerAnimationPos)
        {
            playerAnimationTransform = GOTarget.FindTarget(PelvisAnchor);
            CheckPlayerAnimationPos();
        }
        ShowRenderers(true);
        // Must be set before AnimationEndCoro starts, because that coroutine takes false as the
        // end of the vehicle's drive.
        isDuring = true;
        StartRoutine(AnimationEndCoro());
        if (audioOnTap)
            PlayAudio();
        if (isRigidVehicle)
            StartPush();
        else if (animation != null)
            PlayClips(animation);
        OnAnimationStarting?.Invoke();
        if (startCameraTarget != null)
            StartRoutine(ChangeCamera());
        for (var i = 0; i < additionalAnimationList.Length; i++)
            StartRoutine(PlayAdditional(i));
        disableObjectsOnTapList.SetActive(false);
        foreach (var clips in stopOnTapAnimationList)
            clips.OrNone()?.Stop();
    }

    public void CheckPlayerAnimationPos()
    {
        if (playerAnimationTransform != null)
            ZPos = playerAnimationTransform.Position.Z;
    }

    private void StartPush()
    {
        if (vehicleRigid == null)
            vehicleRigid = Get<Body>();
        if (vehicleRigid == null)
            return;
        vehicleRigid.Kinematic = true;
        dir = vehicleRigid.Transform.Forward;
        // The distance is measured from the world origin, not from ZPos: a vehicle 50 m away with
        // an actionTime of 2 s is pushed at 25 m/s. The check avoids a division by zero.
        velocity = actionTime > 0 ? vehicleRigid.Position.Length() / actionTime : velocityMgn;
        if (ignoreCollision && ignoreCollisionFromAvgLvl <= AvgUpgradesLvl)
            IgnoreCollision(vehicleRigid.Object);
    }

    private static float AvgUpgradesLvl => CarParameterManager.Instance?.AvgUpgradesLvl ?? 0;

    /// <summary>Prevents collisions between the given object and the player's vehicle.</summary>
    public void IgnoreCollision(SceneObject? strikingElement)
    {
        if (strikingElement == null || NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        var striking = strikingElement.AllBelow<Collider>(inactive: true);
        foreach (var own in vehicle.AllBelow<Collider>(inactive: true))
            foreach (var other in striking)
                PhysicsWorld.Ignore(own, other);
    }

    private void PlayClips(ClipPlayer clips)
    {
        if (USE_AnimationSeqOnTap)
        {
            StartRoutine(AnimationSequenceCoro(clips));
            return;
        }
        // Falls back from the configured name to the default clip, then to the first state.
        // Without any of these, nothing is played.
        var name = animationToPlay.Length > 0 ? animationToPlay : clips.DefaultClip ?? clips.States.FirstOrDefault()?.Name;
        if (name is null || clips[name] is not { } state)
            return;
        state.Speed = animationIgnoreTimeScale ? InRealTime(animationSpeed) : animationSpeed;
        clips.Play(name);
        // A clip of 3 s at speed 1.5 ends after 2 s. At a speed of zero or below, no end is
        // scheduled and the renderers stay shown.
        if (disableRendersToEnableAfterAnimationEnd && state.Speed > 0)
            CallLater(AnimationEndInvoked, state.Length / state.Speed);
    }

    /// <summary>
    /// Offsets the time scale of this moment: speed 1 at scale 0.5 becomes 2. Later changes of the
    /// scale are not followed, and a scale of 0 leaves the speed unchanged.
    /// </summary>
    private static float InRealTime(float speed) => Time.Scale > 0 ? speed / Time.Scale : speed;

    /// <summary>Plays the sequence of animations for the tap, and removes each one from the list.</summary>
    private IEnumerator AnimationSequenceCoro(ClipPlayer clips)
    {
        while (animationsSeqOnTap.Count > 0)
        {
            var step = animationsSeqOnTap[0];
            yield return Wait.Seconds(step.delayBefore);
            if (clips[step.animationName] is { } state)
                state.Speed = InRealTime(animationSpeed);
            clips.Play(step.animationName);
            while (clips.IsPlaying)
                yield return Wait.EndOfFrame;
            yield return Wait.Seconds(step.delayAfter);
            animationsSeqOnTap.RemoveAt(0);
        }
    }

    public void AnimationEndInvoked()
    {
        if (disableRendersToEnableAfterAnimationEnd)
            ShowRenderers(false);
    }

    private void ShowRenderers(bool shown)
    {
        foreach (var one in rendererToEnable)
            one.OrNone()?.Enabled = shown;
    }

    private IEnumerator ChangeCamera()
    {
        yield return Wait.Seconds(startCameraTargetDelay);
        // Cleared first, or FollowStartTarget would turn the camera back at the next physics step.
        startCameraTarget = null;
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            yield break;
        if (CameraMove.Instance is { } camera && vehicle.ragdollController.OrNone()?.ragdollMainRigid.OrNone() is { } body)
            camera.target = body.Transform;
        vehicle.happyEndingObject.OrNone()?.Transform.Rotation = Quaternion.Identity;
    }

    /// <summary>
    /// The lists may differ in length: a missing delay means no wait, and a missing name means that
    /// the clip is not played.
    /// </summary>
    private IEnumerator PlayAdditional(int index)
    {
        if (index < additionalAnimationDelay.Length)
            yield return Wait.Seconds(additionalAnimationDelay[index]);
        if (index < additionalAnimationNames.Length)
            additionalAnimationList[index].OrNone()?.Play(additionalAnimationNames[index]);
    }

    /// <summary>
    /// OnJump is raised before the wait for actionTime, OnJumpWithDelayEvent only after the throw.
    /// Without a vehicle, an actionTime of 1 and an onJumpEventDelay of 2 put the second event 3
    /// seconds after the start.
    /// </summary>
    private IEnumerator AnimationEndCoro()
    {
        enableObjectsOnStartAnimation.SetActive(true);
        OnJump.Raise();
        if (relesedRigidsWillIgnoreActionTime)
            ReleaseRigidsInTime();
        yield return Wait.Seconds(actionTime);
        if (!audioOnTap)
            PlayAudio();
        // For a vehicle, actionTime is only the minimum wait; the throw also needs the release or
        // the trigger.
        if (isRigidVehicle)
            while (isDuring)
                yield return Wait.EndOfFrame;
        isDuring = false;
        if (!relesedRigidsWillIgnoreActionTime)
            ReleaseRigidsInTime();
        OnAnimationEnded?.Invoke();
        // Editions in SlowMotionIsGranted get slow motion only on the taps that SlowMotionEnabled
        // selects; the others get it each time.
        if (useSlowMotionOnHit && (!SlowMotionIsGranted.HasCurrent || SlowMotionEnabled))
            StartRoutine(SlowMotionCoro(1, MinTimeScale));
        yield return Wait.Seconds(onJumpEventDelay);
        OnJumpWithDelayEvent.Raise();
    }

    private static IEnumerator SlowMotionCoro(float slowMotionDuration, float minTimeScale)
    {
        RagdollSkeleton.WasSlowMotion = true;
        yield return TimeRamp.Down(minTimeScale);
        // Waits in real time, because one second of game time at scale 0.05 would last 20 real
        // seconds.
        yield return Wait.RealSeconds(slowMotionDuration);
        yield return TimeRamp.Up();
    }

    private void ReleaseRigidsInTime()
    {
        if (releaseRigidAdditionalDelay > 0)
            StartRoutine(ReleaseRigidsLater());
        else
            ReleaseRigids();
    }

    private IEnumerator ReleaseRigidsLater()
    {
        // Real time keeps slow motion that starts meanwhile from stretching this delay.
        yield return Wait.RealSeconds(releaseRigidAdditionalDelay);
        ReleaseRigids();
    }

    /// <summary>Throws the props that belong to the opening scene.</summary>
    public void ReleaseRigids()
    {
        OnRigidReleased?.Invoke();
        // With a factor of 0.1 and an average level of 5, the props get 1.5 times the drawn
        // velocity. Their spin is not scaled.
        var more = usePowerupsMultiplierFactor > 0 ? 1 + usePowerupsMultiplierFactor * AvgUpgradesLvl : 1;
        foreach (var body in releaseRigids)
        {
            if (body == null)
                continue;
            body.Transform.SetParent(null);
            // A kinematic body does not respond to forces, so this must come before AddForce.
            body.Kinematic = false;
            body.AddForce(velocityMin.Random(velocityMax) * more, ForceMode.VelocityChange);
            if (addAngularVelocity)
                body.Spin = angularMin.Random(angularMax);
        }
    }

    /// <summary>
    /// The switches are independent: hitAudioEnabled governs only clipType, SfxManager.AudioEnabled
    /// governs hitAudio and hitSounds, and neither is checked here for onTapAudios. The length
    /// checks prevent an index into an empty array.
    /// </summary>
    public void PlayAudio()
    {
        if (hitAudioEnabled)
            SfxManager.Instance?.PlaySound(clipType);
        if (SfxManager.AudioEnabled)
        {
            hitAudio.OrNone()?.Play();
            if (hitSounds.Length > 0)
                hitSounds[Chance.Range(0, hitSounds.Length)].OrNone()?.Play();
        }
        if (onTapAudios.Length > 0)
            onTapAudios[Chance.Range(0, onTapAudios.Length)].Play(Object, -1, -1);
    }

    /// <summary>
    /// Reacts once, and only to the car layer. This ends the wait for a vehicle in
    /// AnimationEndCoro; without isRigidVehicle, actionTime still runs in full.
    /// </summary>
    protected override void TriggerBegan(Collider other)
    {
        if (!useTrigger || triggered || other.Object.Layer != RearWheelDrive.CarLayerValue)
            return;
        triggered = true;
        isDuring = false;
    }
}
