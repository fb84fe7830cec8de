/*
 * Lists the publisher's games and turns the list into the cross-promotion catalogue. All is the
 * one table behind Order, Register and OwnCode, and Own picks out the running game so that it is
 * not offered to itself. Register only hands over a factory; the catalogue and its icons are made
 * when that factory runs.
 */
namespace GameContent;

/// <summary>The publisher's other games, which this game offers.</summary>
internal static class SiblingGames
{
    /// <summary>
    /// The order here is the order of the offers. Icons are functions, so nothing is painted when
    /// the table is created. The first argument of AppIcon.Of is part of the key for sharing, so
    /// two games must not use the same one.
    /// </summary>
    private static readonly (DisplayAppEnumType App, string Code, Func<Sprite> Icon)[] All =
    [
        (DisplayAppEnumType.Morvalt, "MV", static () => AppIcon.Of("jumps", Palette.ConeOrange, Icons.Car(CarShapes.Rally), 0.9f)),
        (DisplayAppEnumType.Kembrit, "KB", static () => AppIcon.Of("race", Palette.Green, TerrainBodies.MonsterTruck.Picture, 0.92f)),
        (
            DisplayAppEnumType.Korvallo,
            "KV",
            static () => AppIcon.Of("train", Palette.SteelBlue, Railcars.Picture(TrainGameManager.RailcarType.locomotive), 0.92f)
        ),
        (DisplayAppEnumType.Calvenor, "CV", static () => AppIcon.Of("fight", Palette.RailRed, FighterPortrait.Of(FighterLook.Masked))),
        (DisplayAppEnumType.Farrowen, "FW", static () => AppIcon.Of("hills", Palette.Cyan, Icons.Car(CarShapes.Tub), 0.9f)),
        (DisplayAppEnumType.Brisolt, "BR", static () => AppIcon.Of("clinic", Palette.Pink, ClinicAccess.Patient)),
        (DisplayAppEnumType.Dreskal, "DK", static () => AppIcon.Of("range", Palette.Yellow, FightIcons.Glove, 0.78f)),
    ];

    /// <summary>The publisher's other games, in the order in which this game offers them.</summary>
    public static List<DisplayAppEnumType> Order => [.. All.Select(static game => game.App).Where(static game => game != Own)];

    /// <summary>
    /// Converts by number, not by name, so both enums must give a game the same value.
    /// </summary>
    private static DisplayAppEnumType Own => (DisplayAppEnumType)MultiProjectTypeConfig.MultiProjectType;

    /// <summary>
    /// The running game comes first, without an icon. Each other game asks for its icon twice, and
    /// the shared key keeps that to one sprite. PromotedName relies on this, as it finds a game by
    /// comparing sprites.
    /// </summary>
    public static void Register(ContentRegistry c) =>
        c.Asset(DisplayAppCrossPromoConfig.configName, static () => DataAsset.Create<DisplayAppCrossPromoConfig>(static catalogue =>
            catalogue.crossPromoSettings =
            [
                // Links to other games also tell from which game the player comes.
                new() { AdsetName = OwnCode, AppTypeID = Own.ToString(), AppID_GP = DeviceFacts.PackageId, AppName = Own.ToString() },
                .. All.Where(static game => game.App != Own).Select(static game => new DisplayAppCrossPromoInfo
                {
                    AdsetName = game.Code,
                    AppTypeID = game.App.ToString(),
                    AppID_GP = PackageOf(game.App.ToString()),
                    AppName = game.App.ToString(),
                    AppIcon = game.Icon(),
                    interstitialInfos = new() { resources = [game.Icon()] },
                }),
            ]));

    /// <summary>The name under which app stores list a game.</summary>
    public static string PackageOf(string game) => "com.zentrik." + game.ToLowerInvariant();

    /// <summary>
    /// If the table lacks the running game, Find returns an empty tuple whose Code is null. The
    /// first two letters of the name then serve as the code, so "Abcd" gives "AB"; a shorter name
    /// would throw.
    /// </summary>
    private static string OwnCode =>
        Array.Find(All, static game => game.App == Own).Code ?? Own.ToString().ToUpperInvariant()[..2];
}
