namespace Palvane;

/// <summary>Marks an interface by which a service is identified. Every class that implements it is such a service.</summary>
[AttributeUsage(AttributeTargets.Interface, Inherited = false)]
public sealed class ServiceIdentifyingTypeAttribute : Attribute;
