/*
 * Keeps a list of type names, given as strings, as types or not at all, in the base class and
 * returns it through ServicesTypeNames.
 */
namespace Palvane;

/// <summary>The service starts after the listed ones, if they exist.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class InitializeAfterServicesAttribute : TypeListAttribute
{
    public InitializeAfterServicesAttribute()
        : base(Array.Empty<string>())
    {
    }

    public InitializeAfterServicesAttribute(params string[] names)
        : base(names)
    {
    }

    /// <summary>
    /// Stores the full names of the types, so readers get strings from each constructor.
    /// </summary>
    public InitializeAfterServicesAttribute(params Type[] types)
        : base(types)
    {
    }

    public IReadOnlyList<string> ServicesTypeNames => Names;
}
