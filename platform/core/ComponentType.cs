using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Stage;

/// <summary>What the layer knows of a component type: which steps it overrides, how to make one.</summary>
internal sealed class ComponentType
{
    private static readonly ConcurrentDictionary<Type, ComponentType> Known = new();

    public readonly Type Type;
    public readonly Steps Overridden;
    public readonly Func<Component> Make;

    public int SearchVersion = -1;
    public SearchList[] SearchLists = [];

    private ComponentType(Type type)
    {
        Type = type;
        Overridden = Read(type);
        Make = Expression.Lambda<Func<Component>>(Expression.New(type)).Compile(preferInterpretation: false);
    }

    public static ComponentType Of(Type type) =>
        Known.TryGetValue(type, out var known) ? known : Known.GetOrAdd(type, static t => new ComponentType(t));

    private static Steps Read(Type type)
    {
        const BindingFlags all = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var result = Steps.None;
        foreach (var step in Enum.GetValues<Steps>())
        {
            if (step == Steps.None)
                continue;
            foreach (var method in type.GetMember(step.ToString(), MemberTypes.Method, all))
            {
                var info = (MethodInfo)method;
                if (info.DeclaringType != typeof(Component) && info.GetBaseDefinition().DeclaringType == typeof(Component))
                    result |= step;
            }
        }
        return result;
    }
}
