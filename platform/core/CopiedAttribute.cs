namespace Stage;

/// <summary>Marks a non-public field that is copied together with the component.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CopiedAttribute : Attribute;
