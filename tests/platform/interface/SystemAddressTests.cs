namespace Platform.Tests.Interface;

public class SystemAddressTests
{
    /// <summary>
    /// A page in the game stands for a visit. The game pays the player for the length of some visits, and it can't notice when the player
    /// closes a browser. Pages for reading, such as terms of use, open only in the browser.
    /// </summary>
    [Fact]
    public void Browser_opens_only_if_there_is_a_window()
    {
        if (!OperatingSystem.IsLinux())
            return;
        using var run = new GameRun();
        var folder = Directory.CreateTempSubdirectory().FullName;
        var opened = Path.Combine(folder, "opened");
        var browser = Path.Combine(folder, "xdg-open");
        File.WriteAllText(browser, $"#!/bin/sh\necho \"$1\" >> {opened}\n");
        File.SetUnixFileMode(browser, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        var path = Environment.GetEnvironmentVariable("PATH");
        Environment.SetEnvironmentVariable("PATH", $"{folder}:{path}");
        try
        {
            Assert.True(LeavesGame(run, SystemAddress.OpenToRead, "without-window"));
            DeviceFacts.IsBatch = false;
            Assert.True(LeavesGame(run, SystemAddress.Open, "game"));
            Assert.False(LeavesGame(run, SystemAddress.OpenToRead, "privacy"));
            Assert.True(LeavesGame(run, SystemAddress.OpenAndWait, "shop"));
            SpinWait.SpinUntil(() => File.Exists(opened) && File.ReadAllLines(opened).Length == 2, TimeSpan.FromSeconds(30));
            Assert.Equal(["https://example.com/privacy", "https://example.com/shop"], File.ReadAllLines(opened).Order());
        }
        finally
        {
            Environment.SetEnvironmentVariable("PATH", path);
            Directory.Delete(folder, true);
        }
    }

    /// <summary>Whether the game shows a page of its own for this address. Closes the page.</summary>
    private static bool LeavesGame(GameRun run, Func<string, bool> open, string page)
    {
        Assert.True(open("https://example.com/" + page));
        var leaves = Pages.LeaveGame;
        run.TryPress("Back");
        run.Pointer.Up();
        run.Step(2);
        return leaves;
    }
}
