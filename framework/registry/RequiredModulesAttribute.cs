/*
 * Keeps a list of type names in the base class, converting types to their full names, and returns
 * it through RequiredModulesTypeNames; without arguments the list is empty.
 */
namespace Palvane;

/// <summary>Older form of <see cref="RequiredServicesAttribute"/>.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RequiredModulesAttribute : TypeListAttribute
{
    public RequiredModulesAttribute()
        : base(Array.Empty<string>())
    {
    }

    public RequiredModulesAttribute(params string[] names)
        : base(names)
    {
    }

    public RequiredModulesAttribute(params Type[] types)
        : base(types)
    {
    }

    public IReadOnlyList<string> RequiredModulesTypeNames => Names;
}
