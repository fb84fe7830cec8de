using System.Reflection;
using Palvane.Engine;

namespace Tests;

/// <summary>
/// Starts each run as if the program had just been started. The game keeps state in static fields, and tests run in random order,
/// so all static fields are reset to their initial values first.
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

    // Actions that empty static read-only collections between runs. Only for collections that are empty when the program starts.
    private static readonly Action[] Clearings =
    [
        .. Fields.Where(static field => field.IsInitOnly).Select(static field => Clearing(field.GetValue(null))).OfType<Action>(),
    ];

    public static GameRun Start(RunOptions? options = null)
    {
        Prepare();
        return new GameRun(options);
    }

    /// <summary>Resets only the static fields and starts no run, for tests that start their run in another way.</summary>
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
