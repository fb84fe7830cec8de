namespace Palvane.CrossPromo.StandIns;

/// <summary>Shows the pictures and videos of promotions without their web pages, which need a browser.</summary>
internal abstract class Promotion : NativeObject
{
    protected static readonly Color Night = Color.Hex("#243447");
    protected static readonly BoxStyle Strong = new() { Fill = Color.Hex("#2E9E5B"), Radius = BoxStyle.Round };
    protected static readonly BoxStyle Quiet = new() { Fill = Color.Hex("#3A4D63"), Radius = BoxStyle.Round };

    private INativeListener? _listener;

    protected override string Name => "promotion";

    protected override object? Answer(string method, object?[] arguments)
    {
        if (method == "SetAdEventListener")
            _listener = (INativeListener)arguments[0]!;
        return null;
    }

    /// <summary>Adds the promotion's picture or video to the page. Returns false if its file is neither.</summary>
    protected static bool TryAddCreative(Page page, Rect area, string contents)
    {
        var path = Json.DeserializeFromString<Dictionary<string, string>>(contents)?.GetValueOrDefault(WebViewAd.AssetPathToken);
        return path is not null
            && File.Exists(new Uri(path).LocalPath)
            && page.TryAddFilm(area, File.ReadAllBytes(new Uri(path).LocalPath));
    }

    /// <summary>Adds a close button. When it is pressed, the page reports that it is closed and that the reward was earned.</summary>
    protected void AddClose(Page page, string id, double after) =>
        page.Button(
            "Close",
            new Rect(390, 90, 300, 110),
            Quiet,
            Words.Say("back", "Back"),
            44,
            Color.White,
            () => Tell(id, "hidden", "true"),
            after
        );

    protected void Tell(string id, string happened, string data = "") =>
        _listener?.Receive(AndroidCallbackHandler.OnAdEventReceived, id, happened, data);

    protected void TellLater(string id, string happened, string data = "") => Later(() => Tell(id, happened, data));
}
