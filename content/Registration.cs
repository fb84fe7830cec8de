/*
 * Fills a ContentRegistry with the game's texts, assets and scenes, and sets the static
 * DeviceFacts that describe the running product. Register adds the common content and applies the
 * main edition; RegisterEdition sets an edition's identity and lets DrivenGames or a method from
 * the OwnScenes table add its scenes. Product.Content lists Register first and the chosen edition
 * after it, because later entries replace earlier ones.
 */
namespace GameContent;

/// <summary>Registers everything that this assembly provides, by name.</summary>
public static class Registration
{
    /// <summary>
    /// Editions that have their own scenes instead of those of the main game. Editions that differ only by place and vehicle are listed in
    /// <see cref="DrivenGames"/>.
    /// </summary>
    private static readonly Dictionary<MultiProjectTypeEnum, Action<ContentRegistry>> OwnScenes = new()
    {
        [MultiProjectTypeEnum.Farrowen] = SideView.RegisterJumps,
        [MultiProjectTypeEnum.Istrava] = SideView.RegisterSlingshot,
        [MultiProjectTypeEnum.Calvenor] = ArenaScene.RegisterMain,
        [MultiProjectTypeEnum.Dreskal] = RangeScene.RegisterMain,
        [MultiProjectTypeEnum.Korvallo] = TrainScene.RegisterMain,
        [MultiProjectTypeEnum.Ostrivo] = Avenue.RegisterMain,
        [MultiProjectTypeEnum.Quenvoss] = Railway.RegisterMain,
        [MultiProjectTypeEnum.Abrelo] = DrawnGame.Register,
        [MultiProjectTypeEnum.Corvash] = BikeGames.RegisterMotocross,
        [MultiProjectTypeEnum.Harnuvo] = BikeGames.RegisterTerraces,
        [MultiProjectTypeEnum.Olvane] = BikeGames.RegisterShow,
        [MultiProjectTypeEnum.Elmaric] = Heroes.RegisterGliders,
        [MultiProjectTypeEnum.Gostrel] = Heroes.RegisterBirds,
        [MultiProjectTypeEnum.Lussomar] = Heroes.RegisterSuperheroes,
        [MultiProjectTypeEnum.Sarvedel] = Heroes.RegisterRunners,
        [MultiProjectTypeEnum.Jastreva] = static c => Wardrobe.Register(c, DriverWorld.Earth),
        [MultiProjectTypeEnum.Lemvorit] = static c => Wardrobe.Register(c, DriverWorld.Space),
        [MultiProjectTypeEnum.Fenwarl] = KickScene.RegisterFootball,
        [MultiProjectTypeEnum.Marquesh] = KickScene.RegisterBeach,
        [MultiProjectTypeEnum.Ulvestra] = static c => Thrown.Register(c, ThrownGames.Bones),
        [MultiProjectTypeEnum.Varnoque] = static c => Thrown.Register(c, ThrownGames.Film),
        [MultiProjectTypeEnum.Yorvane] = static c => Thrown.Register(c, ThrownGames.Hockey),
        [MultiProjectTypeEnum.Zumbrel] = static c => Thrown.Register(c, ThrownGames.Pirates),
        [MultiProjectTypeEnum.Brisolt] = static c => Thrown.Register(c, ThrownGames.Clinic),
        [MultiProjectTypeEnum.Estrago] = static c => Thrown.Register(c, ThrownGames.FieldGoal),
        [MultiProjectTypeEnum.Helvoro] = static c => Thrown.Register(c, ThrownGames.Roofs),
        [MultiProjectTypeEnum.Kembrit] = RaceScene.Register,
    };

    /// <summary>
    /// Run this before RegisterEdition for a chosen edition. In the reverse order, the call for the
    /// main edition in here would set the package, the product name and the edition's configuration
    /// back to Morvalt.
    /// </summary>
    public static void Register(ContentRegistry c)
    {
        DeviceFacts.ProductPicture = SplashScreen.TakePicture;
        DeviceFacts.Version = Product.Version;
        DeviceFacts.CompanyName = "Zentrik";
        DeviceFacts.InstallingStore = "com.android.vending";
        c.Text("Core/config", "Core/config.json");
        // Product.Hooks passes the same constant to OutsideServices, so the name is shared rather
        // than typed twice.
        c.Text(QvPluginsBinding.RemoteValuesPath, "remote-values.txt");
        c.Text("Android/AndroidConfiguration", "AndroidConfiguration.plist");
        // Gives the program a complete identity even if no edition is chosen. A later call for
        // another edition overwrites these values.
        RegisterEdition(c, MultiProjectTypeEnum.Morvalt);
        // Both values come from Product.Version: "0.19.5" stays as the version string, and its
        // code is "195", without dots and leading zeros. The version string is read from
        // DeviceFacts when the function runs, so it must be set by then.
        c.Asset(VersionInfo.configPath, static () => DataAsset.Create<VersionInfo>(static asset =>
        {
            asset.versionString = DeviceFacts.Version;
            asset.bundleVersionCode = Product.VersionCode;
        }));
        c.Text("Localization/nbidi", "Localization/nbidi.json");
        GameFonts.Register();
        c.Scene("Main", MainScene.Build);
        SplashScreen.Register(c, static () => LevelPictures.Flight(Courses.Yard, CarShapes.Rally));
        Levels.Register(c);
        c.Scene(MissionScene.Name, MissionScene.Build);
        SceneEffects.Register(c);
        c.Scene("Showroom", Showroom.Build);
        c.Scene("Gallery", Gallery.Build);
        EffectScene.Register(c);
        c.Scene(VehicleYard.Name, VehicleYard.Build);
        c.Scene(PhysicsYard.Name, PhysicsYard.Build);
        c.Scene(VehicleYard.LevelName, VehicleYard.BuildLevel);
        Vehicles.Register(c);
        SiblingGames.Register(c);
        c.Scene("Widgets", WidgetsScene.Build);
        CharacterYard.Register(c);
        Clinic.Register(c);
        // These Register calls run for every edition. The RegisterMain methods of the same classes
        // run only through OwnScenes, for the edition that is made of that kind of scene.
        TrainScene.Register(c);
        ArenaScene.Register(c);
        RangeScene.Register(c);
    }

    /// <summary>
    /// Applies one edition on top of what is already registered. DeviceFacts is static, so the last
    /// call decides the identity of the whole process.
    /// </summary>
    public static void RegisterEdition(ContentRegistry c, MultiProjectTypeEnum edition)
    {
        DeviceFacts.PackageId = SiblingGames.PackageOf(edition.ToString());
        DeviceFacts.ProductName = edition.ToString();
        // The function captures the edition of this call, so the configuration always matches the
        // registration that added it.
        c.Asset(MultiProjectTypeConfig.configName, () => DataAsset.Create<MultiProjectTypeConfig>(asset => asset.projectType = edition));
        // DrivenGames has precedence over the table. An edition found in neither gets only its
        // identity and configuration, and keeps the scenes registered before.
        if (DrivenGames.Has(edition))
            DrivenGames.Register(c, edition);
        else if (OwnScenes.TryGetValue(edition, out var register))
            register(c);
    }
}
