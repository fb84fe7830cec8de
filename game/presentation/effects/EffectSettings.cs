namespace Effects;

/// <summary>One kind of effect and how many of it stand ready.</summary>
public sealed class EffectSettings
{
    /// <summary>The first of its kind and the model of the others.</summary>
    public Effect effect = null!;

    public int bufferCount = 1;
}
