namespace GameContent;

/// <summary>Lets a label that fades out shrink away in its full colour: half faded, its outline would make it grey.</summary>
internal sealed class ShrinkingLabel : Component
{
    /// <summary>It can be read until little is left of it.</summary>
    private const float Late = 2.5f;

    public UiText text = null!;

    protected override void LateStep()
    {
        text.Transform.LocalScale = new Vector3(Math.Min(1, Late * text.Color.A));
        text.Color = text.Color.WithAlpha(1);
    }
}
