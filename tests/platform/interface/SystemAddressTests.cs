namespace Platform.Tests.Interface;

public class SystemAddressTests
{
    /// <summary>
    /// A page in the game simulates visits to the app store. The game pays the player for the length of a visit, and it can't notice when
    /// the player closes a browser. Pages for reading, such as terms of use, open in the browser.
    /// </summary>
    [Fact]
    public void Browser_opens_only_for_pages_to_read_and_only_if_there_is_a_window()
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
            SystemAddress.OpenToRead("https://example.com/without-window");
            DeviceFacts.IsBatch = false;
            SystemAddress.Open("https://example.com/visit");
            SystemAddress.OpenToRead("https://example.com/privacy");
            SpinWait.SpinUntil(() => File.Exists(opened) && new FileInfo(opened).Length > 0, TimeSpan.FromSeconds(30));
            Assert.Equal("https://example.com/privacy\n", File.ReadAllText(opened));
        }
        finally
        {
            Environment.SetEnvironmentVariable("PATH", path);
            Directory.Delete(folder, true);
        }
    }
}
