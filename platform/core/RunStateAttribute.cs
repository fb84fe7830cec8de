namespace Stage;

/// <summary>Marks a public field that belongs to the run: a copy starts with what construction gives.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RunStateAttribute : Attribute;
