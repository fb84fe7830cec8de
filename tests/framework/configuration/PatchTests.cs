/*
 * Applies patches with ConfigTools.ApplyPatch and checks what is left of them when the program
 * starts again. The runs of one test share a temporary folder, so files saved by one are found by
 * the next. A saved patch leaves lastPatch.json and lastCounterPatch.json; the latter holds what
 * is needed to undo it, and it is applied before the next patch, so patches replace each other
 * instead of adding up. Other tests damage these files or the patches and check that the program
 * recovers. A run must be disposed before the next one starts, because Core is static.
 */
using Palvane;
using Palvane.Config;
using Palvane.Utility;

namespace Framework.Tests.Configuration;

using Json = Palvane.Json;

/// <summary>Tests configuration patches over several starts of the program.</summary>
public sealed class PatchTests : IDisposable
{
    private const string Shipped = """{"a":{"x":"1","y":"2"},"l":[1,2,3],"s":"x"}""";

    private readonly string _folder = Directory.CreateTempSubdirectory("patch").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Each_patch_replaces_the_previous_one()
    {
        using (Start())
        {
            ConfigTools.ApplyPatch("""{"a":{"x":"5"}}""", save: true);
            // The JSON writer puts plain values before nested trees, so s comes first although
            // Shipped lists it last.
            Assert.Equal("""{"s":"x","a":{"x":"5","y":"2"},"l":[1,2,3]}""", Document);
            // Holds just the value that was overwritten, not the whole document.
            Assert.Equal("""{"a":{"x":"1"}}""", CounterPatch);
        }
        using (Start())
        {
            Assert.Equal("""{"s":"x","a":{"x":"5","y":"2"},"l":[1,2,3]}""", Document);
            ConfigTools.ApplyPatch("""{"a":{"y":"7"}}""", save: true);
            // x is back at 1 because the first patch was undone before y was set to 7.
            Assert.Equal("""{"s":"x","a":{"x":"1","y":"7"},"l":[1,2,3]}""", Document);
            Assert.Equal("""{"a":{"y":"2"}}""", CounterPatch);
        }
        using (Start())
            Assert.Equal("""{"s":"x","a":{"x":"1","y":"7"},"l":[1,2,3]}""", Document);
    }

    /// <summary>
    /// A member that a patch added is undone by null, so it stays in the document as an empty
    /// entry. List elements are restored by index. Where an object replaced the plain value s,
    /// undoing leaves null and not the former x.
    /// </summary>
    [Theory]
    [InlineData("""{"b":"new"}""", """{"b":null}""", """{"s":"x","b":"null","c":1,"a":{"x":"1","y":"2"},"l":[1,2,3]}""")]
    [InlineData("""{"l":[7]}""", """{"l":{"0":1}}""", """{"s":"x","c":1,"a":{"x":"1","y":"2"},"l":[1,2,3]}""")]
    [InlineData("""{"s":{"b":1}}""", """{"s":null}""", """{"s":null,"c":1,"a":{"x":"1","y":"2"},"l":[1,2,3]}""")]
    public void Next_patch_undoes_the_previous_one(string first, string counterPatch, string afterSecond)
    {
        using var run = Start();
        ConfigTools.ApplyPatch(first, save: true);
        Assert.Equal(counterPatch, CounterPatch);

        ConfigTools.ApplyPatch("""{"c":1}""", save: true);
        Assert.Equal(afterSecond, Document);
    }

    [Fact]
    public void Object_added_by_patches_holds_only_the_latest_values()
    {
        using var run = Start();
        ConfigTools.ApplyPatch("""{"new":{"a":1,"b":2}}""", save: true);
        ConfigTools.ApplyPatch("""{"new":{"b":3}}""", save: true);
        // Undoing the first patch emptied both members, and the second then set b alone.
        Assert.Equal("null 3", $"{Core.Config!.GetProperty("new/a")} {Core.Config.GetProperty("new/b")}");

        ConfigTools.ApplyPatch("""{"c":1}""", save: true);
        // After the undo, new is no longer a tree but a plain property that holds null.
        Assert.Equal("null", Core.Config.GetProperty("new")?.Value);
    }

