namespace Palvane.Utility;

/// <summary>The types of one module that can be found by name or as services, in the order in which they are searched.</summary>
public sealed record ModuleTypes(string Name, params Type[] Types);
