using System.Globalization;
using Palvane.CrossPromo;
using Palvane.Data.Config;
using Palvane.Engine;
using Palvane.Utility;
using Zentrik.HyperCasual;
using Zentrik.HyperCasual.StandIns;

namespace GameContent;

/// <summary>The product as the program starts it: its content, its hooks, its name.</summary>
public static class Product
{
    public const string Name = "Morvalt";

    /// <summary>The only place that names it.</summary>
    public const string Version = "0.19.5";

    /// <summary>Counts the builds that were published.</summary>
    public static string VersionCode { get; } = Version.Replace(".", "").TrimStart('0');

    /// <summary>Whether there is an edition of that name or number.</summary>
    public static bool HasEdition(string edition) =>
        Enum.TryParse<MultiProjectTypeEnum>(edition, ignoreCase: true, out var type) && Enum.IsDefined(type);

    /// <summary>Each edition is a game of its own, with a save of its own.</summary>
    public static string NameOf(string? edition) =>
        Enum.TryParse<MultiProjectTypeEnum>(edition, ignoreCase: true, out var type) ? type.ToString() : Name;

    /// <summary>The registration methods, in order; a later one replaces entries of an earlier.</summary>
    public static IReadOnlyList<Action<ContentRegistry>> Content(string? edition = null) =>
        Enum.TryParse<MultiProjectTypeEnum>(edition, ignoreCase: true, out var type)
            ? [Registration.Register, c => Registration.RegisterEdition(c, type)]
            : [Registration.Register];

    /// <summary>
    /// Where frames must keep pace with the clock: all code is ready before it is first needed in play. It only gets in
    /// the way of the start, so that begins before it. Answers the thread that sees to it.
    /// </summary>
    public static Thread CompileEarly() =>
        EarlyCompiler.Begin(
            typeof(GameManager).Assembly,
            typeof(Product).Assembly,
            typeof(FrameworkStart).Assembly,
            typeof(Quorvex).Assembly,
            typeof(IconContainer).Assembly
        );

    /// <summary>What the player sees first of all.</summary>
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

    /// <summary>Writes the choice where the level selection reads it, and where the games of trains and races do.</summary>
    public static void ChooseLevel(int index)
    {
        Levels.Choose(index);
        TrainCourses.Choose(index);
        RaceScene.Choose(index);
    }

    /// <summary>The player has had so many runs, has bought an engine and a boost after each, and some coins are left.</summary>
    public static void PlayBefore(int runs, int level)
    {
        Preferences.Set("attemptsCounter", runs);
        Preferences.Set("attemptsEndCounter", runs);
        Preferences.Set("coinsValueString", (runs * 500).ToString(CultureInfo.InvariantCulture));
        foreach (var upgrade in (string[])["engineUpgradeIndex", "tiresUpgradeIndex", "boostUpgradeIndex"])
        {
            Preferences.Set(upgrade, runs);
            // Where each level has upgrades of its own.
            Preferences.Set(string.Create(CultureInfo.InvariantCulture, $"{upgrade}{level + 1}"), runs);
        }
        // Each run has been one more lesson.
        foreach (var lessons in (string[])["steeringLessons", "slopeLessons", "flipLessons", "duneLessons", "tapLessons"])
            Preferences.Set(lessons, runs);
    }
}
