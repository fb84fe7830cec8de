namespace Stage;

/// <summary>Marks a public field that is not copied: a copy starts with the value from the constructor.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RunStateAttribute : Attribute;
