/*
 * Two flags hold the stage of a fall: ragdollEnabled once the character has left the vehicle, and
 * physicRagdollEnabled once the jointed ragdoll has replaced the animated body. EnableRagdoll sets
 * the first and starts a routine that frees the animated body, or goes straight to
 * EnablePhysicRagdoll, which detaches the character and lets SetRigidRagdoll do the exchange. The
 * exchange copies the pose and speed to the ragdoll, then makes the old body kinematic. The water
 * and velocity methods read the flags to pick which bodies to change.
 */
namespace Game;

// How the character leaves the vehicle: first as an animated body, then as a ragdoll.
public sealed partial class RagdollController
{
    /// <summary>
    /// TiltAndThrow adds TiltRate times the frame time to its share until it reaches TiltEnd, so
    /// the tilt lasts about 0.24 seconds.
    /// </summary>
    private const float TiltEnd = 0.95f;
    private const float TiltRate = 4;

    private static readonly Vector3 ThrowOff = new(0, 2.5f, 0);
    private static readonly Vector3 GlideOff = new(0, 0.25f, 5);

    /// <summary>Takes the character off the vehicle, either still animated or directly as a ragdoll. Works only once per run.</summary>
    public void EnableRagdoll(bool enablePhysicRagdoll)
    {
        if (ragdollEnabled)
            return;
        DisableCameraFPV();
        ragdollEnabled = true;
        // Without an animated body there is nothing to tilt or glide, so the ragdoll takes over at
        // once.
        if (enablePhysicRagdoll || anim == null)
            EnablePhysicRagdoll();
        else
            StartRoutine(CharacterEditions.Glides.HasCurrent ? Glide() : TiltAndThrow());
    }

    private void LeaveThingsOnVehicle()
    {
        LeaveOnVehicle(vehicleTrans);
        LeaveOnVehicle(vehicleTrans2);
    }

    private void LeaveOnVehicle(Transform? thing)
    {
        if (thing == null)
            return;
        anim.OrNone()?.Enabled = false;
        // Without a vehicle body the new parent is null, which leaves the thing at the top of the
        // scene.
        thing.SetParent(vehicleRigid.OrNone()?.Transform);
    }

    private static void Follow(Body? body)
    {
        if (!CharacterEditions.CameraStaysOnVehicle.HasCurrent && CameraMove.Instance is { } camera)
            camera.targetRigid = body;
    }

    private IEnumerator TiltAndThrow()
    {
        LeaveThingsOnVehicle();
        Follow(rigid);
        if (HasClip("JetpackStart") && HasClip("JetpackLoop"))
        {
            SetClipSpeed("JetpackStart", 1);
            SetClipSpeed("JetpackLoop", 1);
            Clips!.Play("JetpackStart");
            Clips.Queue("JetpackLoop");
        }
        var from = Transform.Rotation;
        var to = Maths.FromEuler(-45, 0, 0);
        // At 60 frames per second the share grows by about 0.067, so the last rotation set is at
        // about 0.93 of the way, not exactly at the target.
        for (var share = 0f; share < TiltEnd;)
        {
            Transform.Rotation = Maths.Lerp(from, to, share);
            share += TiltRate * Time.Delta;
            yield return Wait.EndOfFrame;
        }
        yield return Wait.EndOfFrame;
        Transform.SetParent(null);
        SetFree();
        rigid.FastMotion = true;
        rigid.Interpolation = Interpolation.Interpolate;
        if (vehicleRigid != null)
        {
            // The rider takes the vehicle's velocity plus 2.5 upwards, and the vehicle then loses
            // the same 2.5. The rider's line must come first, because it reads the vehicle's
            // velocity before the change.
            rigid.Velocity = vehicleRigid.Velocity + ThrowOff;
            vehicleRigid.Velocity -= ThrowOff;
        }
        yield return Wait.Seconds(0.2);
        SetSolid(true);
    }

    private IEnumerator Glide()
    {
        LeaveThingsOnVehicle();
        Follow(rigid);
        Transform.SetParent(null);
        yield return Wait.Seconds(0.5);
        SetFree();
        yield return Wait.EndOfFrame;
        rigid.Velocity += GlideOff;
        yield return Wait.Seconds(0.5);
        SetSolid(true);
    }

    private void SetFree()
    {
        rigid.Kinematic = false;
        // IsSteered depends on this flag, so touch can steer the body from here until the ragdoll
        // replaces it.
        animatedRagdollEnabled = true;
    }

    /// <summary>Replaces the animated body with the ragdoll. Works only once per run.</summary>
    public void EnablePhysicRagdoll()
    {
        if (physicRagdollEnabled)
            return;
        LeaveThingsOnVehicle();
        Transform.SetParent(null);
        DisableCameraFPV();
        // SetAnimTransScale may have shortened the body under these same conditions. Full height
        // is restored before CopyPose reads the bone positions.
        if (!canUseCameraFPV && CharacterEditions.IsSquashed.HasCurrent && Clips is { } clips)
            clips.Transform.LocalScale = Vector3.One;
        PointsManager.Instance?.StopAirTimePoints();
        SetSolid(false);
        SetRigidRagdoll();
    }

