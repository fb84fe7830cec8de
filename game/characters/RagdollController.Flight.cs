namespace Game;

// The character's flight and run on foot, both controlled by touch.
public sealed partial class RagdollController
{
    private const float MaxSpeed = 55;
    private const float HardModePull = -666;
    private const float RunStep = 0.3f;
    private const float RunSpeed = 1.1f;

    private bool bFlying;

    /// <summary>The body that flies: first the animated body, later the ragdoll.</summary>
    private Body _flier = null!;
    private float mouseDownPosX;

    /// <summary>Whether the character is flying as a ragdoll and has not touched anything yet.</summary>
    public bool isAloft { get; private set; }

    /// <summary>Whether the character is flying without a vehicle and can be steered by touch.</summary>
    public bool IsSteered =>
        (CharacterEditions.FliesFromStart.HasCurrent || animatedRagdollEnabled)
        && ragdollEnabled
        && !physicRagdollEnabled
        && !isRunningStage;

    private Vector3 flyingRotationEuler;
    private Quaternion fallingRotation;
    private float currentRotationLerpSpeed;
    private bool? inputParticlesState;

    /// <summary>
    /// True until the character first changes to the flying pose. This first change does not stop the animations of the start.
    /// </summary>
    private bool bypasFirstFlyingChange = true;
    private float runningSpeed;

    private void SetPoses()
    {
        fallingRotation = Maths.FromEuler(fallingAngleX, 0, 0);
        flyingRotationEuler = new Vector3(flyingAngleX, 0, 0);
    }

    private void FlyByTouch(float delta)
    {
        if (isRunningStage)
        {
            Running();
            return;
        }
        if (delayRotationAfterStart > 0)
        {
            delayRotationAfterStart -= delta;
            currentRotationLerpSpeed = targetRotationLerpSpeed;
            TurnBeforeInput(delta);
            return;
        }
        if (delayInputAfterStart > 0)
        {
            delayInputAfterStart -= delta;
            TurnBeforeInput(delta);
        }
        else
        {
            var held = PlayerInput.PointerHeld;
            SetFlying(held, false);
            SetInputParticles(held);
            PoseCameraFPV(held, delta);
        }
        if (bFlying)
            Fly(delta);
        else
            Fall(delta);
    }

    private void TurnBeforeInput(float delta)
    {
        if (CharacterEditions.TurnsBeforeInput.HasCurrent)
            TurnTowards(Maths.FromEuler(flyingRotationEuler), delta * 0.6f);
    }

    private void TurnTowards(Quaternion wanted, float delta) =>
        rigid.Turn(Maths.Slerp(rigid.Rotation, wanted, delta * currentRotationLerpSpeed));

    private void Fly(float delta)
    {
        currentMouseDelta = CameraMirrorController.ScenePointer.X - mouseDownPosX;
        // Leans the character in the direction in which the finger is dragged.
        flyingRotationEuler.Z = canUseCameraFPV
            ? Maths.Clamp(currentMouseDelta * -0.3f, -70, 70)
            : Maths.Clamp(-currentMouseDelta, -90, 90);
        targetCameraRotationFPV.Z = flyingRotationEuler.Z / -3;
        TurnTowards(Maths.FromEuler(flyingRotationEuler), delta);
        if (!CharacterEditions.NoRiseLimit.HasCurrent)
            CheckUpVelocity();
    }

    private void Fall(float delta)
    {
        targetCameraRotationFPV.Z = 0;
        TurnTowards(fallingRotation, delta);
    }

    /// <summary>
    /// Makes the character fly while the screen is touched, and fall otherwise. Also measures how far the finger is dragged sideways,
    /// because the character and the camera tilt with it.
    /// </summary>
    private void SwitchForcesByTouch()
    {
        var held = PlayerInput.PointerHeld;
        SetFlying(held, false);
        SetInputParticles(held);
        if (!bFlying)
            return;
        currentMouseDelta = CameraMirrorController.ScenePointer.X - mouseDownPosX;
        flyingRotationEuler.Z = Maths.Clamp(currentMouseDelta, -90, 90);
        CheckUpVelocity();
    }

    /// <summary>The constant force of the flight has moved the animated body until now. From now on, it moves the ragdoll.</summary>
    private void CarryRagdoll()
    {
        if (constantForce == null || ragdollMainRigid == null)
            return;
        constantForce.Enabled = false;
        constantForce = ragdollMainRigid.Object.Add<ConstantForce>();
        _flier = ragdollMainRigid;
        isAloft = true;
        SetConstantForce(bFlying ? flyingConstantForce : fallingConstantForce);
    }

    /// <summary>Ends the flight at the first contact. After that the character falls, even if the screen is held.</summary>
    internal void EndFlight()
    {
        if (!isAloft)
            return;
        isAloft = false;
        constantForce.OrNone()?.Force = Vector3.Zero;
        constantForce = null;
    }

    private void CapSpeed()
    {
        var speed = rigid.Velocity;
        if (speed.LengthSquared() > MaxSpeed * MaxSpeed)
            rigid.Velocity = Maths.Normalise(speed) * MaxSpeed;
    }

