namespace Game;

/// <summary>A sky that travels with the player until the run is won.</summary>
public sealed class SkyboxSphere : Component
{
    /// <summary>The player when none is set.</summary>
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
