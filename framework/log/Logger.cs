/*
 * Keeps a list of outputs with their filters and passes each message to those that accept it. The
 * constructor loads the built-in configuration and then the one from the configuration document,
 * which replaces the built-in output. Accepts checks the severity first and then the category
 * filters, for which GetCallerCategories finds the calling method on the stack. AddConfig and
 * RemoveConfig build a new array and publish it through Replace, so a loop that is already running
 * keeps its old one.
 */
using System.Diagnostics;
using Palvane.FilteredLogger.Output;
using Palvane.FilteredLoggerConfigurator;
using Palvane.Utility;

namespace Palvane.FilteredLogger;

/// <summary>Sends each message to the outputs whose filters accept it.</summary>
public sealed class Logger
{
    public const uint DefaultPriority = 0;

    /// <summary>
    /// The order matters: the built-in configuration must be known before a later one can push it
    /// out.
    /// </summary>
    private readonly ILoggerOutputConfigLoader[] _loaders = [new BuiltInOutputConfigLoader(), new LoggerConfiguratorOutputLoader()];
    /// <summary>
    /// Kept even when its output leaves the list, so that RemoveConfig can bring it back.
    /// </summary>
    private OutputConfiguration? _builtInOutputConfiguration;

    // The outputs of the log. The array is replaced as a whole, because other threads may write to the log at the same time.
    private volatile OutputConfiguration[] _outputConfigurations = [];
    /// <summary>
    /// Answers CanDisplayLog when the caller names no configuration.
    /// </summary>
    private volatile OutputConfiguration? _defaultOutputConfiguration;

    public Logger()
    {
        foreach (var loader in _loaders)
        {
            loader.LoggerOutputConfigChangedFrom += ChangeConfig;
            try
            {
                if (loader.Load() is { } config)
                    AddConfig(config);
            }
            catch (Exception error)
            {
                // One failed loader doesn't stop the others. The error goes directly to the
                // engine's log, since this logger may have no output yet.
                EngineLog.Error($"A configuration of the log could not be loaded: {error}");
            }
        }
        AutogenerateCategories = _loaders.Any(static loader => loader.AutogenerateCategories);
    }

    public bool AutogenerateCategories { get; set; }

    public void Log(object? message, uint priority, Severity severity, EngineObject? context = null)
    {
        // Filled by Accepts when first needed and then reused for the remaining outputs, because
        // walking the stack is slow.
        string[]? categories = null;
        foreach (var configuration in _outputConfigurations)
            if (Accepts(configuration, priority, severity, ref categories))
                Write(configuration, message, priority, severity, context);
    }

    public void Log(Func<string> messageBuilder, uint priority, Severity severity, EngineObject? context = null)
    {
        string[]? categories = null;
        foreach (var configuration in _outputConfigurations)
            if (Accepts(configuration, priority, severity, ref categories))
                Write(configuration, messageBuilder(), priority, severity, context);
    }

    public void LogFormat(in MessageArgs messageArgs, uint priority, Severity severity, EngineObject? context = null)
    {
        string[]? categories = null;
        foreach (var configuration in _outputConfigurations)
            if (Accepts(configuration, priority, severity, ref categories))
                Write(configuration, messageArgs.ToString(), priority, severity, context);
    }

    public void AddConfig(ILoggerOutputConfig config)
    {
        if (Prepare(config) is not { } configuration)
            return;
        if (config is BuiltInOutputConfig)
            _builtInOutputConfiguration ??= configuration;
        var others = _outputConfigurations.AsEnumerable();
        // A list of only the built-in output becomes a list of only the new one, so messages
        // aren't written twice.
        if (config.DisableBuiltInOutput)
            others = others.Where(other => other != _builtInOutputConfiguration);
        Replace([.. others, configuration]);
    }

    public void RemoveConfig(ILoggerOutputConfig config)
    {
        var left = Array.FindAll(_outputConfigurations, configuration => configuration.Config != config);
        // Nothing was removed, so the built-in output must not be added again.
        if (left.Length == _outputConfigurations.Length)
            return;
        // The built-in output returns only when the last configuration that replaces it is gone.
        if (
            config.DisableBuiltInOutput
            && _builtInOutputConfiguration is { } builtIn
            && !left.Any(static other => other.Config.DisableBuiltInOutput)
        )
            left = [.. left, builtIn];
        Replace(left);
    }

    public bool CanDisplayLog(uint priority, Severity severity, string[]? categories) =>
        Accepts(_defaultOutputConfiguration, priority, severity, ref categories);

    public bool CanDisplayLog(ILoggerOutputConfig outputConfig, uint priority, Severity severity, string[]? categories) =>
        Accepts(
            Array.Find(_outputConfigurations, configuration => configuration.Config == outputConfig),
            priority,
            severity,
            ref categories
        );

    /// <summary>Returns the namespaces, the type and the method of the caller, from the outermost namespace to the full name.</summary>
    internal string[]? GetCallerCategories()
    {
        var trace = new StackTrace();
        for (var i = 0; i < trace.FrameCount; i++)
        {
            var method = trace.GetFrame(i)?.GetMethod();
            // Skips the frames of the log itself, so that the first other type counts as the
            // caller.
            if (method?.DeclaringType is { FullName: not null } type && type != typeof(Log) && type != typeof(Logger))
                return GetCategories(type, method.Name);
        }
        return null;
    }

