using System.Globalization;

namespace Platform.Tests.Core;

public sealed class StoreTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("store").FullName;
    private readonly CultureInfo _culture = CultureInfo.CurrentCulture;

    public void Dispose()
    {
        CultureInfo.CurrentCulture = _culture;
        Directory.Delete(_folder, recursive: true);
    }

    private GameRun Run() => new(new RunOptions { DataFolder = _folder });

    [Theory]
    [InlineData("de-DE")]
    [InlineData("ar-SA")]
    [InlineData("tr-TR")]
    public void Values_survive_a_restart_in_every_locale(string culture)
    {
        CultureInfo.CurrentCulture = new CultureInfo(culture);
        using (Run())
        {
            Preferences.Set("i+/=", -7);
            Preferences.Set("f", 1.5f);
            Preferences.Set("text", "a\tb\\n\nü");
        }
        using (Run())
        {
            Assert.Equal((-7, 1.5f, "a\tb\\n\nü"), (Preferences.Get("i+/=", 0), Preferences.Get("f", 0f), Preferences.Get("text", "")));
            Assert.Equal(("none", 4), (Preferences.Get("f", "none"), Preferences.Get("missing", 4)));
            Assert.False(Preferences.Has("missing"));
        }
    }

    [Fact]
    public void A_damaged_file_is_kept_aside()
    {
        using (Run())
            Preferences.Set("coins", 12);
        var file = Path.Combine(_folder, "preferences.txt");
        File.WriteAllText(file, File.ReadAllText(file).Replace("end", ""));
        using (var run = Run())
        {
            Assert.Equal(0, Preferences.Get("coins", 0));
            Assert.Equal(1, run.Errors);
        }
        Assert.Contains("coins", File.ReadAllText(file + ".damaged1"));
    }

    [Fact]
    public void A_write_that_was_cut_short_leaves_the_old_file()
    {
        using (Run())
            Preferences.Set("coins", 12);
        File.WriteAllText(Path.Combine(_folder, "preferences.txt.new"), "i\tcoi");
        using (Run())
        {
            Assert.Equal(12, Preferences.Get("coins", 0));
            Preferences.Set("coins", 13);
        }
        using (Run())
            Assert.Equal(13, Preferences.Get("coins", 0));
        using (new GameRun())
            Assert.False(Preferences.Has("coins"));
    }

    [Fact]
    public void A_file_tells_the_facts_of_another_device()
    {
        File.WriteAllText(Path.Combine(_folder, "device.txt"), "# a phone\nSystemLanguage = German\nBattery=0.25\nBattery = full\nColour = red\n");
        var warnings = new List<string>();
        using (new GameRun(new RunOptions { DataFolder = _folder, Events = warnings.Add }))
            Assert.Equal(("German", 0.25f), (DeviceFacts.SystemLanguage, DeviceFacts.Battery));
        Assert.Equal(2, warnings.Count(static line => line.Contains("log.warning")));
        using (new GameRun())
            Assert.Equal("English", DeviceFacts.SystemLanguage);
    }

    [Fact]
    public void A_killed_process_loses_a_second_at_most()
    {
        using var run = Run();
        for (var i = 0; i < 200; i++)
        {
            Preferences.Set("coins", i);
            run.Step();
        }
        var stored = File.ReadAllText(Path.Combine(_folder, "preferences.txt")).Split('\n')[0].Split('\t')[2];
        Assert.InRange(int.Parse(stored, CultureInfo.InvariantCulture), 139, 199);
    }
}
