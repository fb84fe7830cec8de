namespace GameContent;

/// <summary>The games in which a character is thrown, one for each edition.</summary>
internal static class ThrownGames
{
    public static readonly ThrownGame Bones = new(
        new StairsPlace(),
        [
            new("explorer", Color.Hex("D9A441"), Palette.Wood, Palette.Wood, Palette.Yellow),
            new("mummy", Palette.White, Palette.Sand, Palette.White, Palette.Steel),
            new("pharaoh", Palette.Gold, Palette.SteelBlue, Palette.SteelBlue, Palette.Gold),
        ],
        [("kick", static () => FightIcons.Boot), ("swing", static () => SkillIcons.Swing)])
    {
        Hits = new([("Boot", static () => FightIcons.Boot), ("Hammer", static () => StrikerArt.HammerIcon), ("Ball", static () => StrikerArt.BallIcon)]),
        BreaksBones = true,
    };
}
