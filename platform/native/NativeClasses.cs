namespace Stage;

/// <summary>The classes outside the game, by their full names. Whoever starts the program says what stands for them.</summary>
public static class NativeClasses
{
    private static readonly Dictionary<string, NativeObject> Known = [];

    /// <summary>Replaces what stood for the class.</summary>
    public static void Register(string name, NativeObject standIn) => Known[name] = standIn;

    public static NativeObject Find(string name) =>
        Known.GetValueOrDefault(name) ?? throw new NativeException($"The class {name} does not exist.");
}
