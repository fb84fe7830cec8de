using System.Diagnostics;

namespace Stage;

/// <summary>Opens web and app store addresses outside the game.</summary>
public static class SystemAddress
{
    private static readonly string[] Schemes = [Uri.UriSchemeHttps, Uri.UriSchemeHttp, "market", "samsungapps"];

    /// <summary>Texts of the page that is shown in place of a browser, in the player's language if available.</summary>
    public static Func<(string Left, string Back)> Words { get; set; } = static () => ("You have left the game.", "Back to the game");

    /// <summary>Opens a web or app store address. Returns false if the address is not allowed.</summary>
    public static bool Open(string address) => Open(address, DeviceFacts.HasBrowser);

    /// <summary>
    /// Opens a web page that the player only reads, such as the terms of use. If the game has a window, the system's browser shows the
    /// page.
    /// </summary>
    public static bool OpenToRead(string address) => Open(address, DeviceFacts.HasBrowser || !DeviceFacts.IsBatch);

    /// <summary>
    /// Opens an address like <see cref="OpenToRead"/>, but pauses the game until the player presses a button. The game can't notice when
    /// the browser is closed.
    /// </summary>
    public static bool OpenAndWait(string address) => Open(address, DeviceFacts.HasBrowser || !DeviceFacts.IsBatch, waits: true);

    private static bool Open(string address, bool inBrowser, bool waits = false)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || !Schemes.Contains(uri.Scheme))
        {
            EngineLog.Error($"Refused to open \"{address}\": it is no address of a page or a store.");
            return false;
        }
        EventLines.Write("address.opened", ("address", uri.AbsoluteUri));
        if (!inBrowser || !TryStartBrowser(uri.AbsoluteUri) || waits)
            ShowPage(uri);
        return true;
    }

    // Opens the address in the browser. It is not passed through a shell, which could interpret parts of it as commands.
    private static bool TryStartBrowser(string address)
    {
        try
        {
            using var started = OperatingSystem.IsWindows()
                ? Process.Start(new ProcessStartInfo(address) { UseShellExecute = true })
                : Process.Start(new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [address]));
            return true;
        }
        catch (Exception error)
        {
            EngineLog.Error($"Could not open \"{address}\": {error.Message}");
            return false;
        }
    }

    private static void ShowPage(Uri address)
    {
        var ink = Color.Hex("#172B57");
        var (left, back) = Words();
        new Page("web page") { LeavesGame = true }
            .Text(new Rect(90, 1180, 900, 160), address.Host, 76, ink)
            .Text(new Rect(90, 1060, 900, 120), left, 46, ink)
            .Button(
                "Back",
                new Rect(190, 620, 700, 150),
                new BoxStyle { Fill = Color.Hex("#2F86E0"), Radius = BoxStyle.Round },
                back,
                56,
                Color.White)
            .Open();
    }
}
