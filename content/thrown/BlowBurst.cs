namespace GameContent;

/// <summary>What is seen of a blow that throws somebody: a jagged star behind him, as the player sees him, and rays around him.</summary>
internal static class BlowBurst
{
    private static readonly Vector3 Before = new(0.5f, -0.1f, 2.6f);
    private const float Size = 2.4f;

    /// <param name="back">Of the one who is struck.</param>
    public static ParticleSystem Put(SceneBuilder s, Vector3 back) => EffectLooks.Impact(s.Object("Blow", at: back + Before), Palette.Yellow, Size);
}
