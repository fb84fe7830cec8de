using Game.Character;
using Game.Character.Outfit;
using static Game.Character.Outfit.OutfitEnums;

namespace GameContent;

/// <summary>
/// The edition in which the player is the driver: he flies out of an open car, and the store has characters and clothes
/// for him.
/// </summary>
internal static class Wardrobe
{
    private static readonly (Suit Suit, OutfitCurrencyEnum Currency, int Price)[] Characters =
    [
        (Suit.Racer, OutfitCurrencyEnum.coins, 0),
        (new("diver", Color.Hex("2F86E0"), Palette.Yellow, Palette.Yellow, Color.Hex("2F86E0")), OutfitCurrencyEnum.coins, 1500),
        (new("rescuer", Palette.ConeOrange, Palette.White, Palette.White, Palette.ConeOrange), OutfitCurrencyEnum.coins, 6000),
        (new("star", Palette.Gold, Palette.Pink, Palette.Pink, Palette.Gold), OutfitCurrencyEnum.gems, 30),
    ];

    private static readonly Course Slalom = new SlalomCourse();
    private static readonly Course Castle = new CastleCourse { DriverFlies = true };

    private static readonly (Course Course, int Version)[] Places =
    [
        (Courses.Yard, 0),
        (Courses.Works, 0),
        (Courses.Bay, 0),
        (Courses.Yard, 1),
        (Courses.Works, 1),
        (Courses.Bay, 1),
        (Slalom, 0),
        (Castle, 0),
    ];

    public static void RegisterMain(ContentRegistry c)
    {
        foreach (var (suit, _, _) in Characters)
            c.Template("Characters/" + suit.Name, s => StarPose.AddTo(s, DriverTemplate.Build(s, suit, Clothes.Hang)));
        Vehicles.RegisterOpen(c);
        c.Scene(Slalom.Name, Slalom.Build);
        c.Scene(Castle.Name, Castle.Build);
        c.Scene("Main", static s =>
        {
            AddManagers(s);
            MainScene.Build(s, new MainParts
            {
                Levels = static (scene, levels) => Levels.Fill(scene, levels, Places),
                Vehicles = Vehicles.FillOpen,
                Store = AddStore,
                HasVehicleBoard = false,
                Start = "stop_in_green",
                Aim = "tap_and_hold",
                Skills = [("leap", HeroIcons.Shoe), ("glide", HeroIcons.Suit)],
                HasBoost = false,
            });
            PowerMeter.Build(Ui.Canvas("Canvas-Power", order: 11));
            FirstLook.Build(s);
        });
    }

    private static void AddStore(BoardAnim board, CoinsManager wallets)
    {
        StoreTabsScreen.Build(board, wallets);
        Purses.Build(Ui.Canvas("Canvas-Purses", order: 11), wallets);
    }

    private static void AddManagers(SceneBuilder s)
    {
        s.Object("CharacterManager").Add<CharacterManager>().characters = Array.ConvertAll(Characters, static one => new CharacterManager.CharaterParameters
        {
            name = one.Suit.Name,
            prefsName = one.Suit.Name,
            isDefaultUnlocked = one.Price == 0,
            currency = one.Currency,
            price = one.Price,
            icon = DriverArt.Portrait(one.Suit),
        });
        var launch = s.Object("LevelUpgrades").Add<LevelUpgrades>();
        launch.curve = Curve.Line(0, 0, 1, 1);
        launch.Object.Add<DriverThrow>().throws = launch;
        s.Object("OutfitManager").Add<OutfitManager>().items = Clothes.Catalogue();
    }
}
