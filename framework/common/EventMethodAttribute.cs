namespace Palvane;

/// <summary>Marks the commands that a scene can bind to an event.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class EventMethodAttribute : Attribute;
