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
