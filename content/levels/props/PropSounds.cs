namespace GameContent;

/// <summary>Sounds of props that are hit, by material. Props without a sound of their own sound like wood.</summary>
internal static class PropSounds
{
    public static List<ClipType> Steel => [ClipType.hitmetal];

    public static List<ClipType> Rubber => [ClipType.slap];

    public static List<ClipType> Straw => [ClipType.bush1, ClipType.bush2];

    public static List<ClipType> Car => [ClipType.carHit1, ClipType.carHit3, ClipType.glassBreak1];
}
