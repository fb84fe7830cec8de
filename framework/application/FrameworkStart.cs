using Palvane.Config;
using Palvane.FilteredLoggerConfigurator;
using Palvane.Utility;

namespace Palvane.Engine;

/// <summary>Adds the framework to the start of the program.</summary>
public static class FrameworkStart
{
    /// <summary>Makes the framework start together with the program.</summary>
    /// <param name="modules">All types of the program. Without them, only the framework's own types can be found by name.</param>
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

    /// <summary>Resets all static state, so that one test process can run the program several times.</summary>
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
