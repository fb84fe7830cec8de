/*
 * Limits and filters the effects for colliders that enter the volume. TriggerBegan drops entries
 * during the start delay and, if asked, entries that IsPlayer rejects, then calls Splash. Splash
 * keeps one interval for the whole volume, not one per object. IsPlayer also decides whether the
 * entry may switch off the simple camera.
 */
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>Shows splashes and plays sounds where something falls into this volume, for example into water.</summary>
public sealed class TriggerParticle : Component
{
    private static readonly EditionSet StopsSimpleCamera = Olvane;

    public bool waterParticle;
    public bool playWaterSound;
    public bool workOnlyWithCarOrCharacer;
    public bool onlyOnce;

    /// <summary>Seconds between two splashes.</summary>
    public float intervalParticle = 0.2f;

    /// <summary>Sounds that play in turn, one for each splash.</summary>
    public AudioSource?[] particleAudio = [];

    /// <summary>No splashes are shown for this many seconds after the start of the level, because objects are still settling.</summary>
    public float delayComponent = 2;

    private double t;
    private int audioIndex;
    private Collider? _collider;

    protected override void OnCreated() => _collider = Get<Collider>();

    protected override void TriggerBegan(Collider other)
    {
        if (Time.SinceLoad < delayComponent)
            return;
        var endsView = false;
        // IsPlayer runs only with this filter on; without it endsView stays false and the camera
        // is left alone.
        if (workOnlyWithCarOrCharacer && !IsPlayer(other, out endsView))
            return;
        Splash(other);
        // Runs even when Splash returned early, because the interval limits only the effects.
        if (endsView && StopsSimpleCamera.HasCurrent && Search.First<CameraMoveSimple>() is { } view)
            view.Enabled = false;
    }

    private static bool IsPlayer(Collider other, out bool endsView)
    {
        endsView = true;
        if (other.IsCharacter())
            return true;
        // A vehicle that has a ragdollController doesn't count here; its collider must pass the
        // passenger test below.
        if (other.Above<RearWheelDrive>() is { } vehicle && vehicle.ragdollController == null)
        {
            endsView = other.Below<RagdollSimpleController>() is not null;
            return true;
        }
        var passenger = other.Above<RagdollSimpleController>();
        endsView = passenger is { canTriggerWin: true };
        return passenger is not null;
    }

    private void Splash(Collider other)
    {
        if (Time.SinceLoad <= t)
            return;
        // Set before the body check, so a collider without a body uses up the interval too. A
        // splash at 3.0 s with 0.2 blocks others through 3.2 s.
        t = Time.SinceLoad + intervalParticle;
        if (other.Body is not null)
        {
            if (waterParticle && _collider != null && ParticlesManager.Instance?.hitWaterParticle.OrNone() is { } effect)
                Copy(effect, _collider.NearestPointOfBounds(other.Transform.Position), Quaternion.Identity);
            if (playWaterSound)
                SfxManager.Instance?.PlaySound(ClipType.waterSplash);
        }
        if (SfxManager.AudioEnabled && particleAudio.Length > 0)
        {
            particleAudio[audioIndex].OrNone()?.Play();
            // Wraps to the start: three sounds play as 0, 1, 2, 0. An empty slot is silent but
            // still takes its turn.
            audioIndex = (audioIndex + 1) % particleAudio.Length;
        }
        if (onlyOnce && _collider != null)
            _collider.Enabled = false;
    }
}
