namespace Stage;

/// <summary>Classes outside the game, by their full names. The program registers what stands in for them when it starts.</summary>
public static class NativeClasses
{
    private static readonly Dictionary<string, NativeObject> Known = [];

    /// <summary>Registers the replacement for a class. An earlier one is overwritten.</summary>
    public static void Register(string name, NativeObject standIn) => Known[name] = standIn;

    public static NativeObject Find(string name) =>
        Known.GetValueOrDefault(name) ?? throw new NativeException($"The class {name} does not exist.");
}
