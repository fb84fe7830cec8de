using System.Text;
using GameContent;
using Palvane.Config;
using Palvane.Data.Config;
using Palvane.Engine;
using Palvane.Utility;
using Zentrik.HyperCasual.StandIns;

namespace Content.Tests.Start;

/// <summary>Configuration files come from disk or from a server and may be damaged. The services must start anyway.</summary>
public class ChangedDocumentTests
{
    private const int StartCount = 800;
    private const string Patch =
        """{"localization":{"defaultLanguage":"German","languages":[{"name":"x"}]},"CoreAssets":{"resources":[{"identifier":"a"}]},"consent":{"x":1}}""";

    private static readonly string[] Values =
    [
        "null",
        "\"\"",
        "-1",
        "99999999999999999999",
        "1e400",
        "[]",
        "{}",
        "[null]",
        "true",
        "\"../../x\"",
        "\"\\u0000\"",
        "\"Palvane.Core, Core\"",
    ];

    [Fact]
    public void Damaged_configuration_never_stops_the_start()
    {
        var (config, remote) = ReadShipped();
        var failures = new List<string>();
        for (ulong seed = 1; seed <= StartCount; seed++)
        {
            var chance = new ChanceSource(seed);
            var changedConfig = Change(config, chance);
            var changedRemote = Change(remote, chance);
            var changedPatch = Change(Patch, chance);
            var options = new RunOptions
            {
                Content =
                [
                    c =>
                    {
                        c.Scene("Main", static _ => { });
                        c.Text("Core/config", () => Encoding.UTF8.GetBytes(changedConfig));
                        c.Text(QvPluginsBinding.RemoteValuesPath, () => Encoding.UTF8.GetBytes(changedRemote));
                    },
                ],
            };
            options.Hooks.ProgramLoaded.Add(static () => OutsideServices.Register(QvPluginsBinding.RemoteValuesPath));
            FrameworkStart.AddTo(options.Hooks, [.. GameModules.All, new ModuleTypes("Data", typeof(ConfigHash))]);
            using var run = FreshRun.Start(options);
            EngineLog.Written += (level, text) =>
            {
                if (level == LogLevel.Error && text.Contains("Exception") && !IsDocumented(text))
                    failures.Add($"{seed}: {text}");
            };
            run.Load("Main");
            run.Step(3);
            ConfigTools.ApplyPatch(changedPatch, save: true);
            run.Step(3);
        }
        Assert.True(failures.Count == 0, string.Join("\n\n", failures.DistinctBy(static text => text.Split(':')[^1]).Take(8)));
    }

    // Expected errors: malformed JSON, duplicate keys, and services whose configured type can't be created.
    private static bool IsDocumented(string text) =>
        text.Contains("InvalidJsonFormatException")
        || text.Contains("with the same key")
        || text.StartsWith("Exception while generating config");

    private static (string Config, string Remote) ReadShipped()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content() });
        var config = Palvane.Json.GetPropertyTreeFromJson(ContentStore.Load<TextAsset>("Core/config")!.Text);
        // Removes the translations. They make up most of the file, so nearly all random changes would hit only them.
        config.GetPropertyTree("localization")!.RemovePropertyTree("languageTranslationsCollection");
        return (Palvane.Json.GetJsonFromPropertyTree(config), ContentStore.Load<TextAsset>(QvPluginsBinding.RemoteValuesPath)!.Text);
    }

    /// <summary>Replaces a value, or removes, duplicates or damages a piece of the text, one to three times.</summary>
    private static string Change(string text, ChanceSource chance)
    {
        for (var changes = chance.Range(1, 4); changes > 0; changes--)
        {
            var at = chance.Range(0, text.Length);
            var length = Math.Min(chance.Range(1, 40), text.Length - at);
            var value = text.IndexOf(':', at);
            var end = value < 0 ? -1 : text.IndexOfAny([',', '}', '\n'], value);
            text = chance.Range(0, 8) switch
            {
                0 => text.Remove(at, length),
                1 => text.Insert(at, text.Substring(at, length)),
                2 => text[..at] + (char)chance.Range(32, 0x3000) + text[(at + 1)..],
                _ when end > 0 => text[..(value + 1)] + Values[chance.Range(0, Values.Length)] + text[end..],
                _ => text,
            };
        }
        return text;
    }
}
