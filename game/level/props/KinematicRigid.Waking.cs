/*
 * Releases a 3D prop: EnableRigid checks whether the hit counts, then either hides the prop
 * through Vanish or frees its body, throws it, plays sounds and passes the hit on to related
 * props. Clearing Enabled makes the release happen once, since IsDeaf then rejects further calls.
 * ComeLoose and PlaySounds also serve the 2D release, and the time of the next permitted sound is
 * static, so one prop's sound can silence another's.
 */
namespace Game;

public sealed partial class KinematicRigid
{
    private const float MaxSpin = 16;

    /// <summary>Sets the prop in motion as if the vehicle had hit it.</summary>
    public void EnableRigid() => EnableRigid(RearWheelDrive.WorldPos);

    public void EnableRigid(Vector3 position) => EnableRigid(position, true);

    /// <summary>
    /// The flag decides only whether this prop passes the hit on. Its related props receive this
    /// prop's callRelatedRecursively instead, so with that off they still move, but their own
    /// related props don't.
    /// </summary>
    public void EnableRigid(Vector3 position, bool relatedRecursively)
    {
        // A failed roll leaves the prop enabled, so the next hit rolls again.
        if (IsDeaf || useProbabilityEnableRigid && Chance.Value > probabilityEnableRigid)
            return;
        if (ignoreCollisionsWithCar)
            RearWheelDrive.SetCollisionsIgnore(true, collTab);
        if (disableSceneobject)
        {
            Vanish();
            return;
        }
        if (rigid == null)
            return;
        ComeLoose();
        if (addAffectOnKinematicRigidOnCollision
            && (addAffectOnKinematicProbability >= 100 || Chance.Range(0, 100) < addAffectOnKinematicProbability))
            aokr = Object.Add<AffectOnKinematicRigids>();
        AddPoints(position);
        rigid.Kinematic = false;
        foreach (var collider in collTab)
            collider.OrNone()?.IsTrigger = false;
        if (addTorque)
            Spin(rigid);
        Throw(rigid);
        PlaySounds();
        TriggerEnteredEvent.Raise();
        // Disable this prop before setting related ones in motion. Otherwise two props that refer to each other would cause an
        // endless loop.
        Enabled = false;
        TellJumpTrigger();
        if (relatedRecursively)
            foreach (var prop in relatedKinematics)
                prop.OrNone()?.EnableRigid(position, callRelatedRecursively);
        relatedSceneObjects.SetActive(true);
        disableSceneObjects.SetActive(false);
    }

    private void ComeLoose()
    {
        if (unparent)
            Transform.SetParent(customParent.OrNone());
        if (disableAttachedRotationScripts)
            foreach (var spinner in AllBelow<Rotate>(inactive: true))
                spinner.Enabled = false;
    }

    /// <summary>
    /// This path gives no points and doesn't raise TriggerEnteredEvent. Enabled is cleared before
    /// the delay starts, so that further hits can't schedule a second vanishing.
    /// </summary>
    private void Vanish()
    {
        coll.OrNone()?.IsTrigger = false;
        Enabled = false;
        TellJumpTrigger();
        if (disableSceneobjectDelay > 0)
            CallLater(DisableSceneobject, disableSceneobjectDelay);
        else
            DisableSceneobject();
    }

    private void TellJumpTrigger()
    {
        if (jumpTrigger == null)
            return;
        jumpTrigger.TriggerNow();
        jumpTrigger.TriggerAfter();
    }

    private void Spin(Body body)
    {
        // The limit is set before the torque, or the body's previous limit could cut the spin.
        body.MaxSpin = MaxSpin;
        var spin = useTorqueRandom ? torqueAfterCollision.Random(torqueAfterCollisionMax) : torqueAfterCollision;
        body.AddTorque(spin, ForceMode.VelocityChange);
    }

    private void Throw(Body body)
    {
        // Since addCarVelocity is on by default, the custom and character options work only after
        // it is switched off.
        if (addForwardVelocity)
        {
            body.AddForce(Transform.Forward * forwardVelocityFactor, ForceMode.VelocityChange);
        }
        else if (addCarVelocity)
        {
            // With the default multiplier of 0.625, the prop gets about 0.55 to 0.70 of the
            // vehicle's velocity.
            body.Velocity = RearWheelDrive.Velocity * (Chance.Range(0.875f, 1.125f) * addCarVelocityMultiplier);
            TakeSpinOfVehicle(body);
        }
        else if (addCustomLocalVelocity)
        {
            body.AddForce(customLocalVelocity * Chance.Range(0.875f, 1.125f), ForceMode.Acceleration, relative: true);
            var spin = customLocalAngularMinVelocity.Random(customLocalAngularMaxVelocity);
            body.AddTorque(spin, ForceMode.Acceleration, relative: true);
        }
        else if (addRagdollStartVelocity && RagdollController.Ins is { } character)
        {
            var velocity = character.startingVelocity * addRagdollVelocityMultiplier.Random() + addRagdollVelocityConst;
            if (addRagdollVelocityRand.CanUse)
                velocity += addRagdollVelocityRand.Range;
            body.Velocity = velocity;
            TakeSpinOfVehicle(body);
        }
    }

    private static void TakeSpinOfVehicle(Body body) => body.Spin = RearWheelDrive.AngularVelocity * Chance.Range(0.15f, 0.3f);

    private void PlaySounds()
    {
        // MayBeHeard is checked last because it starts the silent gap, and a prop without clips
        // mustn't silence the others.
        if (playSound && playSoundClips.Count > 0 && MayBeHeard(playSoundForce))
        {
            var clip = playSoundClips[Chance.Range(0, playSoundClips.Count)];
            SfxManager.Instance?.PlaySound(clip, 1, Chance.Range(0.85f, 1.15f), playSoundDelay.Random(), false);
        }
        // A sound played just above has already started the gap, so this one is heard for the same
        // hit only if playAudioClipForce is on.
        if (playAudioClip && audioClips.Count > 0 && MayBeHeard(playAudioClipForce))
            audioClips[Chance.Range(0, audioClips.Count)].OrNone()?.PlayRandom();
    }

    /// <summary>
    /// Whether a prop may play its sound now. After each sound, all props are silent for a moment, because many sounds at once would be
    /// like a machine gun.
    /// </summary>
    private static bool MayBeHeard(bool force)
    {
        // A forced sound skips the check but still restarts the gap. With a gap of 0.66, a sound
        // at 10 s blocks unforced ones until 10.66 s.
        if (!force && Time.Now <= nextSoundTime)
            return false;
        nextSoundTime = Time.Now + nextSoundTimeDelta;
        return true;
    }
}
