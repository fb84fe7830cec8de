namespace Palvane;

/// <summary>
/// The service starts after the listed ones. Each must exist exactly once. With an empty list, the service waits for none.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RequiredServicesAttribute : TypeListAttribute
{
    public RequiredServicesAttribute()
        : base(Array.Empty<string>())
    {
    }

    public RequiredServicesAttribute(params string[] names)
        : base(names)
    {
    }

    public RequiredServicesAttribute(params Type[] types)
        : base(types)
    {
    }

    public IReadOnlyList<string> RequiredServicesTypeNames => Names;
}
