using System.Reflection;
using Game;
using GameContent;

namespace Program;

/// <summary>Prints the groups that an edition of the game belongs to and the rules that it follows, by their names in the code.</summary>
internal static class EditionRules
{
    public static void Write(MultiProjectTypeEnum edition)
    {
        var sets = new[] { typeof(GameManager), typeof(Product) }
            .SelectMany(static type => type.Assembly.GetTypes())
            .Where(static type => !type.ContainsGenericParameters)
            .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(static field => field.FieldType == typeof(EditionSet))
            .OrderBy(static field => field.DeclaringType != typeof(EditionSet))
            .ThenBy(static field => field.DeclaringType!.Name, StringComparer.Ordinal);
        Console.WriteLine($"{edition} {(int)edition}");
        foreach (var set in sets)
            if (((EditionSet)set.GetValue(null)!).Contains(edition))
                Console.WriteLine($"{set.DeclaringType!.Name}.{set.Name}");
        if (MultiProjectTypeConfig.ChineseProjectTypes.Contains(edition))
            Console.WriteLine($"{nameof(MultiProjectTypeConfig)}.{nameof(MultiProjectTypeConfig.ChineseProjectTypes)}");
    }
}
