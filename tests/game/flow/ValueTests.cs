/*
 * Checks small, separate rules for stored values, scrambled texts, number formats, vibrations,
 * start speeds, target places and a camera curve. The tests share no helper or state of their own.
 * Those that need preferences, game time or scene objects open a FreshRun first and dispose it at
 * the end, while the plain conversions call the code directly.
 */
using System.Globalization;

namespace Game.Tests.Flow;

public class ValueTests
{
    [Fact]
    public void Stored_value_is_written_only_when_it_changes()
    {
        using var run = FreshRun.Start();
        // The initializer assigns the default value again, which counts as no change, so the key
        // must not appear in the store.
        var value = new PrefsValue("k", 5) { ValueInt = 5 };
        Assert.False(Preferences.Has("k"));
        value.ValueInt = 6;
        // Writes to the store behind the object's back. The existing object keeps its cached 6,
        // and only a new one reads the 7.
        Preferences.Set("k", 7);
        Assert.Equal((6, 7), (value.ValueInt, new PrefsValue("k", 5).ValueInt));
        Assert.True(new PrefsValue("on", true).ValueBool);
    }

    [Fact]
    public void Stored_array_keeps_its_length()
    {
        using var run = FreshRun.Start();
        // An element is stored under the array's name, an underscore and its index. Elements that
        // were never written read as 0.
        var array = new PrefsBackedArray("ownedRailcars", 8) { [3] = 1 };
        Assert.Equal((1, 1, 0), (Preferences.Get("ownedRailcars_3", 0), array[3], array[0]));
        // These are the nearest indexes outside the valid range of 0 to 7.
        foreach (var index in new[] { -1, 8 })
            Assert.Equal("Index out of range", Assert.Throws<IndexOutOfRangeException>(() => array[index]).Message);
    }

    [Theory]
    [InlineData("")]
    [InlineData("Upgrade0")]
    [InlineData("Größe ☂ 漢字, and long enough to begin the key anew")]
    public void Scrambled_texts_can_be_read_back(string text)
    {
        var scrambled = EncryptionUtility.EncryptString(text);
        Assert.Equal(text, EncryptionUtility.DecryptString(scrambled));
        // Compares two conditions: an empty text must stay as it is, and a text with content must
        // really change.
        Assert.Equal(text.Length == 0, scrambled == text);
    }

    [Theory]
    [InlineData(9999, "9,999")]
    [InlineData(10000, "10K")]
    [InlineData(12345, "12.35K")]
    [InlineData(99999, "100K")]
    [InlineData(123456, "123.5K")]
    [InlineData(1234567, "1.23M")]
    [InlineData(123456789, "123.5M")]
    public void Large_numbers_are_abbreviated(int number, string text)
    {
        var culture = CultureInfo.CurrentCulture;
        // The separators depend on the culture, so it is fixed for the check and put back
        // afterwards. Rounding can reach the next size: 99999 is 99.999K, which is shown as 100K.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("en-US");
        Assert.Equal(text, number.KiloFormat());
        CultureInfo.CurrentCulture = culture;
    }

    [Fact]
    public void Vibrations_share_a_minimum_interval()
    {
        var lines = new List<string>();
        using var run = FreshRun.Start(new RunOptions { Events = lines.Add });
        run.Load(static s => s.Object("Switch").Add<VibrationController>());
        run.Step();
        // Forces this vibration. Otherwise, it would be suppressed if an earlier test in this process has just caused one.
        Vibration.PlayLightVibe(true);
        run.Step(6);
        // Only six steps have passed since the light vibration, so this one is dropped. The medium
        // one is forced and gets through.
        Vibration.PlayHeavyVibe(false);
        Vibration.PlayMediumVibe(true);
        run.Step(6);
        Vibration.PlayLightVibe(false);
        run.Step(6);
        // Twelve steps after the medium vibration, the interval is over. The request dropped after
        // six steps has not restarted it.
        Vibration.PlayLightVibe(false);
        Assert.Equal(["light", "medium", "light"], lines.Where(static l => l.Contains("vibration")).Select(static l => l.Split('=')[1]));
    }

    // Only upgrades 10 to 20 raise the speed. If both ends of the range are equal, the vehicle gets the lowest speed.
    [Theory]
    [InlineData(10, 20, 15, 10)]
    [InlineData(10, 20, 99, 15)]
    [InlineData(10, 10, 50, 5)]
    public void Upgrades_set_the_start_speed(float from, float to, float level, float speed)
    {
        using var run = FreshRun.Start();
        run.Load(s =>
        {
            var upgrades = s.Object("Upgrades").Add<LevelUpgrades>();
            upgrades.minUpgradeLvl = from;
            upgrades.maxUpgradeLvl = to;
        });
        // The speed runs from 5 at the lower end to 15 at the upper end. Level 15 is halfway, so
        // it gives 5 + 0.5 * 10 = 10, and level 99 is held at 15.
        Assert.Equal(speed, LevelUpgrades.Ins!.GetStartingVelocity(level).Z, 0.001f);
    }

    [Theory]
    [InlineData(true, 5, 2)]
    [InlineData(false, 5, 2)]
    [InlineData(true, 4, 2)]
    [InlineData(false, 4, 1)]
    public void Target_moves_to_the_place_set_for_the_round(bool staysAtLast, int pass, int pose)
    {
        TargetController control = null!;
        using var run = FreshRun.Start();
        run.Load(s =>
        {
            control = s.Object("Control").Add<TargetController>();
            control.changeTargetOnGameLoop = false;
            control.useLastTargetInsteadLoop = staysAtLast;
            control.target = s.Object("Target").Transform;
            // The poses stand at X = 0, 1 and 2, so the target's X position tells which pose was
            // chosen.
            for (var i = 0; i < 3; i++)
                control.targetSettings.Add(s.Object("Pose", at: new Vector3(i, 0, 0)).Transform);
        });
        // Past the last pose, the setting decides: round 4 either stays at pose 2 or wraps to 4 %
        // 3 = 1. Round 5 gives pose 2 both ways.
        control.LoadSettings(pass);
        Assert.Equal(pose, control.target!.Position.X);
    }

    /// <summary>
    /// Both times lie between keys, so the results depend on the tangents and their weights, not
    /// just on the key values.
    /// </summary>
    [Theory]
    [InlineData(0.3f, 137.61f)]
    [InlineData(0.8f, 99.97f)]
    public void Weighted_curve_is_interpolated_by_its_tangents(float time, float degrees) =>
        Assert.Equal(degrees, LevelSelectController.LevelSettings.DefaultFovCurve().At(time), 0.01f);
}
