/*
 * Keeps a list of type names, given as strings, as types or not at all, in the base class and
 * returns it through ModulesTypeNames.
 */
namespace Palvane;

/// <summary>Older form of <see cref="InitializeAfterServicesAttribute"/>.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class InitializeAfterModulesAttribute : TypeListAttribute
{
    public InitializeAfterModulesAttribute()
        : base(Array.Empty<string>())
    {
    }

    public InitializeAfterModulesAttribute(params string[] names)
        : base(names)
    {
    }

    /// <summary>
    /// Stores the full names of the types, so readers get strings from each constructor.
    /// </summary>
    public InitializeAfterModulesAttribute(params Type[] types)
        : base(types)
    {
    }

    public IReadOnlyList<string> ModulesTypeNames => Names;
}
