namespace GameContent;

/// <summary>Makes a label shrink instead of fading. Half-faded letters would look grey because of their outline.</summary>
internal sealed class ShrinkingLabel : Component
{
    /// <summary>
    /// The label's scale is its alpha times this value, but at most 1. The label therefore keeps its full size for a while and can be read
    /// until it is almost gone.
    /// </summary>
    private const float ScaleByAlpha = 2.5f;

    public UiText text = null!;

    protected override void LateStep()
    {
        text.Transform.LocalScale = new Vector3(Math.Min(1, ScaleByAlpha * text.Color.A));
        text.Color = text.Color.WithAlpha(1);
    }
}