    /// <summary>
    /// Has its own guard because it can also be called directly, without the detaching and camera
    /// steps of EnablePhysicRagdoll.
    /// </summary>
    public void SetRigidRagdoll()
    {
        if (physicRagdollEnabled)
            return;
        if (ShowsTrails)
            foreach (var trail in trails)
                trail.OrNone()?.Transform.SetParent(Transform.Parent);
        rearWheelDrive.OrNone()?.EnableBraking();
        physicRagdollEnabled = true;
        // ragdollFix decides whether the ragdoll is activated before the pose is copied or after
        // it.
        if (ragdollFix)
            ShowRagdoll();
        if (Clips is { } clips)
        {
            if (!noCopyPosToRagdoll)
                CopyPose();
            if (!CharacterEditions.TwoBodiesSeen.HasCurrent)
                clips.Object.SetActive(false);
        }
        if (!ragdollFix)
            ShowRagdoll();
        // Reads the velocity of the animated body, so it has to run before that body becomes
        // kinematic below.
        ThrowRagdoll();
        if (CharacterEditions.FliesWithoutTurning.HasCurrent)
            CarryRagdoll();
        Follow(ragdollMainRigid);
        rigid.Kinematic = true;
        target = ragdollMainRigid.OrNone()?.Transform;
        if (CharacterEditions.EndsAtMovingTarget.HasCurrent && LevelSelectController.Instance is { MovingTarget: true })
            StartRoutine(EndSoon());
    }

    private void ShowRagdoll()
    {
        if (ragdollObject == null)
            return;
        ragdollObject.Transform.SetParent(null);
        ragdollObject.SetActive(true);
    }

    private void CopyPose()
    {
        // Bones are paired by index, so both lists need the same order. With 12 and 10 entries,
        // only the first 10 are posed.
        for (var i = 0; i < ragdollChilds.Count && i < animationChilds.Count; i++)
            ragdollChilds[i].SetPose(animationChilds[i].Position, animationChilds[i].Rotation);
    }

    /// <summary>
    /// Lets physics move the ragdoll. It continues the motion of the animated body, or of the vehicle while the character is still
    /// seated.
    /// </summary>
    private void ThrowRagdoll()
    {
        // A velocity of exactly zero is taken to mean still seated, so the vehicle's motion is
        // used if there is a vehicle.
        var carrier = rigid.Velocity != Vector3.Zero || vehicleRigid == null ? rigid : vehicleRigid;
        var speed = carrier.Velocity;
        var spin = carrier.Spin;
        foreach (var body in ragdollChildsRigids)
        {
            body.Kinematic = false;
            body.Interpolation = Interpolation.Interpolate;
            body.Velocity = speed;
            body.Spin = spin;
        }
    }

    /// <summary>Ends the run after a few seconds. Otherwise a target that keeps moving would make the player wait.</summary>
    private static IEnumerator EndSoon()
    {
        yield return Wait.RealSeconds(0.5);
        yield return Wait.Seconds(3);
        NewCarCounterManager.Instance?.CarScript?.SoftResetGameplay(false);
    }

    /// <summary>Applies the vehicle's air boost to a character who has left the vehicle.</summary>
    public void SetVelocity(float boostFactor)
    {
        // The direction has length 1, so boostFactor is exactly the speed added.
        if (!CharacterEditions.NoBoost.HasCurrent)
            rigid.Velocity += Maths.Normalise(Transform.Forward) * boostFactor;
    }

    public void EnableWaterVelocity()
    {
        if (physicRagdollEnabled)
        {
            if (ragdollMainRigid != null)
                SlowInWater(ragdollMainRigid);
            foreach (var body in ragdollChildsRigids)
                SlowInWater(body);
        }
        else if (ragdollEnabled)
        {
            SlowInWater(rigid);
        }
    }

    private static void SlowInWater(Body body)
    {
        // Repeated calls add up for speed, from 20 to 5 to 1.25, while the drag values are set and
        // stay at 2.
        body.Velocity *= 0.25f;
        body.Drag = 2;
        body.Spin *= 0.5f;
        body.AngularDrag = 2;
    }

    /// <summary>
    /// Replaces the current velocity instead of adding to it, and does nothing while the character
    /// is seated.
    /// </summary>
    public void SetWholeRagdollVelocity(Vector3 velocity)
    {
        if (physicRagdollEnabled)
        {
            ragdollMainRigid.OrNone()?.Velocity = velocity;
            foreach (var body in ragdollChildsRigids)
                body.Velocity = velocity;
        }
        else if (ragdollEnabled)
        {
            rigid.Velocity = velocity;
        }
    }

    /// <summary>Makes the flying body shorter, so that it looks right from the camera's position.</summary>
    public void SetAnimTransScale(float scale)
    {
        // Only the height changes: 0.5 becomes 0.75, and 1.2 becomes 1.
        if (!canUseCameraFPV && anim != null && CharacterEditions.IsSquashed.HasCurrent)
            anim.Transform.LocalScale = new Vector3(1, Maths.Clamp(scale, 0.75f, 1), 1);
    }
}
