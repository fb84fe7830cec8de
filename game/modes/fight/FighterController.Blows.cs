/*
 * Decides what a strike does to the fighter who receives it. The attacker's Strike calls
 * TryToTakeHit, which waits until the blow lands and then checks whether it still counts. The
 * player loses health, less if he blocks; the computer's fighter takes damage, dodges or is made
 * to strike back. The push runs as a routine of its own and suspends the keeping of distance in
 * FrameStep through blockToKeepOptimalDistance. When the health is used up, FighterLifeController
 * calls EnableRagdoll.
 */
namespace Game;

// What happens to a fighter when the other one strikes.
public sealed partial class FighterController
{
    private const float SlightShift = 0.33f;
    /// <summary>
    /// Health the player loses: five blocked strikes cost as much as two that are not blocked.
    /// </summary>
    private const float BlockedLoss = 0.2f;
    private const float Loss = 0.5f;
    private const int MaxForgivenBlows = 4;
    private const float FlinchWeight = 0.5f;
    private const float FlinchFade = 0.033f;
    private const string PushBackName = "DamageTranslate";

    /// <summary>Whether the computer's fighter must strike back, because the player has hit him several times in a row.</summary>
    private bool forcedHit;

    /// <summary>Number of hits by the player since the computer's fighter last had to strike back.</summary>
    private int forceHitCounter;

    private int lastDamageIndex = -1;
    private bool physicRagdollEnabled;
    private bool blockToKeepOptimalDistance;
    private float shiftFactor = 1;
    /// <summary>
    /// Kept in fields, not in the routine, so that TriggerStays can end a push that is under way.
    /// </summary>
    private float currentDamageShiftSpeed;
    private float currentDamageShiftDistance;

    private bool IsInBlow => currentAnimInfo is { isAHit: true };

    /// <summary>Called when the other fighter starts a strike, which lands after the delay.</summary>
    public void TryToTakeHit(float hitActionDelay) => StartRoutine(TryToTakeHitCor(hitActionDelay));

    private IEnumerator TryToTakeHitCor(float hitActionDelay)
    {
        var begun = targetOpponent.OrNone()?.startCurrentAnimInfo;
        yield return Wait.Seconds(hitActionDelay);
        // While he strikes back, the computer's fighter shrugs off the player's blow: he is nudged
        // and flinches, but loses no health and keeps his move.
        if (!IsPlayer && forcedHit && IsInBlow)
        {
            BackForceTranslate(SlightShift);
            PlayHitSHake();
        }
        // A strike of the computer's fighter fails if it was interrupted. The player's strikes can't be interrupted.
        else if (
            targetOpponent.OrNone() is { } attacker
            && (attacker.IsPlayer || attacker.IsInBlow && attacker.startCurrentAnimInfo == begun)
        )
        {
            PlayHitSHake();
            if (IsPlayer)
                TakeHitAsPlayer();
            else
                TakeHitAsOpponent(attacker);
        }
    }

    private void TakeHitAsPlayer()
    {
        // A blocked strike still costs health, but starts no damage move.
        var isBlocked = state == State.block;
        fighterHealthController.DecLife(isBlocked ? BlockedLoss : Loss, 0);
        if (!isBlocked)
            DoADamage();
    }

    private void TakeHitAsOpponent(FighterController attacker)
    {
        if (attacker.fighterParameters.OrNone() is { } parameters)
            fighterHealthController.DecLife(Chance.Range(0.9f, 1.1f) * parameters.HitPower, 0);
        // The counter is compared before it grows, so the values 0 to 4 pass and a sixth hit in a
        // row forces the strike back. Chance can force it sooner: with autoDodgeChance 0.5, a hit
        // within the limit leads to damage in 25% of cases, to a dodge in 25% and to the forced
        // branch in 50%.
        if (forceHitCounter++ <= MaxForgivenBlows && Chance.Value > autoDodgeChance)
        {
            if (Chance.Value > autoDodgeChance)
            {
                DoADamage();
                return;
            }
            DoADodge(Chance.Range(0, dodgeAnimInfo.Length));
            BackForceTranslate(1);
            return;
        }
        forceHitCounter = 0;
        // If the flag is still set from an earlier hit, he strikes at once. Otherwise he takes
        // this hit, and the flag set below makes StrikeByItself drop its waiting time.
        if (forcedHit)
            DoAHit(Chance.Range(0, hitAnimInfo.Length));
        else
            DoADamage();
        forcedHit = true;
    }

