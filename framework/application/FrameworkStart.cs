using Palvane.Config;
using Palvane.FilteredLoggerConfigurator;
using Palvane.Utility;

namespace Palvane.Engine;

/// <summary>Adds the framework to the start of the program.</summary>
public static class FrameworkStart
{
    /// <summary>
    /// Adds the framework's hooks. The modules list the types of the whole program. Without them, only the framework's own types are
    /// known.
    /// </summary>
    public static void AddTo(StartHooks hooks, IEnumerable<ModuleTypes>? modules = null)
    {
        if (modules is not null)
        {
            ReflectionUtility.AwaitsModules = true;
            hooks.ProgramLoaded.Add(() => ReflectionUtility.SetModules(modules));
        }
        hooks.ProgramLoaded.Add(SystemLocaleProvider.Initialize);
        hooks.BeforeFirstScene.Add(Application.CacheRuntimeValues);
        hooks.AfterFirstScene.Add(ThreadUtility.SetMainThreadId);
        hooks.AfterFirstScene.Add(static () => _ = Core.IsInitialized);
    }

    /// <summary>Resets all static state, for several runs in one test process.</summary>
    internal static void Reset()
    {
        Core.Reset();
        Log.Reset();
        LoggerConfiguratorOutputLoader.Reset();
        ConfigTools.ResetConfigCache();
        Exceptions.Reset();
        ThreadUtility.Reset();
        ReflectionUtility.Reset();
    }
}
