using System.Collections.Concurrent;
using System.Collections.Frozen;
using System.Reflection;

namespace Stage;

/// <summary>
/// What the platform layer knows about a component type: which methods it overrides, and how to create a component of it.
/// </summary>
internal sealed class ComponentType
{
    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly ConcurrentDictionary<Type, ComponentType> Known = new();
    private static readonly FrozenDictionary<string, Steps> StepNames = Enum.GetValues<Steps>()
        .ToFrozenDictionary(static step => step.ToString());

    public readonly Type Type;
    public readonly Steps Overridden;

    /// <summary>The lists of search results in which components of this type belong.</summary>
    public readonly List<SearchList> SearchLists = [];
    public int SearchesSeen;
    public int SearchLife;

    /// <summary>Static fields in which the type remembers objects, for example the only instance in a scene.</summary>
    private readonly FieldInfo[] _remembered;

    private ComponentType(Type type)
    {
        Type = type;
        Overridden = Read(type);
        _remembered = RememberedBy(type).ToArray();
    }

    public static ComponentType Of(Type type) =>
        Known.TryGetValue(type, out var known) ? known : Known.GetOrAdd(type, static t => new ComponentType(t));

    public Component Make() => (Component)Activator.CreateInstance(Type, nonPublic: true)!;

    private static IEnumerable<FieldInfo> RememberedBy(Type type)
    {
        const BindingFlags own = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var at = type; at != typeof(Component); at = at.BaseType!)
            foreach (var field in at.GetFields(own))
                if (!field.IsInitOnly && !field.IsLiteral && field.FieldType.IsAssignableTo(typeof(EngineObject)))
                    yield return field;
    }

    /// <summary>Clears static fields that refer to destroyed objects, because they would keep the objects' whole scene in memory.</summary>
    public static void ForgetGone()
    {
        foreach (var type in Known.Values)
            foreach (var field in type._remembered)
                if (field.GetValue(null) is EngineObject { Gone: true })
                    field.SetValue(null, null);
    }

    private static Steps Read(Type type)
    {
        var result = Steps.None;
        foreach (var method in type.GetMethods(Members))
            if (
                method.IsVirtual
                && method.DeclaringType != typeof(Component)
                && StepNames.TryGetValue(method.Name, out var step)
                && method.GetBaseDefinition().DeclaringType == typeof(Component)
            )
                result |= step;
        return result;
    }
}
