namespace GameContent;

/// <summary>
/// The sound of wind while a character flies without a vehicle. It gets louder with his speed, and ends when he hits something.
/// </summary>
internal sealed class Headwind : Component
{
    private const float FullSpeed = 42;

    private RagdollController _character = null!;

    protected override void OnCreated()
    {
        _character = Get<RagdollController>()!;
        _character.onStartJumpActon += Begin;
        _character.onHitAction += End;
        Enabled = false;
    }

    protected override void OnDestroyed()
    {
        _character.onStartJumpActon -= Begin;
        _character.onHitAction -= End;
    }

    private void Begin()
    {
        Enabled = true;
        SfxManager.Instance?.PlaySoundLoop(ClipType.flyLoopWingsuit, 1, 0.05f);
    }

    private void End()
    {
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
                Maths.Clamp(_character.velocity.Length() / FullSpeed, 0.05f, 1),
                false
            );
        else
            End();
    }
}
