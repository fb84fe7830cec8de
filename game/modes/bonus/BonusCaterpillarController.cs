namespace Game;

/// <summary>
/// A caterpillar at the end of a bonus level. Touching it ends the run. The player's coins are multiplied by the number on the last segment
/// that the vehicle touches.
/// </summary>
public sealed class BonusCaterpillarController : Component
{
    private const string AnimName = "Anim";

    public float speedAnimation = 1;

    private ClipState? _clip;
    private Collider? _collider;

    /// <summary>Factor for the player's coins, or 0 while the vehicle has touched no segment of the caterpillar.</summary>
    public static int multiplier { get; private set; }

    public static void SetMultiplier(int m) => multiplier = m;

    protected override void OnFirstFrame()
    {
        multiplier = 0;
        _collider = Get<Collider>();
        if (Get<ClipPlayer>() is { } anim)
        {
            anim.Play(AnimName);
            _clip = anim[AnimName];
            _clip?.Speed = speedAnimation;
        }
        Enabled = false;
    }

    protected override void OnDestroyed() => multiplier = 0;

    protected override void TriggerBegan(Collider other)
    {
        var vehicle = other.Above<RearWheelDrive>() ?? other.Above<RagdollController>()?.rearWheelDrive.OrNone();
        if (vehicle is null)
            return;
        vehicle.DoEndGame(false);
        _collider.OrNone()?.Enabled = false;
        Enabled = true;
    }

    /// <summary>Gradually stops the caterpillar's animation after the vehicle has reached it.</summary>
    protected override void FrameStep()
    {
        if (_clip is not null)
            _clip.Speed = Maths.MoveTowards(_clip.Speed, 0, Time.Delta);
    }
}
