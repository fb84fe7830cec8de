namespace Game;

/// <summary>Shows objects and a trail while the player holds a finger on the screen.</summary>
public sealed class SwitchOnInput : Component
{
    public List<SceneObject> turnon = [];
    public TrailRenderer? trail;

    protected override void FrameStep()
    {
        turnon.SetActive(PlayerInput.AnyHeld);
        trail.OrNone()?.Emitting = PlayerInput.AnyHeld;
    }
}