    public void DoADamage()
    {
        if (damageAnimInfo.Length > 2)
        {
            lastDamageIndex = AnotherIndex(lastDamageIndex, damageAnimInfo.Length);
            DoADamage(lastDamageIndex);
            return;
        }
        DoADamage(++lastDamageIndex);
        // Short lists are played in order: with two moves the index runs 0, 1, 0, 1, because it
        // returns to -1 after the last.
        if (lastDamageIndex == damageAnimInfo.Length - 1)
            lastDamageIndex = -1;
    }

    public void DoADamage(int damageIndex)
    {
        if (forceWinAnim)
            return;
        BackForceTranslate(1);
        // In the first half of a strike the computer's fighter is pushed but carries on. Later,
        // the damage move replaces his strike, which then fails if it has not landed yet.
        var finishesBlow = !IsPlayer && IsInBlow && !IsCurrentAnimationProgressReached(0.5f);
        if (!finishesBlow)
            Do(State.takingDamage, damageAnimInfo[damageIndex]);
    }

    /// <summary>Pushes the fighter back until a wall stops him.</summary>
    public void BackForceTranslate(float shiftFactor)
    {
        // A new push replaces the running one, so that their speeds do not add up.
        StopRoutines(PushBackName);
        this.shiftFactor = shiftFactor;
        if (targetOpponent != null)
            StartRoutine(DamageTranslate(), PushBackName);
    }

    private IEnumerator DamageTranslate()
    {
        var start = Trans.Position;
        currentDamageShiftSpeed = damageShiftSpeed;
        currentDamageShiftDistance = damageShiftDistance * shiftFactor;
        blockToKeepOptimalDistance = true;
        if (targetOpponent.OrNone()?.fighterParameters.OrNone() is { } parameters)
        {
            var power = parameters.UpgradesMultipliedFactor;
            // Only the player has parameters, so this weakens pushes of the computer's fighter.
            // With a power of 0.5, speed is multiplied by 0.83 and distance by 0.6; neither can
            // exceed its full value.
            currentDamageShiftSpeed *= Maths.Clamp01(power + 0.33f);
            currentDamageShiftDistance *= Maths.Clamp01(power + 0.1f);
        }
        yield return Wait.RealSeconds(0.1);
        while (targetOpponent != null && DistanceToTarget <= 1.5f * distanceRange)
        {
            Trans.Position -= Trans.Forward * (Time.Delta * currentDamageShiftSpeed);
            yield return null;
            if (Vector3.Distance(start, Trans.Position) >= currentDamageShiftDistance)
                break;
        }
        // Distance keeping stays off a little longer, or he could step forward again right after
        // the push.
        yield return Wait.RealSeconds(0.5);
        blockToKeepOptimalDistance = false;
    }

    protected override void TriggerStays(Collider other)
    {
        // With both values at zero, the fighter stops and the distance check in DamageTranslate
        // ends the loop. Cars do not stop him.
        if (other.Object.Layer != RearWheelDrive.CarLayerValue)
            currentDamageShiftSpeed = currentDamageShiftDistance = 0;
    }

    private void PlayHitSHake()
    {
        if (IsPlayer || !useHitShakeAnim)
            return;
        // Without an action position the blow counts as low.
        var isHigh =
            targetOpponent.OrNone()?.currentAnimInfo?.actionPosition.OrNone() is { } marker
            && marker.Position.Y > hitShakeSeparationPositionY;
        var clip = isHigh ? hitShake2AnimClip : hitShake1AnimClip;
        if (clip != null)
            anim.Blend(clip.Name, FlinchWeight, FlinchFade);
    }

    /// <summary>Knocks the fighter out: the ragdoll takes over the pose of the animated body.</summary>
    public void EnableRagdoll()
    {
        if (physicRagdollEnabled)
            return;
        physicRagdollEnabled = true;
        // Poses are matched by index, which relies on Collect having walked both bodies in the
        // same order.
        for (var i = 0; i < ragdollChilds.Count && i < animationChilds.Count; i++)
            ragdollChilds[i].SetPose(animationChilds[i].Position, animationChilds[i].Rotation);
        ragdollObject.SetActive(true);
        anim.Object.SetActive(false);
        foreach (var body in ragdollChildsRigids)
        {
            body.Kinematic = false;
            body.Interpolation = Interpolation.Interpolate;
        }
        // Comes after the bodies stop being kinematic, because a kinematic body does not react to
        // forces.
        if (GlobalPlayerFighterParameters.Instance is { } global)
            ragdollMainRigid.AddForce(Trans.DirectionToLocal(global.GetRagdollForce(IsPlayer)), ForceMode.Impulse);
    }
}
