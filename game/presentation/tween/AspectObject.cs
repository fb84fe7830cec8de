/*
 * Recalculates the scale only in frames where the screen size has changed.
 */
namespace Game;

/// <summary>Changes its scale with the aspect ratio of the screen.</summary>
public sealed class AspectObject : Component
{
    public Vector3 scaleMultiplier = Vector3.One;
    public float minScale;
    public float maxScale = 1;

    private Vector2 _seenSize;

    public Transform Trans => Transform;

    protected override void FrameStep()
    {
        if (_seenSize == Screen.Size)
            return;
        _seenSize = Screen.Size;
        var aspect = _seenSize.X / _seenSize.Y;
        // With limits 0 and 1, 1920 x 1080 gives 1.78, held to 1; 1080 x 1920 gives 0.56.
        Trans.LocalScale = Math.Max(minScale, Math.Min(aspect, maxScale)) * scaleMultiplier;
    }
}
