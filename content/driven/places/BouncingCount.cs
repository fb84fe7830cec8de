namespace GameContent;

/// <summary>A counter on the screen that grows for a moment when its number changes.</summary>
internal abstract class BouncingCount : Component
{
    /// <summary>How much the number grows when it changes, as a fraction of its size.</summary>
    private const float GrowBy = 0.45f;

    /// <summary>How fast the number shrinks back, per second.</summary>
    private const float ShrinkRate = 5;

    public UiText count = null!;

    private float _growth;

    protected void Grow() => _growth = GrowBy;

    protected override void FrameStep()
    {
        _growth *= MathF.Exp(-ShrinkRate * Time.RealDelta);
        count.Transform.LocalScale = new Vector3(1 + _growth);
    }
}
