namespace Game;

/// <summary>A gate that swings between two angles, either all the time or for a while after something has passed.</summary>
public sealed class HingeRotate : Component
{
    // Despite their names, MaxTiltAngle is how far the gate can turn below its start angle, and MinTiltAngle how far it can turn above it.
    public float MaxTiltAngle = 20;
    public float MinTiltAngle = 20;

    /// <summary>Speed of the tilt, in degrees per second.</summary>
    public float tiltSpeed = 30;

    /// <summary>How much the angle of each swing varies at random.</summary>
    public float randomizeAnglesFactor;

    public bool onlyWhenTriggered;

    /// <summary>How fast the swing slows down after something has passed, in degrees per second squared.</summary>
    public float afterTriggerSlowdownFactor = 75;
    public bool disableInGameplay;
    public AudioClip?[] audioClips = [];

    private Vector3 curRot;
    private float maxY;
    private float minY;
    private float currentMaxY;
    private float currentMinY;
    private float centerAngleY;
    private float animCursor;
    private float animCursorDelta;
    private float currentTiltSpeed;
    private AudioSource? audioSource;

    protected override void OnFirstFrame()
    {
        curRot = Transform.LocalEuler;
        animCursorDelta = currentTiltSpeed = tiltSpeed;
        maxY = curRot.Y + MinTiltAngle;
        minY = curRot.Y - MaxTiltAngle;
        RestoreBounds();
        centerAngleY = (maxY + minY) / 2;
        if (onlyWhenTriggered)
            Enabled = false;
        if (audioClips.Length > 0)
            audioSource = Object.Add<AudioSource>();
    }

    private void RestoreBounds() => (currentMaxY, currentMinY) = (maxY, minY);

    private void RandomizeBounds()
    {
        if (randomizeAnglesFactor <= 0)
            return;
        currentMaxY = maxY * Chance.Range(1 - randomizeAnglesFactor, 1 + randomizeAnglesFactor);
        currentMinY = minY * Chance.Range(1 - randomizeAnglesFactor, 1 + randomizeAnglesFactor);
        centerAngleY = (currentMaxY + currentMinY) / 2;
    }

    protected override void FrameStep()
    {
        animCursor += Time.Delta * animCursorDelta;
        curRot.Y += animCursor;
        if (curRot.Y > currentMaxY)
            SwingBack(currentMaxY, -currentTiltSpeed);
        else if (curRot.Y < currentMinY)
            SwingBack(currentMinY, currentTiltSpeed);
        Transform.LocalEuler = curRot;
        if (onlyWhenTriggered)
            CalmDown();
    }

    private void SwingBack(float from, float push)
    {
        curRot.Y = from;
        RandomizeBounds();
        animCursorDelta = push;
    }

    private void CalmDown()
    {
        var step = Time.Delta * afterTriggerSlowdownFactor;
        currentTiltSpeed -= step;
        currentMaxY = Maths.Lerp(currentMaxY, centerAngleY, step * 0.01f);
        currentMinY = Maths.Lerp(currentMinY, centerAngleY, step * 0.01f);
        if (currentTiltSpeed <= 0)
            Enabled = false;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (disableInGameplay && GameManager.inGameplay || other.Above<AffectOnKinematicRigids>() is null)
            return;
        currentTiltSpeed = tiltSpeed;
        RestoreBounds();
        if (Enabled)
            return;
        animCursorDelta = tiltSpeed;
        RandomizeBounds();
        Enabled = true;
        PlaySfx();
    }

    public void PlaySfx()
    {
        if (!SfxManager.AudioEnabled || audioSource == null || audioClips.Length == 0)
            return;
        audioSource.Clip = audioClips[Chance.Range(0, audioClips.Length)];
        audioSource.Play();
    }
}
