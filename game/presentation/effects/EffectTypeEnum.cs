namespace Effects;

public enum EffectTypeEnum
{
    WaterSplash = 0,

    /// <summary>Not an effect: the number of effect types.</summary>
    LENGTH = 1,
}
