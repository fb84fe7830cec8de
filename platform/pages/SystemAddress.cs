using System.Diagnostics;

namespace Stage;

/// <summary>Opens web and app store addresses outside the game.</summary>
public static class SystemAddress
{
    private static readonly string[] Schemes = [Uri.UriSchemeHttps, Uri.UriSchemeHttp, "market", "samsungapps"];

    /// <summary>Texts of the page that represents leaving the game, in the player's language if available.</summary>
    public static Func<(string Left, string Back)> Words { get; set; } = static () => ("You have left the game.", "Back to the game");

    /// <summary>Returns immediately. False if the address was refused: only absolute web and store addresses are allowed.</summary>
    public static bool Open(string address) => Open(address, DeviceFacts.HasBrowser);

    /// <summary>
    /// Opens a page in the browser, if the game has a window. Nothing in the game depends on how long the player reads, so no page of
    /// the game has to simulate the visit.
    /// </summary>
    public static bool OpenToRead(string address) => Open(address, DeviceFacts.HasBrowser || !DeviceFacts.IsBatch);

    private static bool Open(string address, bool inBrowser)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || !Schemes.Contains(uri.Scheme))
        {
            EngineLog.Error($"Refused to open \"{address}\": it is no address of a page or a store.");
            return false;
        }
        EventLines.Write("address.opened", ("address", uri.AbsoluteUri));
        if (!inBrowser || !TryStartBrowser(uri.AbsoluteUri))
            ShowPage(uri);
        return true;
    }

    // Passes the address as a single argument and not through a shell, which could interpret parts of it as commands.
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
