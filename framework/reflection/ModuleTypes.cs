namespace Palvane.Utility;

/// <summary>The types of one module that data may name or the registry may find, in their order of discovery.</summary>
public sealed record ModuleTypes(string Name, params Type[] Types);
