namespace Game;

/// <summary>A trap that snaps shut when the vehicle enters.</summary>
public sealed class TrapAnim : Component
{
    private ClipPlayer? anim;

    protected override void OnFirstFrame() => anim = Get<ClipPlayer>();

    protected override void TriggerBegan(Collider other)
    {
        if (other.Above<RearWheelDrive>() is not null)
            anim.OrNone()?.Play();
    }
}
