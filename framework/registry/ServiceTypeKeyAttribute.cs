namespace Palvane;

/// <summary>
/// Sets the configuration key under which the class that implements this interface can be named. Otherwise the default class is used.
/// </summary>
[AttributeUsage(AttributeTargets.Interface, Inherited = false)]
public sealed class ServiceTypeKeyAttribute(string typeKey, string defaultType = "") : Attribute
{
    /// <summary>A path in the configuration document.</summary>
    public string TypeKey { get; } = typeKey;

    public string DefaultType { get; } = defaultType;
}
