namespace Palvane;

/// <summary>Marks an interface that identifies the services implementing it.</summary>
[AttributeUsage(AttributeTargets.Interface, Inherited = false)]
public sealed class ServiceIdentifyingTypeAttribute : Attribute;
