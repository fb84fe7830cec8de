namespace Stage;

/// <summary>
/// Classes of the phone's system and of other companies, by their full names. They don't exist on a computer, so the program registers
/// replacements when it starts.
/// </summary>
public static class NativeClasses
{
    private static readonly Dictionary<string, NativeObject> Known = [];

    public static void Register(string name, NativeObject standIn) => Known[name] = standIn;

    public static NativeObject Find(string name) =>
        Known.GetValueOrDefault(name) ?? throw new NativeException($"The class {name} does not exist.");
}