    /// <summary>
    /// The first patch adds settings for several services and the second undoes it, which leaves
    /// null entries behind. The checks show that each service treats these as not set: the general
    /// address is used again, the warning passes the log filter, and resource b is unknown.
    /// </summary>
    [Fact]
    public void Value_that_a_patch_added_and_removed_counts_as_unset()
    {
        const string Filters = "\"Palvane.FilteredLoggerConfigurator.LoggerConfiguratorConfigNode, LoggerConfigurator\"";
        using var run = new FrameworkRun(
            $$$"""{"core_applicationMetadata":{"privacyPolicyUrl":"general"},{{{Filters}}}:{"customCategories":[]},"CoreAssets":{"resources":[{"identifier":"a"}]} }"""
        );
        // The spaces between closing braces matter: in a $$$ string, three in a row would be read
        // as the end of a hole.
        ConfigTools.ApplyPatch(
            $$$"""
            {"core_applicationMetadata":{"localizedUrls":[{"isoLanguageCode":"en","privacyPolicyUrl":"english"}]},
            {{{Filters}}}:{"releaseBuildFilterSettings":{"typeFilter":4},"groupedCategories":[],"predefinedCategories":{"name":"x"} },
            "CoreAssets":{"resources":[{"identifier":"a","variants":[{"identifier":"hd"}]},{"identifier":"b"}],"serverConfig":{"url":"x"} } }
            """,
            save: true
        );
        ConfigTools.ApplyPatch("""{"s":"y"}""", save: true);

        Assert.Equal("general", Core.GetService<Palvane.Metadata.IApplicationMetadataService>()!.GetPrivacyPolicyUrl());
        Log.Warning("still written");
        Assert.Equal("still written", run.Lines[^1].Text);
        Assert.False(Core.Assets!.IsResourceUpToDate("a"));
        Assert.Throws<ArgumentException>(static () => Core.Assets.LoadTexture("b"));
        // Shutting down must cope with the null entries too, so errors are checked only after it.
        Core.ShutDown(clearServiceInstances: true);
        Assert.False(Core.IsInitialized);
        Assert.DoesNotContain(run.Errors, static text => text.Contains("Exception"));
    }

    [Fact]
    public void Same_patch_is_applied_once()
    {
        using var run = Start();
        ConfigTools.ApplyPatch("""{"s":"y"}""", save: true);
        // Changed by hand to tell a skipped patch from a repeated one, which would set the value
        // back to y.
        Core.Config!.GetProperty("s")!.Value = "z";
        ConfigTools.ApplyPatch("""{"s":"y"}""", save: true);

        Assert.Equal("z", Core.Config.GetProperty("s")!.Value);
    }

