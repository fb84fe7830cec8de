using System.Text;
using Palvane.Utility;

namespace Palvane.Initialization;

/// <summary>Finds the program's services and sorts them by their dependencies.</summary>
internal sealed class CoreServiceDiscovery
{
    private readonly List<CoreServiceInitializer> _entries = [];
    private readonly List<Type> _keyedTypes;

    public CoreServiceDiscovery(PropertyTree? config)
    {
        var candidates = ReflectionUtility
            .GetInheritingTypes(typeof(ICoreService), includeAbstract: true, includeInterfaces: true)
            .ToList();
        _keyedTypes = candidates.FindAll(static type => type.IsDefined(typeof(ServiceTypeKeyAttribute), inherit: false));
        foreach (var type in candidates)
            if (!type.IsAbstract && !_keyedTypes.Exists(keyed => type.IsAssignableTo(keyed)))
                _entries.Add(new TypeCoreServiceInitializer(type));
        foreach (var type in _keyedTypes)
        {
            var entry = new TypeConfigurableCoreServiceInitializer(type, config);
            if (entry.CanCreateInstance)
                _entries.Add(entry);
        }
    }

    /// <summary>True if a required service is missing or exists more than once.</summary>
    public bool HasFailed { get; private set; }

    public List<CoreServiceInitializer> GetStartOrder()
    {
        try
        {
            return _entries.TopologicalSort(GetDependencies, throwOnCycle: true);
        }
        catch (InvalidOperationException error)
        {
            throw new InvalidOperationException(
                $"Core initialization failed. Cyclic dependency between services found. Details can be found in inner exception:\n'{error}'",
                error
            );
        }
    }

    private List<CoreServiceInitializer> GetDependencies(CoreServiceInitializer service)
    {
        List<CoreServiceInitializer> result = [];
        if (service.InitializeAfterServices is { } after)
        {
            AddMatches(after, result);
            if (service.RequiredServices is null)
                return result;
        }
        // A service without declared dependencies starts after all services that the configuration can replace.
        AddMatches(service.RequiredServices ?? _keyedTypes, result);
        if (service.RequiredServices is { } required && required.Any(type => result.Count(other => other.Matches(type)) != 1))
        {
            HasFailed = true;
            Log.Error(() => Describe(service, required, result));
        }
        return result;
    }

    private void AddMatches(IReadOnlyList<Type> types, List<CoreServiceInitializer> result)
    {
        foreach (var entry in _entries)
            foreach (var type in types)
                if (entry.Matches(type))
                    result.Add(entry);
    }

    private static string Describe(CoreServiceInitializer service, IReadOnlyList<Type> required, List<CoreServiceInitializer> found)
    {
        var text = new StringBuilder(
            $"Cannot Initialize Core. Services required by '{service.ServiceType!.FullName}' are not set up correctly.");
        var missing = required
            .Where(type => !found.Exists(entry => entry.Matches(type)))
            .Select(static type => $"'{type.FullName}'")
            .ToArray();
        if (missing.Length > 0)
            text.Append($"\nMissing required services: {string.Join(", ", missing)}.");
        var redundant = required.Where(type => found.Count(entry => entry.Matches(type)) > 1).ToArray();
        if (redundant.Length > 0)
            text.Append("\nRedundant implementations found of required service types:");
        foreach (var type in redundant)
        {
            text.Append($"\n'{type.FullName}': ");
            foreach (var entry in found.Where(entry => entry.Matches(type)))
                text.Append($"'{entry.ServiceType!.FullName}', ");
        }
        text.Append("\nCheck Service Facade Config Node, install missing services or remove redundant implementations of services.");
        return text.ToString();
    }
}
