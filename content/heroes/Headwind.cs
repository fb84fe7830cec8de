/*
 * Starts a looping sound when the hero jumps, matches its volume to his speed while play lasts,
 * and stops it at a hit or when play ends; Enabled also records that the loop is on.
 */
namespace GameContent;

/// <summary>The wind that a flying hero hears: the louder, the faster he is, until he touches something.</summary>
internal sealed class Headwind : Component
{
    /// <summary>
    /// Metres per second at which the volume reaches 1. At 21 it is 0.5; below 2.1 it stays at
    /// 0.05.
    /// </summary>
    private const float FullSpeed = 42;

    private RagdollController _hero = null!;

    protected override void OnCreated()
    {
        _hero = Get<RagdollController>()!;
        _hero.onStartJumpActon += Begin;
        _hero.onHitAction += End;
        Enabled = false;
    }

    protected override void OnDestroyed()
    {
        _hero.onStartJumpActon -= Begin;
        _hero.onHitAction -= End;
    }

    private void Begin()
    {
        Enabled = true;
        SfxManager.Instance?.PlaySoundLoop(ClipType.flyLoopWingsuit, 1, 0.05f);
    }

    private void End()
    {
        // A hit before the jump, or after the loop has ended, changes nothing.
        if (!Enabled)
            return;
        Enabled = false;
        SfxManager.Instance?.StopSound(ClipType.flyLoopWingsuit);
    }

    protected override void FrameStep()
    {
        if (GameManager.inGameplay)
            SfxManager.Instance?.SetSoundVolume(
                ClipType.flyLoopWingsuit,
                Maths.Clamp(_hero.velocity.Length() / FullSpeed, 0.05f, 1),
                false
            );
        else
            End();
    }
}
