namespace Palvane.CrossPromo.StandIns;

/// <summary>A promotion over the whole screen.</summary>
internal sealed class PromotionPage(double secondsToClose) : Promotion
{
    protected override object? Answer(string method, object?[] arguments)
    {
        if (method is not ("ShowInterstitial" or "ShowRewarded" or "ShowMoreGames"))
            return base.Answer(method, arguments);
        var id = (string)arguments[0]!;
        var page = new Page("promotion") { Background = Night };
        if (LoadCreative((string)arguments[2]!) is { } picture)
            page.Picture(FitInto(new Rect(60, 480, 960, 1300), picture), picture);
        else
            page.Text(new Rect(60, 1000, 960, 200), "More games", 96, Color.White);
        if (method != "ShowMoreGames")
            page.Button("Install", new Rect(190, 260, 700, 150), Strong, "Get it", 60, Color.White, () => Tell(id, "click"), keepsOpen: true);
        page.Button("Close", new Rect(390, 90, 300, 110), Quiet, "Close", 44, Color.White, () => Tell(id, "hidden", "true"), after: secondsToClose)
            .Open();
        TellLater(id, "shown", "true");
        return null;
    }

    private static Rect FitInto(Rect area, Texture picture)
    {
        var scale = Math.Min(area.Width / picture.Width, area.Height / picture.Height);
        var size = new Vector2(picture.Width, picture.Height) * scale;
        return new Rect(area.Center - size / 2, size);
    }
}
