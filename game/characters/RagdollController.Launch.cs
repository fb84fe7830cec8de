namespace Game;

// Launches the character directly as a ragdoll.
public sealed partial class RagdollController
{
    private const float Tumble = 5;
    private const float MainSpinFactor = 2.5f;

    private static readonly Vector3 LaunchLift = Vector3.UnitY;

    private Vector3? customAddTorque;
    private Vector3? customAddForce;
    private bool useRelativeForceTorque;

    public void SetIgnoreStartVelocity(bool ignore) => isIgnoreStartingVelocity = ignore;

    /// <summary>Sets whether the launch force and torque are relative to each body's own axes.</summary>
    public void SetRelativeForceTorque(bool useRelative) => useRelativeForceTorque = useRelative;

    public void SetCustomAddTorque(Vector3 min, Vector3 max) => customAddTorque = min.Random(max);

    /// <summary>Sets the launch force to a random value in this range. Has no effect unless a launch torque is set too.</summary>
    public void SetCustomAddForce(Vector3 min, Vector3 max) => customAddForce = min.Random(max);

    public void JumpRagdoll()
    {
        if (vibrateOnJump)
            Vibration.PlayHeavyVibe(false);
        StartRoutine(Launch());
    }

    private IEnumerator Launch()
    {
        ragdollEnabled = true;
        yield return ActTap();
        // The player can skip the run before the kick. The ball then stays where it is.
        if (EditionSet.Balls.HasCurrent && !GameManager.inGameplay)
            yield break;
        if (CharacterEditions.WaitsForWeapon.HasCurrent)
            yield return WaitForWeapon();
        else if (Search.First<AnimationBeginningGame>() is { } opening)
            yield return WaitForOpening(opening);
        rigid.Kinematic = false;
        isRunningStage = false;
        isRunning = false;
        delayInputAfterStart = 0;
        if (CharacterEditions.LaunchedAwake.HasCurrent)
            SetBoostParameters();
        else
            StartDriving();
        rigid.Velocity = startingVelocity + LaunchLift;
        if (USEScareAnimation)
        {
            SetPlainClipSpeed("Scare");
            Clips?.Play("Scare");
            while (Clips?.IsClipPlaying("Scare") == true)
                yield return Wait.EndOfFrame;
            rigid.Velocity = startingVelocity + LaunchLift;
        }
        if (CharacterEditions.LaunchedAwake.HasCurrent)
            PlayTakeOff();
        PointsManager.Instance?.StartAddAirTimePoints();
        EnablePhysicRagdoll();
        if (!CharacterEditions.NoLaunchSpin.HasCurrent)
            PushBodies();
        collider.OrNone()?.Enabled = false;
        RaiseStartJump();
    }

    private IEnumerator ActTap()
    {
        if (USEOnTapAnimation && onTapAnimation.Length > 0)
        {
            Clips?.CrossFade(onTapAnimation);
            yield return Wait.Seconds(kickDelay);
        }
        else if (USEOnTapAnimation)
        {
            SetPlainClipSpeed("OnTapAnimation");
            Clips?.Play("OnTapAnimation");
            Clips?.Queue("Idle");
        }
        yield return Wait.EndOfFrame;
    }

    private static IEnumerator WaitForWeapon()
    {
        foreach (var weapon in Search.All<WeaponAnimationController>())
        {
            if (!weapon.selected)
                continue;
            if (weapon.hitDelay > 0)
                yield return Wait.RealSeconds(weapon.hitDelay);
            yield break;
        }
    }

    private IEnumerator WaitForOpening(AnimationBeginningGame opening)
    {
        opening.StartAnimation();
        if (USE_AnimationSeqOnTap)
        {
            yield return PlaySequence();
            yield return Wait.EndOfFrame;
        }
        while (opening != null && opening.isDuring)
            yield return Wait.EndOfFrame;
    }

    /// <summary>
    /// Plays the animations before the launch and removes each one from the list afterwards. The list isn't needed again, because there is
    /// only one launch per scene.
    /// </summary>
    private IEnumerator PlaySequence()
    {
        while (animationsSeqOnTap.Count > 0)
        {
            var step = animationsSeqOnTap[0];
            yield return Wait.Seconds(step.delayBefore);
            SetClipSpeed(step.animationName, 1);
            Clips?.Play(step.animationName);
            yield return Wait.EndOfFrame;
            while (Clips?.IsClipPlaying(step.animationName) == true)
                yield return Wait.EndOfFrame;
            yield return Wait.Seconds(step.delayAfter);
            animationsSeqOnTap.Remove(step);
        }
    }

    private void PlayTakeOff()
    {
        if (Clips is not { } clips)
            return;
        SetPlainClipSpeed("Start");
        clips.CrossFade("Start", 0.2f);
        if (HasClip(FlyLoop))
            clips.Queue(FlyLoop, 0.5f);
    }

    private void PushBodies()
    {
        if (customAddTorque is { } torque)
            PushAsChosen(torque);
        else
            PushAtRandom();
    }

    private void PushAtRandom()
    {
        foreach (var body in ragdollChildsRigids)
        {
            Push(body, Chance.InUnitSphere * new Vector3(0, Tumble, Tumble));
            Spin(body, Chance.InUnitSphere * Tumble);
            if (addRagdollMoreTorque && body != ragdollMainRigid)
                SpinFreely(body, startRagdollMaxAngular, Chance.InUnitSphere * startRagdollMaxAngular);
        }
        if (!addRagdollMoreTorque || ragdollMainRigid == null)
            return;
        var max = startRagdollMaxAngular * MainSpinFactor;
        SpinFreely(ragdollMainRigid, max, Chance.InUnitSphere * max);
    }

    private void PushAsChosen(Vector3 torque)
    {
        foreach (var body in ragdollChildsRigids)
        {
            if (body == ragdollMainRigid)
                continue;
            if (addRagdollMoreTorque)
                SpinFreely(body, startRagdollMaxAngular, Chance.InUnitSphere * startRagdollMaxAngular);
            else
                Spin(body, Chance.InUnitSphere * Tumble);
        }
        if (customAddForce is { } force)
        {
            Push(ragdollChest, force);
            Push(ragdollHead, force);
            if (ragdollChest == null && ragdollHead == null)
                Push(ragdollMainRigid, force);
        }
        if (addRagdollMoreTorque)
        {
            ragdollMainRigid.OrNone()?.MaxSpin = startRagdollMaxAngular;
            torque *= startRagdollMaxAngular;
        }
        Spin(ragdollMainRigid, torque);
        Spin(ragdollChest, torque);
        Spin(ragdollHead, torque);
    }

    private void Push(Body? body, Vector3 velocity)
    {
        body.OrNone()?.AddForce(velocity, ForceMode.VelocityChange, useRelativeForceTorque);
    }

    private void Spin(Body? body, Vector3 spin)
    {
        body.OrNone()?.AddTorque(spin, ForceMode.VelocityChange, useRelativeForceTorque);
    }

    private void SpinFreely(Body body, float max, Vector3 spin)
    {
        body.MaxSpin = max;
        Spin(body, spin);
    }
}
