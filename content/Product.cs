using System.Globalization;
using Palvane.CrossPromo;
using Palvane.Data.Config;
using Palvane.Engine;
using Palvane.Utility;
using Zentrik.HyperCasual;
using Zentrik.HyperCasual.StandIns;

namespace GameContent;

/// <summary>What the program needs to know about the game: its name, version and editions, and the functions that start it.</summary>
public static class Product
{
    public const string Name = "Morvalt";

    /// <summary>The version. It is defined only here.</summary>
    public const string Version = "0.19.5";

    /// <summary>The version as a number that grows with each published build.</summary>
    public static string VersionCode { get; } = Version.Replace(".", "").TrimStart('0');

    /// <summary>Whether there is an edition with the given name or number.</summary>
    public static bool HasEdition(string edition) =>
        // The parser would combine several names, separated by commas, into the number of another edition.
        !edition.Contains(',') && Enum.TryParse<MultiProjectTypeEnum>(edition, ignoreCase: true, out var type) && Enum.IsDefined(type);

    /// <summary>Name of the game. Each edition is a separate game with its own save.</summary>
    public static string NameOf(string? edition) =>
        Enum.TryParse<MultiProjectTypeEnum>(edition, ignoreCase: true, out var type) ? type.ToString() : Name;

    /// <summary>The registration methods in order. Later methods replace entries of earlier methods.</summary>
    public static IReadOnlyList<Action<ContentRegistry>> Content(string? edition = null) =>
        Enum.TryParse<MultiProjectTypeEnum>(edition, ignoreCase: true, out var type)
            ? [Registration.Register, c => Registration.RegisterEdition(c, type)]
            : [Registration.Register];

    /// <summary>
    /// Compiles all code in the background, so that no frame has to wait for the compiler. Call this after loading, because compiling would
    /// slow down the loading. Returns the thread that does the work.
    /// </summary>
    public static Thread CompileEarly() =>
        EarlyCompiler.Begin(
            typeof(GameManager).Assembly,
            typeof(Product).Assembly,
            typeof(FrameworkStart).Assembly,
            typeof(Quorvex).Assembly,
            typeof(IconContainer).Assembly
        );

    public static void Splash(SceneBuilder s) => SplashScreen.Build(s);

    public static StartHooks Hooks()
    {
        var hooks = new StartHooks();
        hooks.ProgramLoaded.Add(static () => OutsideServices.Register(QvPluginsBinding.RemoteValuesPath));
        FrameworkStart.AddTo(hooks, [.. GameModules.All, new ModuleTypes("Data", typeof(ConfigHash))]);
        GameFonts.AddTo(hooks);
        hooks.ProgramLoaded.Add(GameSounds.Begin);
        hooks.BeforeFirstScene.Add(ApplicationPauseHelper.Create);
        return hooks;
    }

    /// <summary>Selects the level to play. Train games and race games store their level separately.</summary>
    public static void ChooseLevel(int index)
    {
        Levels.Choose(index);
        TrainCourses.Choose(index);
        RaceScene.Choose(index);
    }

    /// <summary>
    /// Sets the saved values as if the player had already finished the given number of runs, had bought an engine and
    /// a boost upgrade after each, and had some coins left.
    /// </summary>
    public static void PlayBefore(int runs, int level)
    {
        Preferences.Set("attemptsCounter", runs);
        Preferences.Set("attemptsEndCounter", runs);
        Preferences.Set("coinsValueString", (runs * 500).ToString(CultureInfo.InvariantCulture));
        foreach (var upgrade in (string[])["engineUpgradeIndex", "tiresUpgradeIndex", "boostUpgradeIndex"])
        {
            Preferences.Set(upgrade, runs);
            // In some games each level has its own upgrades, so set those of this level, too.
            Preferences.Set(string.Create(CultureInfo.InvariantCulture, $"{upgrade}{level + 1}"), runs);
        }
        // Counts each run as one completed lesson of every kind (steering, taps and so on).
        foreach (var lessons in (string[])["steeringLessons", "slopeLessons", "duneLessons", "tapLessons"])
            Preferences.Set(lessons, runs);
    }
}
