namespace Palvane.Utility;

/// <summary>The types of one module that data can refer to or the registry can find, in the order in which they are found.</summary>
public sealed record ModuleTypes(string Name, params Type[] Types);
