namespace GameContent;

/// <summary>The edition in which a weapon throws the character at a villain.</summary>
internal static class RangeScene
{
    private static readonly ThrownGame Game = new(
        new RangeLevel(),
        [Suit.Racer, Suit.Rescuer, new("agent", Palette.Dark, Palette.White, Palette.Dark, Palette.RailRed)],
        [("strength", static () => FightIcons.Glove), ("swing", static () => SkillIcons.Swing)])
    {
        Hits = new(Weapons.All)
        {
            Locked = Weapons.Hammer,
            Equip = static menu =>
            {
                menu.useWeaponAnimationControllers = true;
                // No fixed powers for the weapons: the power scale sets the power.
                menu.powerValues = [];
            },
        },
        Start = "stop_in_green",
        Aim = "hit_villain",
        MetreWorth = 4,
        BuildCamera = RangeCamera.Build,
        InAir = AirPoses.Hurled,
        Fires = Color.Hex("FF7A1A"),
        Equip = static (s, plate) => PaintGun.Put(s, plate, new Vector3(3.1f, 0, 1.6f)),
    };

    public static void Register(ContentRegistry c) => VillainArt.Register(c);

    public static void RegisterMain(ContentRegistry c) => Thrown.Register(c, Game);
}
