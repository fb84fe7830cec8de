namespace Effects;

public enum EffectTypeEnum
{
    WaterSplash = 0,

    /// <summary>The number of types.</summary>
    LENGTH = 1,
}
