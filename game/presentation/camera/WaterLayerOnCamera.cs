namespace Game;

/// <summary>The picture gets wet when the camera dips into something.</summary>
public sealed class WaterLayerOnCamera : Component
{
    public SpriteRenderer? spriteRenderer;

    protected override void TriggerBegan(Collider other)
    {
        spriteRenderer.OrNone()?.Enabled = true;
    }
}
