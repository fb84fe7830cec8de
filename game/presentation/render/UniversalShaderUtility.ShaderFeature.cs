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

        /// <summary>What it costs.</summary>
        public readonly int lodImpact = lodImpact;

        /// <summary>What it is worth; a negative one is never dropped.</summary>
        public readonly int qualityImpact = qualityImpact;

        public readonly FeatureName fallbackFeature = fallbackFeature;

        /// <summary>The material has it.</summary>
        public bool isEnabled;

        /// <summary>The feature is to be drawn.</summary>
        public bool isUsed;
    }
}
