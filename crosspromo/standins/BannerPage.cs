/*
 * Draws banners on a page of its own in answer to the calls that Banner makes by method name. The
 * current page and id are kept between calls; hiding closes the page but keeps the id, so a later
 * unload can still report it. Results go back through TellLater to the listener.
 */
namespace Palvane.CrossPromo.StandIns;

/// <summary>Shows one banner at a time.</summary>
internal sealed class BannerPage : Promotion
{
    private const int Height = 150;

    private Page? _page;
    private string? _id;

    protected override object? Answer(string method, object?[] arguments)
    {
        switch (method)
        {
            case "ShowBanner":
                Show((string)arguments[0]!, (string)arguments[2]!);
                return null;
            case "HideBanner":
                _page?.Close();
                return null;
            case "UnloadBanner":
                _page?.Close();
                if (_id is { } id)
                    TellLater(id, "unloaded");
                _id = null;
                return null;
            default:
                return base.Answer(method, arguments);
        }
    }

    private void Show(string id, string contents)
    {
        _page?.Close();
        // The order matters: BannerController needs the banner for "override" and forgets it on
        // "unloaded". Showing the same id again sends neither.
        if (_id is { } former && former != id)
        {
            TellLater(former, "override");
            TellLater(former, "unloaded");
        }
        _id = id;
        _page = new Page("promotion banner", Height) { Background = Night };
        if (!TryAddCreative(_page, new Rect(0, 0, Screen.Width, Height), contents))
        {
            // The id stays set, so the UnloadBanner call that Banner makes after a failure still
            // gets its "unloaded" event.
            TellLater(id, "shown", "false");
            return;
        }
        _page
            .Button(
                "Install",
                new Rect(0, 0, Screen.Width, Height),
                new BoxStyle { Fill = Color.Clear },
                "",
                44,
                Color.White,
                () => Tell(id, "click"),
                keepsOpen: true
            )
            .Open();
        TellLater(id, "shown", "true");
    }
}
