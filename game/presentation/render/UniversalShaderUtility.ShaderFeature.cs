namespace Game;

public static partial class UniversalShaderUtility
{
    public sealed class ShaderFeature(
        string shaderKeyword,
        int lodImpact,
        int qualityImpact,
        FeatureName fallbackFeature = FeatureName.None
    )
    {
        public readonly string shaderKeyword = shaderKeyword;

        /// <summary>How expensive this shader feature is to draw. Higher values cost more.</summary>
        public readonly int lodImpact = lodImpact;

        /// <summary>The feature's effect on quality. A feature with a negative value is never removed.</summary>
        public readonly int qualityImpact = qualityImpact;

        public readonly FeatureName fallbackFeature = fallbackFeature;

        /// <summary>Whether the material has this feature.</summary>
        public bool isEnabled;

        /// <summary>Whether the feature is drawn. False if it was left out to save drawing time.</summary>
        public bool isUsed;
    }
}
