namespace Game;

/// <summary>The character's voice: a line for each moment of the run.</summary>
public sealed class RagdollAudio : Component
{
    /// <summary>The one created last.</summary>
    public static RagdollAudio? Ins { get; private set; }

    protected override void OnCreated() => Ins = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Ins, this))
            Ins = null;
    }

    public void PlayLoseMiniGame()
    {
    }

    public void Rc_onHitAction()
    {
    }
}
