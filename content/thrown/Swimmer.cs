namespace GameContent;

/// <summary>Keeps a character who was thrown into the water afloat.</summary>
internal sealed class Swimmer : Component
{
    /// <summary>Height of the highest waves, in metres.</summary>
    private const float WaveHeight = 0.35f;

    protected override void OnCreated()
    {
        Object.Tag = "Water";
        var water = Object.Add<WaterBody>();
        water.customSurfaceLevel = true;
        water.surfaceLevel = Transform.Position.Y + WaveHeight;
    }

    protected override void FrameStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript
            is not { isOnWaterHit: true, ragdollController: { physicRagdollEnabled: true, ragdollObject: { } ragdoll } }
        )
            return;
        foreach (var limb in ragdoll.AllBelow<Body>())
            limb.Object.Add<Buoyancy>();
        Enabled = false;
    }
}
