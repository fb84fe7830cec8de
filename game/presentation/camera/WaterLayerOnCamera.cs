namespace Game;

/// <summary>Shows drops on the screen after the camera dips into water.</summary>
public sealed class WaterLayerOnCamera : Component
{
    public SpriteRenderer? spriteRenderer;

    protected override void TriggerBegan(Collider other)
    {
        spriteRenderer.OrNone()?.Enabled = true;
    }
}
