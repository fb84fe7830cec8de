namespace Game;

/// <summary>A sky that travels with the player until the run is won.</summary>
public sealed class SkyboxSphere : Component
{
    /// <summary>The object that the sky follows. If none is set, the player.</summary>
    public Transform? target;

    protected override void FrameStep()
    {
        if (target == null)
        {
            target = Search.First<RagdollController>()?.Target ?? Search.First<RearWheelDrive>()?.Transform;
            return;
        }
        Transform.Position = target.Position;
        if (GameManager.win)
            Enabled = false;
    }
}
