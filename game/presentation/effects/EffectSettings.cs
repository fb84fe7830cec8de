namespace Effects;

/// <summary>One kind of effect, and how many copies of it are kept ready for use.</summary>
public sealed class EffectSettings
{
    /// <summary>The first effect of its kind, and the template of the others.</summary>
    public Effect effect = null!;

    public int bufferCount = 1;
}
