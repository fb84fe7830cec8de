/*
 * Holds start and end values for one sprite, with a flag for each kind, and leaves blending them
 * to the caller. Alpha works through GetSpriteRenderer, which searches transform if no renderer
 * was assigned, and GetCurveValue reshapes the caller's progress value.
 */
namespace Game;

/// <summary>A sprite and the two poses between which it is animated.</summary>
public sealed class AnimationParams
{
    public Transform transform = null!;
    public SpriteRenderer? spriteRenderer;

    public bool useLocRotation;
    public Quaternion startLocRotation = Quaternion.Identity;
    public Quaternion endLocRotation = Quaternion.Identity;
    public bool useLocalPosition;
    public Vector3 startLocPosition;
    public Vector3 endLocPosition;
    public bool useScale;
    public Vector3 startScale;
    public Vector3 endScale;
    public bool useAlpha;
    public float startAlpha;
    public float endAlpha;
    public bool useAnimCurve;
    public Curve animCurve = Curve.Line(0, 0, 1, 1);

    public SpriteRenderer? GetSpriteRenderer
    {
        get
        {
            // A search without a result is not remembered, so the next access repeats it.
            if (spriteRenderer == null)
                spriteRenderer = transform.Get<SpriteRenderer>();
            return spriteRenderer;
        }
    }

    /// <summary>
    /// Without a renderer, reading gives 0 and writing does nothing.
    /// </summary>
    public float Alpha
    {
        get => GetSpriteRenderer?.Color.A ?? 0;
        set
        {
            if (GetSpriteRenderer is { } sprite)
                sprite.Color = sprite.Color with { A = value };
        }
    }

    public float GetCurveValue(float val) => useAnimCurve ? animCurve.At(val) : val;
}