    [Theory]
    [InlineData("""{"a":""x"}""")]
    [InlineData("[1,,2]")]
    public void Damaged_patches_never_stop_the_start(string damaged)
    {
        using (var run = Start())
        {
            ConfigTools.ApplyPatch("""{"s":"y"}""", save: true);
            ConfigTools.ApplyPatch(damaged, save: true);
            // A patch that cannot be parsed is rejected before the previous one is undone, so y
            // stays.
            Assert.Equal("y", Core.Config!.GetProperty("s")!.Value);
            Assert.StartsWith("Unable to apply patch. Invalid json format.", run.Errors.Last());
        }
        // Damages the saved patch between two starts. The next start falls back to the shipped
        // values and removes both files and the stored id.
        File.WriteAllText(Path.Combine(_folder, "files", "lastPatch.json"), damaged);
        using (Start())
        {
            Assert.True(Core.IsInitialized);
            Assert.Equal("x", Core.Config.GetProperty("s")!.Value);
            Assert.False(FileUtility.FileExists("lastPatch.json", TargetDirectory.PersistentDataPath));
            Assert.False(FileUtility.FileExists("lastCounterPatch.json", TargetDirectory.PersistentDataPath));
            Assert.Equal("", Preferences.Get("Core_LastPatchId", "none"));
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("""{"a":""x"}""")]
    public void Lost_undo_file_blocks_patches_only_until_the_next_start(string damaged)
    {
        using (Start())
        {
            ConfigTools.ApplyPatch("""{"a":{"x":"5"}}""", save: true);
            // Without a readable counter patch the first patch cannot be undone. Applying the
            // second on top would mix the two and give 5 7, so it is refused and the values stay 5
            // 2.
            File.WriteAllText(Path.Combine(_folder, "files", "lastCounterPatch.json"), damaged);
            ConfigTools.ApplyPatch("""{"a":{"y":"7"}}""", save: true);
            Assert.Equal("5 2", Values);
        }
        using (Start())
        {
            // The new start dropped the old patch, so patching works again from the shipped
            // values.
            Assert.Equal("1 2", Values);
            ConfigTools.ApplyPatch("""{"a":{"y":"7"}}""", save: true);
            Assert.Equal("1 7", Values);
        }
    }

    [Fact]
    public void Broken_patch_that_is_sent_again_spoils_at_most_one_start()
    {
        // Names a service type that does not exist. The running program already has its services,
        // so the damage shows at the next start.
        const string Patch = """{"servicesFacade":{"servicesConfig":{"behaviourHostServiceType":"No.Such"}}}""";
        using (Start())
            ConfigTools.ApplyPatch(Patch, save: true);
        using (Start())
            Assert.False(Core.IsInitialized);
        // The same patch arrives again in each run, yet every start succeeds: once it has spoiled
        // a start, it is not taken up again.
        for (var i = 0; i < 3; i++)
        {
            using (Start())
            {
                Assert.True(Core.IsInitialized);
                ConfigTools.ApplyPatch(Patch, save: true);
            }
        }
        // Only the broken patch is blocked; a different one still applies.
        using (Start())
        {
            ConfigTools.ApplyPatch("""{"s":"y"}""", save: true);
            Assert.Equal("y", Core.Config!.GetProperty("s")!.Value);
        }
    }

    [Theory]
    [InlineData("""{"CoreAssets":{"resources":[{"identifier":"../a"},{"identifier":"a","variants":[{"identifier":"../../b"}]},null]}}""")]
    [InlineData(
        """{"CoreAssets":{"resources":[{"identifier":null},{"identifier":"a","variants":null},{"identifier":"b","variants":[null]}]}}"""
    )]
    [InlineData("""{"CoreAssets":{"resources":null,"serverConfig":null},"core_applicationMetadata":{"localizedUrls":null}}""")]
    public void Wrong_entry_of_a_patch_is_skipped(string document)
    {
        // The document serves as the configuration itself, so the wrong entries are there when the
        // services start: paths that lead upwards, and null where objects or lists are expected.
        using var run = new FrameworkRun(document);

        Assert.True(Core.IsInitialized);
        Assert.Equal("", Core.GetService<Palvane.Metadata.IApplicationMetadataService>()!.GetPrivacyPolicyUrl());
        Assert.DoesNotContain(run.Errors, static text => text.Contains("Exception"));
    }

    [Fact]
    public void New_shipped_configuration_drops_the_patch()
    {
        using (Start())
            ConfigTools.ApplyPatch("""{"s":"y"}""", save: true);
        // The extra module brings a ConfigHash with another value, which makes the shipped
        // configuration count as new. A patch saved for the former one is then discarded.
        using (Start(new ModuleTypes("Data", typeof(Palvane.Data.Config.ConfigHash))))
        {
            Assert.Equal("x", Core.Config!.GetProperty("s")!.Value);
            Assert.False(FileUtility.FileExists("lastPatch.json", TargetDirectory.PersistentDataPath));
        }
    }

    [Fact]
    public void Malformed_shipped_configuration_leaves_the_services_usable()
    {
        using var run = new FrameworkRun("""{"a":""x"}""");

        Assert.False(Core.IsInitialized);
        Assert.Contains("Corrupted config file. Check config.json.", run.Errors);
        // Asking for a service after a failed start gives null and does not throw.
        Assert.Null(Core.GetService<ICoreService>());
    }

    /// <summary>
    /// Reading this removes the services from the live Core.Config, not from a copy.
    /// </summary>
    private static string Document => Json.GetJsonFromPropertyTree(WithoutServices(Core.Config!));

    private static string Values => $"{Core.Config!.GetProperty("a/x")} {Core.Config.GetProperty("a/y")}";

    private static string? CounterPatch => FileUtility.ReadTextFile("lastCounterPatch.json", TargetDirectory.PersistentDataPath);

    /// <summary>
    /// Without an extra module, null is passed and FrameworkRun chooses its own modules.
    /// </summary>
    private FrameworkRun Start(ModuleTypes? more = null) => new(Shipped, more is null ? null : [.. FrameworkModules.All, more], _folder);

    // Removes the services from the document. The game adds their type names when it reads the document.
    private static PropertyTree WithoutServices(PropertyTree document)
    {
        document.RemovePropertyTree("servicesFacade");
        return document;
    }
}