    /// <summary>Switches between the flying and the falling pose. In each pose, another constant force acts on the character.</summary>
    /// <param name="force">Whether to set the pose again if the character already has it.</param>
    public void SetFlying(bool state, bool force)
    {
        if (!force && state == bFlying)
            return;
        bFlying = state;
        if (state)
            mouseDownPosX = CameraMirrorController.ScenePointer.X;
        if (!CharacterEditions.FliesWithoutTurning.HasCurrent)
        {
            if (state)
                PlayFlying();
            else
                PlayFalling(fade: true);
            if (collider.OrNone() is BoxCollider box)
                box.Size = state ? colliderSizeFlying : colliderSizeFalling;
        }
        SetConstantForce(state ? flyingConstantForce : fallingConstantForce);
    }

    private void PlayFlying()
    {
        if (bypasFirstFlyingChange)
        {
            bypasFirstFlyingChange = false;
        }
        else if (flyWaveHands)
        {
            SetClipSpeed("FlyWaveHandsLoop", 3);
            Clips?.CrossFade("FlyWaveHandsLoop");
        }
        else
        {
            SetClipSpeed("ArmsOut", 2);
            SetClipSpeed("FlyingLoop", 1);
            Clips?.CrossFade("ArmsOut", 0.1f);
            Clips?.Queue("FlyingLoop");
        }
    }

    private void PlayFalling(bool fade)
    {
        SetClipSpeed("ArmsIn", 1);
        SetClipSpeed("FallingLoop", 1);
        if (fade)
            Clips?.CrossFade("ArmsIn", 0.1f);
        else
            Clips?.Play("ArmsIn");
        Clips?.Queue("FallingLoop");
    }

    public void SetInputParticles(bool state)
    {
        if (inputParticlesState == state)
            return;
        inputParticlesState = state;
        SetEmission(particlesOnInput, state);
    }

    public void CheckUpVelocity() => SetConstantForce(ForceAt(_flier.Velocity.Y));

    /// <summary>
    /// Returns the force on a flying character at a given upward speed. Above the maximum upward speed, this is the force for falling.
    /// </summary>
    public Vector3 ForceAt(float rise) =>
        CharacterEditions.NoRiseLimit.HasCurrent || rise <= maxUpVelocity ? flyingConstantForce
        : CharacterEditions.FallsForward.HasCurrent ? fallingConstantForce with { Z = flyingConstantForce.Z }
        : fallingConstantForce;

    /// <summary>
    /// Sets the constant force on the character. In hard mode, a character who leans to the side is also pulled to that side.
    /// </summary>
    public void SetConstantForce(Vector3 force)
    {
        if (ignoreConstantForce || constantForce == null)
            return;
        if (hardMode)
            force.X += MathF.Sin(rigid.Rotation.Z) * HardModePull;
        constantForce.Force = force;
    }

    /// <summary>Called in each frame while the character is on foot.</summary>
    public new void Running()
    {
        rigid.Kinematic = true;
        isRunning = PlayerInput.AnyHeld;
        if (isRunning)
        {
            if (Clips is { } clips && !clips.IsClipPlaying("Running"))
                clips.CrossFade("Running");
            SetClipSpeed("Running", runningSpeed);
        }
        else if (Clips is { } clips && !clips.IsClipPlaying("Idle") && !clips.IsClipPlaying("KiwaDoGracza"))
        {
            var rest = Chance.Value < 0.5f && HasClip("KiwaDoGracza") ? "KiwaDoGracza" : "Idle";
            SetClipSpeed(rest, 1);
            clips.CrossFade(rest);
        }
        runningSpeed = Maths.MoveTowards(runningSpeed, isRunning ? RunSpeed : 0, (isRunning ? 3 : 10) * Time.Delta);
        rigid.Move(rigid.Position + Vector3.UnitZ * (RunStep * runningSpeed));
    }

    /// <summary>Called when the run on foot ends. The character jumps.</summary>
    public void RunningStartEnd()
    {
        rigid.Kinematic = false;
        isRunningStage = false;
        isRunning = false;
        delayInputAfterStart = 0;
        StartDriving();
        rigid.Velocity = startingVelocity;
        PlayTakeOff();
        RaiseStartJump();
        if (CharacterEditions.JumpsFromRun.HasCurrent)
            PointsManager.Instance?.StartAddAirTimePoints();
        if (flyWaveHands)
            StartRoutine(StopWaving());
    }

    private IEnumerator StopWaving()
    {
        yield return Wait.Seconds(3);
        flyWaveHands = false;
        SetPoses();
        SetFlying(PlayerInput.PointerHeld, true);
    }

    private IEnumerator HandsIn()
    {
        yield return Wait.Seconds(delayRotationAfterStart);
        SetEmission(particlesAfterJump, true);
        if (ShowsTrails)
            foreach (var trail in trails)
                trail.OrNone()?.Emitting = true;
        EnableCameraFPV();
        yield return Wait.Seconds(delayInputAfterStart + 0.1f);
        if (bFlying || Clips is not { } clips || clips.IsClipPlaying("ArmsIn"))
            yield break;
        bypasFirstFlyingChange = false;
        PlayFalling(fade: false);
    }
}
