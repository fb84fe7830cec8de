using System.Reflection;
using Palvane.Engine;

namespace Tests;

/// <summary>
/// Begins each run as if the program had just been started. Tests come in an order of chance, and the game keeps in
/// static fields what lasts from scene to scene: they get back the values they had at first.
/// </summary>
internal static class FreshRun
{
    private static readonly string[] Assemblies = ["CrossPromo", "Sdk", "Game", "Content"];

    private static readonly FieldInfo[] Fields =
    [
        .. Assemblies
            .Where(static name => File.Exists(Path.Combine(AppContext.BaseDirectory, name + ".dll")))
            .SelectMany(static name => Assembly.Load(name).GetTypes())
            .Where(static type => !type.ContainsGenericParameters)
            .SelectMany(static type =>
                type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            )
            .Where(static field => !field.IsLiteral && !IsLambda(field)),
    ];

    private static readonly (FieldInfo Field, object? Value)[] StartValues =
        [.. Fields.Where(static field => !field.IsInitOnly).Select(static field => (field, field.GetValue(null)))];

    // Collections that were empty at first.
    private static readonly Action[] Clearings =
    [
        .. Fields.Where(static field => field.IsInitOnly).Select(static field => Clearing(field.GetValue(null))).OfType<Action>(),
    ];

    public static GameRun Start(RunOptions? options = null)
    {
        Prepare();
        return new GameRun(options);
    }

    /// <summary>For a run that begins by itself.</summary>
    public static void Prepare()
    {
        FrameworkStart.Reset();
        foreach (var (field, value) in StartValues)
            field.SetValue(null, value);
        foreach (var clear in Clearings)
            clear();
    }

    private static Action? Clearing(object? value) =>
        value is IEnumerable items && !items.GetEnumerator().MoveNext() && value.GetType().GetMethod("Clear", []) is { } clear
            ? clear.CreateDelegate<Action>(value)
            : null;

    private static bool IsLambda(FieldInfo field) => field.Name.StartsWith("<>", StringComparison.Ordinal);
}
