namespace Game;

/// <summary>A dragon that flies up, watches the rider and breathes fire once when the rider reaches it.</summary>
public sealed class CastleDragon : Component
{
    private const float FlySpeed = 3;
    private const float MaxRotationSpeed = 6;

    public ParticleSystem? jawFireParticle;
    public string idleAnimName = "HangUpInTheAir[loop]";
    public string fireAnimName = "HangUpInTheAir[fire_breathing_loop]";

    /// <summary>The position to which the dragon flies when the run starts.</summary>
    public Vector3 gameplayTargetPos;

    /// <summary>Seconds until the dragon starts to watch the rider.</summary>
    public float startLookingDelay;

    /// <summary>Seconds from the start of the clip until the dragon breathes fire.</summary>
    public float fireParticlesDelay;

    /// <summary>How fast the dragon's head follows the rider. Increases over time.</summary>
    public float lerpRotationSpeed;

    private ClipPlayer? anim;
    private bool animPlayed;
    private Transform? target;
    private Vector3 targetPos;
    private bool setGameplayPos;
    private bool allowLooking;

    protected override IEnumerator FirstFrameRoutine()
    {
        Enabled = false;
        anim = Get<ClipPlayer>();
        while (NewCarCounterManager.Instance is null)
            yield return Wait.RealSeconds(0.1f);
        while (CameraMove.Instance is null)
            yield return Wait.RealSeconds(0.1f);
        target = CurrentRider.Place;
        targetPos = Transform.Position + Transform.Forward;
        setGameplayPos = true;
        allowLooking = false;
        Enabled = true;
    }

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay)
            return;
        if (!allowLooking)
        {
            startLookingDelay -= Time.Delta;
            allowLooking = startLookingDelay <= 0;
            return;
        }
        if (setGameplayPos)
        {
            Transform.Position = Maths.MoveTowards(Transform.Position, gameplayTargetPos, FlySpeed * Time.Delta);
            setGameplayPos = Vector3.Distance(Transform.Position, gameplayTargetPos) >= 0.1f;
        }
        if (lerpRotationSpeed < MaxRotationSpeed)
            lerpRotationSpeed += 0.5f * Time.Delta;
        // Looks for the rider again, because the vehicle may have been loaded after the dragon.
        if (target == null)
            target = CurrentRider.Place;
        if (target == null)
            return;
        targetPos = Maths.Lerp(targetPos, target.Position, Maths.Clamp01(Time.Delta * lerpRotationSpeed));
        Transform.LookAt(targetPos);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!animPlayed && other.IsCharacterOrSeat())
            BreatheFire();
    }

    private void BreatheFire()
    {
        animPlayed = true;
        if (anim != null)
        {
            anim.Play(fireAnimName);
            anim.Queue(idleAnimName);
        }
        CallLater(ShowFire, fireParticlesDelay);
    }

    private void ShowFire() => jawFireParticle.OrNone()?.Object.SetActive(true);
}
