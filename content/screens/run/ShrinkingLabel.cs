namespace GameContent;

/// <summary>Makes a label that fades out shrink in its full colour. Half faded, its outline would make it grey.</summary>
internal sealed class ShrinkingLabel : Component
{
    /// <summary>Above 1, so that the label can be read until it is almost gone.</summary>
    private const float ScaleByAlpha = 2.5f;

    public UiText text = null!;

    protected override void LateStep()
    {
        text.Transform.LocalScale = new Vector3(Math.Min(1, ScaleByAlpha * text.Color.A));
        text.Color = text.Color.WithAlpha(1);
    }
}
