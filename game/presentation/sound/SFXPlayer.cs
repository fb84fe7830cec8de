namespace Game;

/// <summary>Plays one sound the first time the vehicle touches its object.</summary>
public sealed class SFXPlayer : Component
{
    public ClipType clip;

    /// <summary>If there are any, a random one of these sounds is played instead of <see cref="clip"/>.</summary>
    public ClipType[] clips = [];

    private bool played;

    protected override void ContactBegan(Contact contact)
    {
        if (played || contact.Other.Layer != RearWheelDrive.CarLayerValue)
            return;
        played = true;
        PlaySfx();
    }

    public void PlaySfx() =>
        SfxManager.Instance?.PlaySound(clips.Length > 0 ? clips[Chance.Range(0, clips.Length)] : clip);
}
