namespace Palvane.CrossPromo.StandIns;

/// <summary>Shows creatives without the host pages, which only a browser could read.</summary>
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

    /// <summary>None when the creative is no picture.</summary>
    protected static Texture? LoadCreative(string contents)
    {
        var path = Json.DeserializeFromString<Dictionary<string, string>>(contents)?.GetValueOrDefault(WebViewAd.AssetPathToken);
        if (path is null || !File.Exists(new Uri(path).LocalPath))
            return null;
        var picture = new Texture(4, 4);
        return picture.Decode(File.ReadAllBytes(new Uri(path).LocalPath)) ? picture : null;
    }

    protected void Tell(string id, string happened, string data = "") =>
        _listener?.Receive(AndroidCallbackHandler.OnAdEventReceived, id, happened, data);

    protected void TellLater(string id, string happened, string data = "") => Later(() => Tell(id, happened, data));
}
