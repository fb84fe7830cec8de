namespace Palvane;

/// <summary>The service starts after these, and each must be there exactly once. An empty list frees it from all others.</summary>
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
