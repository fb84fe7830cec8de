namespace GameContent;

/// <summary>Makes a label shrink instead of fading. Half-faded letters would look grey because of their outline.</summary>
internal sealed class ShrinkingLabel : Component
{
    /// <summary>
    /// Scale of the label, as a multiple of its alpha. The value is above 1, so that the label can be read until it is almost gone.
    /// </summary>
    private const float ScaleByAlpha = 2.5f;

    public UiText text = null!;

    protected override void LateStep()
    {
        text.Transform.LocalScale = new Vector3(Math.Min(1, ScaleByAlpha * text.Color.A));
        text.Color = text.Color.WithAlpha(1);
    }
}
