namespace GameContent;

/// <summary>
/// What a prop sounds like when something strikes it, by what it is made of. Wood is what props are made of by themselves.
/// </summary>
internal static class PropSounds
{
    public static List<ClipType> Steel => [ClipType.hitmetal];

    public static List<ClipType> Rubber => [ClipType.slap];

    public static List<ClipType> Straw => [ClipType.bush1, ClipType.bush2];

    public static List<ClipType> Car => [ClipType.carHit1, ClipType.carHit3, ClipType.glassBreak1];
}
