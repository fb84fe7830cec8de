/*
 * Checks that preferences and device facts stored in a folder survive restarts, damage and
 * interrupted writes. Each test has its own temporary folder, and a restart is played by disposing
 * one GameRun and creating another on it. Disposing a run writes the preferences, so changes must
 * be checked or files altered between runs. The tests also edit the files directly to imitate
 * crashes and broken disks.
 */
using System.Globalization;

namespace Platform.Tests.Core;

public sealed class StoreTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("store").FullName;
    /// <summary>
    /// Remembered because a test changes the culture of the current thread, which later tests may
    /// use as well.
    /// </summary>
    private readonly CultureInfo _culture = CultureInfo.CurrentCulture;

    public void Dispose()
    {
        CultureInfo.CurrentCulture = _culture;
        Directory.Delete(_folder, recursive: true);
    }

    private GameRun Run() => new(new RunOptions { DataFolder = _folder });

    /// <summary>
    /// Cultures differ in how they write numbers and change case. German, for example, writes 1.5
    /// with a comma, which must not reach the file's format.
    /// </summary>
    [Theory]
    [InlineData("de-DE")]
    [InlineData("ar-SA")]
    [InlineData("tr-TR")]
    public void Preferences_survive_a_restart_in_every_locale(string culture)
    {
        CultureInfo.CurrentCulture = new CultureInfo(culture);
        using (Run())
        {
            // The keys and values contain characters that could clash with the file's own tabs,
            // line ends and escapes.
            Preferences.Set("i+/=", -7);
            Preferences.Set("f", 1.5f);
            Preferences.Set("text", "a\tb\\n\nü");
        }
        using (Run())
        {
            Assert.Equal((-7, 1.5f, "a\tb\\n\nü"), (Preferences.Get("i+/=", 0), Preferences.Get("f", 0f), Preferences.Get("text", "")));
            // Asking for a value with another type than the stored one gives the default, as for a
            // missing key.
            Assert.Equal(("none", 4), (Preferences.Get("f", "none"), Preferences.Get("missing", 4)));
            Assert.False(Preferences.Has("missing"));
        }
    }

    /// <summary>
    /// A bad line falls back to the value in the previous file: 30000000000 doesn't fit an int, so
    /// level is 2 again. Without the closing "end" even the intact coins line is not used, and both
    /// values come from the previous file. Several bad lines make one error.
    /// </summary>
    [Theory]
    [InlineData("i\tcoins\t12\r\ni\tlevel\t3\r\nend\r\n", 12, 3, 0)]
    [InlineData("i\tcoins\t12\ni\tlevel\t30000000000\nend\n", 12, 2, 1)]
    [InlineData("x\tcoins\t12\ni\tlevel\t3\nnoise\nend\n", 11, 3, 1)]
    [InlineData("i\tcoins\t12\ni\tlev", 11, 2, 1)]
    [InlineData("", 11, 2, 1)]
    public void Damaged_line_loses_only_its_own_value(string damaged, int coins, int level, int errors)
    {
        using (Run())
        {
            Preferences.Set("coins", 11);
            Preferences.Set("level", 2);
            // Writes 11 and 2 to the file. Disposing writes again with 12, so the previous file
            // keeps 11 and 2 to fall back on.
            Preferences.Flush();
            Preferences.Set("coins", 12);
        }
        var file = Path.Combine(_folder, "preferences.txt");
        File.WriteAllText(file, damaged);
        using (var run = Run())
        {
            Assert.Equal((coins, level), (Preferences.Get("coins", 0), Preferences.Get("level", 0)));
            Assert.Equal(errors, run.Errors);
        }
        // The damaged text is kept unchanged beside the file.
        if (errors > 0)
            Assert.Equal(damaged, File.ReadAllText(file + ".damaged1"));
        // The run before has written a sound file, so this start reports nothing.
        using (var run = Run())
            Assert.Equal((coins, 0), (Preferences.Get("coins", 0), run.Errors));
    }

    [Fact]
    public void Damaged_file_is_kept_until_a_complete_one_can_be_written()
    {
        using (Run())
            Preferences.Set("coins", 12);
        var file = Path.Combine(_folder, "preferences.txt");
        // A bad first line makes the file damaged while the value in it stays readable.
        File.WriteAllText(file, "noise\n" + File.ReadAllText(file));
        // Blocks writing, as a full disk would.
        var obstacle = Directory.CreateDirectory(file + ".new");
        using (var run = Run())
        {
            Assert.Equal(12, Preferences.Get("coins", 0));
            run.Step(200);
            // The damaged file causes one error, and the failed writing another one. Repeated attempts cause no more.
            Assert.Equal(2, run.Errors);
        }
        obstacle.Delete();
        using (Run())
            Assert.Equal(12, Preferences.Get("coins", 0));
    }

    [Fact]
    public void Data_folder_is_used_by_one_run_at_a_time()
    {
        // Holds the lock file open without sharing, as another running game would. The start must
        // fail instead of using the folder twice.
        using (new FileStream(Path.Combine(_folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None))
            Assert.Throws<StartException>(Run);
        File.WriteAllText(Path.Combine(_folder, "file"), "");
        // A folder can't be created below a plain file, so this start fails too.
        Assert.Throws<StartException>(() => new GameRun(new RunOptions { DataFolder = Path.Combine(_folder, "file", "below") }));
        using (Run())
            Assert.True(GameRun.TakeCall());
    }

    [Fact]
    public void Deleted_data_folder_is_created_again()
    {
        using (Run())
        {
            // The folder vanishes during the run, so the write on disposal has to create it again.
            Directory.Delete(_folder, recursive: true);
            Preferences.Set("coins", 12);
        }
        using (Run())
            Assert.Equal(12, Preferences.Get("coins", 0));
    }

    [Fact]
    public void Interrupted_write_keeps_the_old_file()
    {
        using (Run())
            Preferences.Set("coins", 12);
        // Imitates a crash halfway through writing. The temporary file must be ignored at the next
        // start and must not hinder the next write.
        File.WriteAllText(Path.Combine(_folder, "preferences.txt.new"), "i\tcoi");
        using (Run())
        {
            Assert.Equal(12, Preferences.Get("coins", 0));
            Preferences.Set("coins", 13);
        }
        using (Run())
            Assert.Equal(13, Preferences.Get("coins", 0));
        // A run without a data folder sees none of the stored values.
        using (new GameRun())
            Assert.False(Preferences.Has("coins"));
    }

    [Fact]
    public void Missing_file_is_replaced_by_the_one_before()
    {
        using (Run())
        {
            Preferences.Set("coins", 12);
            // Makes a first file with coins alone. Disposing writes a second one, and the first
            // becomes the previous file.
            Preferences.Flush();
            Preferences.Set("level", 3);
        }
        File.Delete(Path.Combine(_folder, "preferences.txt"));
        for (var start = 0; start < 2; start++)
        {
            using var run = Run();
            // The first start takes 12 from the previous file and reports one error. That run
            // restores the file, so the second start reports none.
            Assert.Equal((12, 1 - start), (Preferences.Get("coins", 0), run.Errors));
        }
    }

    [Fact]
    public void Device_file_overrides_the_facts_about_the_device()
    {
        File.WriteAllText(
            Path.Combine(_folder, "device.txt"),
            "# a phone\nSystemLanguage = German\nBattery=0.25\nBattery = full\nColour = red\n"
        );
        var warnings = new List<string>();
        using (new GameRun(new RunOptions { DataFolder = _folder, Events = warnings.Add }))
            Assert.Equal(("German", 0.25f), (DeviceFacts.SystemLanguage, DeviceFacts.Battery));
        Assert.Equal(2, warnings.Count(static line => line.Contains("log.warning")));
        using (new GameRun())
            Assert.Equal("English", DeviceFacts.SystemLanguage);
    }

    [Fact]
    public void Killed_process_loses_at_most_a_second_of_changes()
    {
        using var run = Run();
        for (var i = 0; i < 200; i++)
        {
            Preferences.Set("coins", i);
            run.Step();
        }
        // Read while the run is still open, so that the write on disposal can't help. The value is
        // the third field of the first line.
        var stored = File.ReadAllText(Path.Combine(_folder, "preferences.txt")).Split('\n')[0].Split('\t')[2];
        // The last value set is 199, and one second is 60 frames, so at least 199 - 60 = 139 must
        // be stored.
        Assert.InRange(int.Parse(stored, CultureInfo.InvariantCulture), 139, 199);
    }
}