    /// <summary>
    /// Method Run of type Foo in namespace A.B gives A, A.B, A.B.Foo and A.B.Foo.Run, so a filter
    /// can name any of these levels.
    /// </summary>
    internal static string[] GetCategories(Type type, string method)
    {
        // Cuts the arity suffix from the name of a generic type. A nested type appears without its
        // outer type.
        var name = type.Name.Split('`')[0];
        // Without a namespace the type name is the only category, so a filter can't single out a
        // method.
        if (string.IsNullOrEmpty(type.Namespace))
            return [name];
        var text = $"{type.Namespace}.{name}.{method}";
        List<string> result = [];
        for (var dot = text.IndexOf('.'); dot >= 0; dot = text.IndexOf('.', dot + 1))
            result.Add(text[..dot]);
        result.Add(text);
        return [.. result];
    }

    private static void Write(OutputConfiguration configuration, object? message, uint priority, Severity severity, EngineObject? context)
    {
        if (context is null)
            configuration.Output?.Log(message, priority, severity);
        else
            configuration.Output?.Log(message, priority, severity, context);
    }

    private bool Accepts(OutputConfiguration? configuration, uint priority, Severity severity, ref string[]? categories)
    {
        if (configuration is null)
            return true;
        // Severities are bits: Info (1) against a filter of Warning | Error (6) gives 0 and is
        // rejected.
        if ((severity & configuration.Config.TypeFilter) == 0)
            return false;
        // Tested before the caller is looked up, to spare the stack walk.
        if (configuration.SortedCategories.Length == 0)
            return true;
        if (categories is null && AutogenerateCategories)
            categories = GetCallerCategories();
        if (categories is null)
            return true;
        // The most specific filter comes first and overrules broader ones: for A.B.Foo.Run, a
        // filter on A.B decides before one on A. Only a matching filter checks the priority.
        foreach (var filter in configuration.SortedCategories)
            if (Array.IndexOf(categories, filter.category) >= 0)
                return (severity & filter.logTypeFilter) != 0 && priority >= filter.minimumPriority;
        return true;
    }

    /// <summary>
    /// After a patch, old and new are the same object. It must be removed first, or Prepare would
    /// refuse it as already loaded.
    /// </summary>
    private void ChangeConfig(ILoggerOutputConfig? newConfig, ILoggerOutputConfig? oldConfig)
    {
        if (oldConfig is not null)
            RemoveConfig(oldConfig);
        if (newConfig is not null)
            AddConfig(newConfig);
        AutogenerateCategories = _loaders.Any(static loader => loader.AutogenerateCategories);
    }

    private void Replace(OutputConfiguration[] configurations)
    {
        _outputConfigurations = configurations;
        _defaultOutputConfiguration =
            Array.Find(configurations, static configuration => configuration.Config.DisableBuiltInOutput) ?? _builtInOutputConfiguration;
    }

    private OutputConfiguration? Prepare(ILoggerOutputConfig config)
    {
        if (_outputConfigurations.Any(configuration => configuration.Config == config))
        {
            Log("You are trying to load already loaded config.", DefaultPriority, Severity.Warning);
            return null;
        }
        var outputType = config.OutputProviderType;
        // Configurations with the same output type share one instance. If the type yields no
        // ILoggerOutput, the output is null and Write drops its messages.
        var output = Array.Find(_outputConfigurations, configuration => configuration.Config.OutputProviderType == outputType)?.Output
            ?? ReflectionUtility.CreateInstance(outputType) as ILoggerOutput;
        return new OutputConfiguration(config, output, Sort(config));
    }

    /// <summary>Sorts the categories. The most specific ones come first, because the first match decides.</summary>
    private CategoryConfig[] Sort(ILoggerOutputConfig config)
    {
        if (config.Categories is not { } categories)
            return [];
        var named = categories.Where(static filter => filter?.category is not null);
        // More dots mean a more specific category: A.B.Foo (2) comes before A.B (1). The sort is
        // stable, so equal counts keep their order.
        var sorted = named.OrderByDescending(static filter => filter.category.Count(static character => character == '.')).ToArray();
        var duplicates = sorted
            .GroupBy(static filter => filter.category)
            .Where(static group => group.Count() > 1)
            .Select(static group => group.Key)
            .ToArray();
        if (duplicates.Length == 0)
            return sorted;
        // The new configuration isn't in the list yet, so this warning goes to the outputs added
        // before it.
        Log(
            $"Output config '{config.GetType().FullName}' contains duplicate categories:{Environment.NewLine}"
            + string.Concat(duplicates.Select(static category => category + Environment.NewLine))
            + "First found category will be used and duplicates will be removed. Remove duplicates from config to get rid of this warning.",
            DefaultPriority,
            Severity.Warning);
        return [.. sorted.DistinctBy(static filter => filter.category)];
    }

    /// <summary>A log output with its filters.</summary>
    private sealed record OutputConfiguration(ILoggerOutputConfig Config, ILoggerOutput? Output, CategoryConfig[] SortedCategories);
}
