namespace Stage;

/// <summary>Marks a non-public field whose value a copy takes over.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CopiedAttribute : Attribute;
